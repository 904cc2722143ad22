/*
 * Fills the screen after a lost level with a ribbon naming the reason, a sorry Kiv and two or
 * three buttons. Build places everything from one of two sets of coordinates and keeps the nodes
 * that are animated later. Initialize then runs Show, which hides the window, waits, fades it in
 * and starts the ribbon, card and button animations. The loss data of the journeys manager decides
 * on the offer of another deal and on the card animation; both have a default when it is missing.
 */
using System.Numerics;
using Calyra.Engine;
using SkiaSharp;

namespace Calyra.Solitaire;

/// <summary>Why a level was lost, and what to do about it. Who keeps losing may try another deal.</summary>
public sealed class JourneysLevelLossUiManager : AbstractUiWindow
{
    private const float SecondsBeforeStart = 0.3f, FadeSeconds = 1, GlareDelay = 2;

    private static readonly SKColorF Shade = ((SKColorF)SKColor.Parse("#0A0A28")).WithAlpha(0.42f);

    /// <summary>From the middle of the reference area, y downwards.</summary>
    private sealed record Places(Vector2 Ribbon, float RibbonScale, Vector2 Kiv, float KivScale, Vector2 Text, float ButtonWidth, float TryAgain, float Second, float Third);

    private static readonly Places Portrait = new(new(0, -417), 1, new(0, -36), 1, new(0, 208), 800, 352, 512, 654);
    /// <summary>
    /// Ribbon and Kiv stand left of the middle, words and buttons right of it; portrait has them
    /// all in one line downwards.
    /// </summary>
    private static readonly Places Landscape = new(new(-365, -110), 0.9f, new(-365, 226), 0.86f, new(525, -292), 600, -128, 34, 182);

    /// <summary>
    /// Build sets these three and Show uses them, so Show must not start before Build has run.
    /// </summary>
    private CanvasGroup fade = null!;
    private Node title = null!;
    private PushButton tryAgain = null!;

    private static JourneysManager Journeys => Singletons.Instance.JourneysManager;

    public override bool HasWholeUnit => true;

    protected override void Build()
    {
        var places = IsPortrait ? Portrait : Landscape;
        Node.AddTouchArea();
        Node.Add<KeyboardPath>();
        fade = Node.Add<CanvasGroup>(fade => fade.LocksUnseen = true);
        if (Singletons.Instance.InspectorData.background.Picture is { } table) new Node("Table", Node).Fill().AddPicture(table);
        new Node("Shade", Node).Fill().Add<Image>(shade => shade.Color = Shade);
        new Node("Rays", Node).Fill().AddPicture(new Rays(places.Ribbon)).Alpha = 0.5f;

        title = new Node("Title", Node).AtMiddle(places.Ribbon.X, places.Ribbon.Y, 1040, 256);
        title.Scale = new Vector2(places.RibbonScale);
        var kiv = new Node("Kiv", Node).AtMiddle(places.Kiv.X, places.Kiv.Y, Kiv.Width * places.KivScale, Kiv.Height * places.KivScale);
        kiv.AddPicture(Kiv.Sorry);
        Node.AddText(Look.Heading, SKColors.White, () => Localization.BetterLuckNextTime).Node.AtMiddle(places.Text.X, places.Text.Y, places.ButtonWidth + 100, 80);

        var sizeOfOthers = new SharedTextSize();
        // Also false when there is no loss data, so the offer needs an explicit yes.
        var hasOffer = Journeys.LevelLossData is { ShouldSuggestToTryADifferentDeal: true };
        tryAgain = AddButton(ButtonKind.Primary, () => Localization.TryAgain, Journeys.RetryJourneyLevel, "restart", places.TryAgain, Buttons.Main);
        if (hasOffer) AddButton(ButtonKind.Soft, () => Localization.TryADifferentDeal, Journeys.TryADifferentDeal, "new-game", places.Second, Buttons.InPopup);
        // Without the offer this button moves up into the second place, so no gap stays: in
        // portrait it stands at 512 instead of 654.
        AddButton(ButtonKind.Glass, () => Localization.BackToTheMapButtonText, GoToJourneyMap, "journey", hasOffer ? places.Third : places.Second, Buttons.InPopup);

        PushButton AddButton(ButtonKind kind, Func<string> words, Action tapped, string icon, float y, float height)
        {
            var button = Node.AddButton(kind, () => PopupText.WithoutMarks(words()), tapped, icon, height);
            button.Node.AtMiddle(places.Text.X, y, places.ButtonWidth, height);
            // The lower buttons share one text size among themselves; the main button is left out
            // and keeps its own.
            if (height < Buttons.Main) button.Label!.SharedSize = sizeOfOthers;
            return button;
        }
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        // Without loss data the index is 0, which turns the ribbon cards; any other number lets
        // them drop from the top.
        Run(Show(Journeys.LevelLossData?.CurrentLossAnimationIndex ?? 0));
    }

    /// <summary>
    /// Empty when there is no game or the reason is none of these three; the ribbon is then shown
    /// without words.
    /// </summary>
    private static string Reason => Singletons.Instance.Game?.JourneyLevelLossReason switch
    {
        JourneyLevelLossReason.MOVES => Localization.OutOfMoves,
        JourneyLevelLossReason.TIME => Localization.TimesUp,
        JourneyLevelLossReason.FINISHED => Localization.SoClose,
        _ => "",
    };

    private IEnumerator<Wait?> Show(int animation)
    {
        fade.Alpha = 0;
        yield return Run(CalyraCommon.Pause(SecondsBeforeStart));
        // Not waited for, so ribbon, cards and button start while the window is still fading in.
        // The pause before it is waited for, with the window at alpha 0.
        Run(CalyraCommon.FadeCanvasGroup(fade, FadeSeconds, 0, 1));
        var aces = RibbonCardsAnimationUiConnector.On(title, haveSlipped: true);
        Ribbon.On(title, () => Reason, "screens/windows", "loss");
        aces.Run(animation == 0 ? aces.RotateRibbonCards(won: false) : aces.DropRibbonCardsFromTop(won: false));
        SlideboxAnimationUiConnector.On(tryAgain).RunSlideboxAnimation(shouldPlaySfx: true, GlareDelay);
    }

    private static void GoToJourneyMap() => UiManager.DisplayJourneyMap();

    /// <summary>The table below is dead.</summary>
    public override void BackClicked() => GoToJourneyMap();
}
