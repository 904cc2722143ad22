/*
 * Shows one daily challenge as a trophy, a play button and a medal button for the leaderboard. On
 * builds what stays: the trophy, the medal button and an empty place for the play button, either
 * stacked at fixed offsets when upright or side by side in a row that PlaceInRow measures. Show
 * then fills the place with a new button for each state, so it can be called again whenever the
 * state or the day changes. It measures the words against the width of that place, so the layout
 * must have run before Show is called.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One of the three challenges of the chosen day: its cup, the button that plays it and the way to its leaderboard.</summary>
public sealed class DailyChallengeCupUiConnector : Component
{
    /// <summary>
    /// Trophy, button and medal with a gap on both sides of the button: 184 + 96 + 88 + 2 * 18 =
    /// 404. The upright window asks for this much, so a new part must be counted here, too.
    /// </summary>
    public const float Height = Trophy.Size + ButtonHeight + MedalSize + 2 * Gap;

    private const float ButtonHeight = 96, MedalSize = 88, Gap = 18, SecondsUntilGlare = 2;

    // Wide, they stand side by side, and the cup grows with its row.
    private const float WideHeight = 112, ToEdge = 40, BesideButton = 46, LargestCup = 1.8f, CupPart = 0.9f;

    /// <summary>The size of the words that the look is made for.</summary>
    private const float UsualTextSize = 50;

    /// <summary>Longer words, as a part of the button, stand alone: the cup has a lock, too.</summary>
    private const float MostBesideIcon = 0.62f;

    /// <summary>
    /// Only the look is disabled. The button still gets the click action, because a tap on a locked
    /// cup opens an explanation.
    /// </summary>
    private static readonly ButtonKind Locked = new(Look.Disabled, Look.DisabledInk);

    private Trophy trophy = null!;
    private Node buttonPlace = null!;
    private SharedTextSize buttonSize = null!;
    private Action clicked = null!;

    private static bool IsPortrait => Singletons.Instance.UIManager.IsPortraitOrientation;
    private static BaseLocalization Localization => Singletons.Instance.UIManager.Localization;

    /// <param name="buttonSize">The buttons of all cups have it.</param>
    public static DailyChallengeCupUiConnector On(Node node, int challengeId, SharedTextSize buttonSize, Action clicked, Action leaderboardClicked)
    {
        var made = node.Add<DailyChallengeCupUiConnector>();
        (made.buttonSize, made.clicked) = (buttonSize, clicked);
        made.trophy = Trophy.On(node, challengeId);
        made.buttonPlace = new Node("ButtonPlace", node);
        // Wide, the cup and the button depend on the height of the row, so they are placed in
        // PlaceInRow, each time the row is arranged. Upright, the offsets are fixed.
        if (!IsPortrait)
        {
            node.AddRoundButton(ButtonKind.Soft, "medal", leaderboardClicked, WideHeight / 2, 64).Node.At(Side.Right, ToEdge, 0, WideHeight, WideHeight);
            node.Arrange(made.PlaceInRow);
            return made;
        }
        made.trophy.Node.At(Side.Top, 0, 0, Trophy.Size, Trophy.Size);
        // The button reaches from 202 to 298. With the gap of 18 the medal begins at 316 and ends
        // at 404, which is Height.
        made.buttonPlace.Across(Trophy.Size + Gap, ButtonHeight, Gap, Gap);
        node.AddRoundButton(ButtonKind.Soft, "medal", leaderboardClicked, MedalSize / 2, 56).Node.At(Side.Bottom, 0, 0, MedalSize, MedalSize);
        return made;
    }

    private void PlaceInRow(Vector2 row)
    {
        // The cup takes 0.9 of the row until the scale reaches 1.8, which happens at a height of
        // 368. A row of 300 gives 270 / 184, about 1.47.
        var scale = Math.Min(LargestCup, row.Y * CupPart / Trophy.Size);
        var cup = Trophy.Size * scale;
        // Scaling leaves the box at 184 and grows it around its middle, so half of the growth is
        // added to the offset. For a cup of 270 that is 40 + 43 = 83, and its visible edge stays
        // 40 from the side.
        trophy.Node.At(Side.Left, ToEdge + (cup - Trophy.Size) / 2, 0, Trophy.Size, Trophy.Size).Scale = new Vector2(scale);
        buttonPlace.Across((row.Y - WideHeight) / 2, WideHeight, ToEdge + cup + BesideButton, ToEdge + WideHeight + BesideButton);
    }

    public void Show(ChallengeState state)
    {
        trophy.Show(state, isFocused: state == ChallengeState.UNLOCKED);
        // The button of the state before goes first, or two would lie on one another.
        buttonPlace.DestroyChildren();
        var (kind, words) = state switch
        {
            ChallengeState.SOLVED => (ButtonKind.Soft, Localization.Restart),
            ChallengeState.UNLOCKED => (ButtonKind.Primary, Localization.PlayButton),
            _ => (Locked, Localization.Locked),
        };
        var button = AddButton(kind, words, state == ChallengeState.LOCKED && Localization.DailyChallengeButtonShouldBeWithIcon ? "lock" : null);
        // The width is known only once the label exists, so the button with the icon is made first
        // and measured. In a place 400 wide, words over 248 lose the icon, and the second button
        // may wrap them. In a place without a width any words would count as too long.
        if (button.Icon is not null && button.Label!.PreferredWidth > MostBesideIcon * buttonPlace.Width)
        {
            button.Node.Destroy();
            button = AddButton(kind, words, null);
        }
        if (state == ChallengeState.UNLOCKED) SlideboxAnimationUiConnector.On(button).RunSlideboxAnimation(shouldPlaySfx: false, SecondsUntilGlare);
    }

    private PushButton AddButton(ButtonKind kind, string words, string? icon)
    {
        var button = buttonPlace.AddButton(kind, () => words, clicked, icon, IsPortrait ? ButtonHeight : WideHeight);
        button.Node.Fill();
        (button.Label!.SharedSize, button.Label.Wrap) = (buttonSize, icon is null);
        // The localization gives its size relative to the usual 50: with 40, the label gets 0.8 of
        // its size.
        button.Label.Node.Get<Wording>()!.SetSize(button.Label.Size * Localization.DailyChallengeButtonFontSize / UsualTextSize);
        return button;
    }
}
