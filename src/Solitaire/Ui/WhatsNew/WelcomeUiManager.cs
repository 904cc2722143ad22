/*
 * Offers three card sets, each shown by its king of hearts, and applies a set as soon as it is
 * tapped. Build makes the choices, and Initialize then frames the set remembered in
 * GameCanvasUiData and fades the window in. CardSetClicked changes the remembered id, the option
 * and the frame together, so the play button has nothing left to apply and only reports and
 * closes.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Somebody new chooses how the cards look.</summary>
public sealed class WelcomeUiManager : AbstractUiWindow
{
    private const int CLEAN_SET_ID = 16, LARGE_SET_ID = 1;
    private const float FadeSeconds = 0.8f, FadeDelay = 1;

    private static readonly PlateStyle Frame = new(Look.Soft) { Radius = Look.GroupRadius, Line = Look.Brand, LineWidth = 6 };

    /// <summary>
    /// The frame of each choice by card set id, which also tells FocusOnCardSetItem whether an id
    /// is offered here.
    /// </summary>
    private readonly Dictionary<int, Node> frames = [];
    private CanvasGroup canvasGroup = null!;

    protected override void Build()
    {
        canvasGroup = Node.Add<CanvasGroup>(fade => fade.LocksUnseen = true);
        var popup = Popup.On(Node, Kiv.Waves);
        popup.Title(() => Localization.Welcome);
        popup.Message(() => Localization.ChooseYourStyle);
        var choices = new Node("Choices", popup.Content).Wants(-1, 330);
        choices.Add<HorizontalGroup>(row => (row.Spacing, row.SharesRoom, row.FillsAcross) = (Look.Space2, true, true));
        foreach (var set in (ReadOnlySpan<int>)[Constants.DEFAULT_CARD_FRONT_ID, LARGE_SET_ID, CLEAN_SET_ID]) AddChoice(choices, set);
        popup.Explanation(() => Localization.ChangeAnytimeFromTheThemesMenu);
        popup.Answer(() => Localization.PlayButton, CloseClicked);
    }

    private void AddChoice(Node choices, int set)
    {
        var choice = new Node("Choice", choices);
        choice.AddTouchArea();
        choice.Add<Button>(button => button.OnTap = () => CardSetClicked(set));
        frames[set] = new Node("Frame", choice).Fill();
        // Neither the frame nor the card takes touches, so a tap on them is left to the button of
        // the choice.
        frames[set].AddPlate(Frame).Touchable = false;
        new Node("Card", choice).AtMiddle(0, 0, 196, 196 * CardBody.Aspect).AddPicture(CardFrontSet.Of(set)[Suit.HEART, Rank.KING]).Touchable = false;
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        FocusOnCardSetItem(UiManager.GameCanvasUiData.FocusedCardSetId);
        // Set at once because the fade begins only after FadeDelay; the window would otherwise be
        // visible for that second.
        canvasGroup.Alpha = 0;
        Run(CalyraCommon.FadeCanvasGroup(canvasGroup, FadeSeconds, 0, 1, FadeDelay));
    }

    private void FocusOnCardSetItem(int cardSetId)
    {
        // An id that is not offered here leaves the frames as they are.
        if (!frames.ContainsKey(cardSetId)) return;
        foreach (var (set, frame) in frames) frame.IsActive = set == cardSetId;
    }

    public void CardSetClicked(int cardSetId)
    {
        UiManager.GameCanvasUiData.FocusedCardSetId = cardSetId;
        Singletons.Instance.OptionsManager.ChangeVisualOption(OptionType.CARD_FRONT, cardSetId);
        FocusOnCardSetItem(cardSetId);
    }

    public void CloseClicked()
    {
        Singletons.Instance.GameManager.WelcomeScreenClosed();
        CloseSelf();
    }

    /// <summary>
    /// Back counts as an answer too: it takes the same way as the play button, so the game manager
    /// hears that the welcome is over.
    /// </summary>
    public override void BackClicked() => CloseClicked();
}
