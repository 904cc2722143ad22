/*
 * Decides when to offer a rating and takes the player's answer. ShouldShowRateUsSuggestion needs
 * all its conditions at once. RateUsRequested ends the offers, while PlayerDidntUseRateUsOption
 * moves the next date or, after the last refusal, ends them too.
 */
namespace Calyra.Solitaire;

// The offer to rate the program.
public sealed partial class GameManager
{
    /// <summary>
    /// The index is the number of refusals before the present one.
    /// </summary>
    private static readonly int[] DaysToNextRateUsSuggestion =
    [
        Constants.NUMBER_OF_DAYS_BEFORE_SECOND_RATE_US_SUGGESTION, Constants.NUMBER_OF_DAYS_BEFORE_THIRD_RATE_US_SUGGESTION,
        Constants.NUMBER_OF_DAYS_BEFORE_FORTH_RATE_US_SUGGESTION,
    ];

    /// <summary>Nobody is asked to rate a program that no store offers.</summary>
    public bool ShouldShowRateUsSuggestion() =>
        !GameManagerData.WasApplicationRated
        && AppParams.PlatformAppId.Length > 0
        && Engine.World.Current.Device.IsNetworkReachable
        && Statistics.TotalWins >= Constants.MINIMUM_WINS_BEFORE_RATE_US
        && CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow) >= GameManagerData.JulianDateToSuggestToRateTheApp;

    public void RateUsRequested()
    {
        // The last refusal sets WasApplicationRated too, so that flag means not to ask again.
        // PlayerRatedApp is left alone there.
        GameManagerData.WasApplicationRated = GameManagerData.PlayerRatedApp = true;
        Analytics.SendRateUsClickedEvent();
        SaveGameManagerAndSnapshotData(true);
        CalyraCommon.OpenStorePage();
    }

    /// <summary>The offer comes back three times, ever later.</summary>
    public void PlayerDidntUseRateUsOption()
    {
        Analytics.SendRateUsDismissedEvent();
        // Holds the count before this refusal: the first gives 0 and the first delay, the third
        // gives 2 and the last delay. The fourth gives 3, the length of the list, and ends the
        // offers.
        var dismissed = GameManagerData.ApplicationRateSuggestionsCounter++;
        if (dismissed >= DaysToNextRateUsSuggestion.Length) GameManagerData.WasApplicationRated = true;
        else
            GameManagerData.JulianDateToSuggestToRateTheApp =
                CalyraCommon.ConvertToJulianDate(CalyraCommon.LocalNow) + DaysToNextRateUsSuggestion[dismissed];
        SaveGameManagerAndSnapshotData(true);
    }
}
