/*
 * Opens the panels that lie over the map: the two-part tutorial, the explanation of the keys and
 * the end of the journey. They all go through `OpenPanel`, which closes the panel before, so there
 * is at most one, held in `panel`. The tutorial and the end also record themselves in `Journeys`,
 * from where `Initialize` reads which panel to open again. The receiving of a postcard uses the
 * same panel, and the arrows on the road rest while it exists.
 */
using System.Numerics;
using Calyra.Engine;

namespace Calyra.Solitaire;

// What opens over the map.
public sealed partial class JourneyMapUiManager
{
    private const float GlareDelay = 2, RoomForKey = 74;

    private Node? panel;
    /// <summary>
    /// The same node as `panel` while the keys are explained, otherwise null. `BackClicked` and
    /// `ContinueFrom` tell by it whether that panel is open.
    /// </summary>
    private Node? explanation;

    /// <summary>Instead of the one before: a player may read what keys are for when a postcard arrives.</summary>
    private Popup OpenPanel(Picture? mascot = null, float width = Popup.Width)
    {
        ClosePanel();
        panel = new Node("Panel", Node).Fill();
        return Popup.On(panel, mascot, width);
    }

    private void ClosePanel()
    {
        // `OpenPanel` calls this each time, so having nothing to close is an ordinary case.
        if (!panel.Exists()) return;
        // Has to come before `Destroy`, while there is still a panel to take the image from.
        Afterimage.Leave(panel);
        panel.Destroy();
        (panel, explanation) = (null, null);
    }

    // The first visit

    private void ShowTutorial(JourneyMapOpenWindow part)
    {
        Journeys.SetCurrentMapOpenWindow(part);
        var popup = OpenPanel(Kiv.Waves);
        popup.Title(() => PopupText.WithoutMarks(Localization.JourneyTutorialTitleWithAppropriateLineBreaks(IsPortrait)));
        // The function reads the captured `part` whenever the words are made, so `GoOn` only has
        // to change `part` and refresh.
        var text = popup.Explanation(() => part == JourneyMapOpenWindow.TUTORIAL_FIRST_PART
            ? Localization.JourneyTutorialFirstPartWithAppropriateLineBreaks(IsPortrait)
            : Localization.JourneyTutorialSecondPartWithAppropriateLineBreaks(IsPortrait));
        var button = popup.Answer(() => Localization.Continue, Continue);
        SlideboxAnimationUiConnector.On(button).RunSlideboxAnimation(shouldPlaySfx: false, GlareDelay);

        void Continue()
        {
            // Nobody has read what is only coming into sight.
            if (text.Alpha < 1) return;
            if (part == JourneyMapOpenWindow.TUTORIAL_FIRST_PART) Run(GoOn());
            else
            {
                // Recorded as closed, or the tutorial would come back when the map is next opened.
                Journeys.SetCurrentMapOpenWindow(JourneyMapOpenWindow.NONE);
                ClosePanel();
            }
        }

        IEnumerator<Wait?> GoOn()
        {
            part = JourneyMapOpenWindow.TUTORIAL_SECOND_PART;
            Journeys.SetCurrentMapOpenWindow(part);
            // Another panel may replace this one during the fade. The last argument then ends the
            // animation, and the check below keeps `Refresh` from a text that is gone.
            yield return Run(CalyraCommon.Animate(FadeSeconds, t => text.Alpha = 1 - t, () => text.Exists()));
            if (!text.Exists()) yield break;
            // At this moment the text is invisible, so the change of words isn't seen.
            text.Node.Get<Wording>()!.Refresh();
            yield return Run(CalyraCommon.Animate(FadeSeconds, t => text.Alpha = t, () => text.Exists()));
        }
    }

    // What the keys are for

    private void KeyCountClicked()
    {
        // After the last stage there are no keys left to explain, and a panel that is already open
        // isn't pushed aside by a tap on the keys.
        if (map.Stage >= map.Keys.Stages || panel.Exists()) return;
        UiManager.PlaySFX(SoundableActions.OPEN_MENU);
        var popup = OpenPanel();
        explanation = panel;
        var head = popup.AddHead(design.PopupHead, 188);
        for (var place = 0; place < JourneyKeys.InStage; place++)
        {
            // Places 0, 1 and 2 come to -162, 0 and 162, a row centred in the head.
            var slot = new Node("Key", head).AtMiddle((place - 1) * 162, 0, 116, 116);
            slot.AddPicture(design.Tiles[JourneyTileLook.Solved]).Touchable = false;
            new Node("Sign", slot).AtMiddle(0, 0, 88, 88).AddPicture(design.Key).Touchable = false;
        }
        popup.Explanation(() => Localization.JourneyTokenExplanation(map.JourneyId));
        popup.Content.AddPostcard(design, map.Stage, 540);
        popup.Answer(() => Localization.Close, KeyCountCloseButtonClicked);
    }

    private void KeyCountCloseButtonClicked()
    {
        UiManager.PlaySFX(SoundableActions.CLOSE_MENU);
        ClosePanel();
    }

    // The end of the journey

    public void ShowJourneyCompletedPopUp()
    {
        // Cleared at once, so that a window made anew doesn't get this panel a second time through
        // `FinishProgress`. The recorded `COMPLETED` brings it back instead.
        isCompletionDue = false;
        Journeys.SetCurrentMapOpenWindow(JourneyMapOpenWindow.COMPLETED);
        UiManager.PlaySFX(SoundableActions.JOURNEY_COMPLETED_POP_UP);
        // Null if the journey couldn't go on when the map was opened, as the countdown isn't
        // started then.
        countdownStep?.Stop();
        var popup = OpenPanel(width: IsPortrait ? 960 : 1400);
        popup.BelowMiddle = RoomForKey;
        AddRays(new Vector2(0, IsPortrait ? -560 : -380));
        popup.AddJourneyHead(design, () => Localization.JourneyComplete, () => Localization.JourneyTitle((JourneyTitleEnum)map.JourneyId));
        AddKeyOnLeaves(popup.Content);
        popup.Message(() => Localization.CollectedPostcards);
        JourneyCollectibleLineUiConnector.On(popup.Content, design, map.Keys.Stages, IsPortrait ? PostcardsOrder.GoldBelow : PostcardsOrder.Row);
        popup.Answers(() => Localization.GoToCollectiblesButtonText.Replace('\n', ' '), GoToCollectiblesClicked, () => Localization.NewGame, Journeys.CloseJourneyAndStartNewGame);
    }

    /// <summary>Behind the panel, before the scrim.</summary>
    private void AddRays(Vector2 origin)
    {
        // Needs an open panel as its parent, so `OpenPanel` comes first.
        var rays = new Node("Rays", panel).Fill();
        rays.AddPicture(new Rays(origin)).Touchable = false;
        rays.SiblingIndex = 1;
    }

    /// <summary>Over the upper edge of the panel.</summary>
    private void AddKeyOnLeaves(Node panel)
    {
        const float width = 380, height = 219, key = 190;
        // The parameter hides the field of the same name: this is the popup's content. Moved up by
        // 199 of its 219, the picture overlaps the edge by 20.
        var place = new Node("Key", panel).Free().At(Side.Top, 0, -height + 20, width, height);
        place.AddPicture(GoldLeaves.Shared).Touchable = false;
        new Node("Sign", place).AtMiddle(0, 14, key, key).AddPicture(design.CollectedKey).Touchable = false;
        var stars = new Node("Stars", place).Fill().Add<StarsAnimationUiConnector>(stars => stars.AnimationInALoop = true);
        stars.AddStars(76, new(-160, 50), new(165, 20), new(110, -70));
        stars.StartStarsSparkle();
    }
}
