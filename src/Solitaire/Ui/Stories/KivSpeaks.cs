using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The mascot in front of golden leaves with something to say: below his bubble, or beside it on a wide screen.</summary>
public static class KivSpeaks
{
    /// <param name="height">Of the bubble, as much as its texts need.</param>
    /// <returns>Where the texts go.</returns>
    public static Node AddSpeakingKiv(this Node view, bool isPortrait, KivOnLeaves kiv, float height)
    {
        var stage = new Node("Stage", view).AtMiddle(0, 0, isPortrait ? 1074 : 1905, isPortrait ? 1905 : 1074);
        var (x, feet) = isPortrait ? (0, 510) : (-501, 420);
        var size = kiv.Size;
        new Node("Kiv", stage).AtMiddle(x, feet + KivOnLeaves.BelowFeet - size.Height / 2, size.Width, size.Height).AddPicture(kiv).Touchable = false;

        // It grows away from him.
        var bubble = isPortrait
            ? new Node("Bubble", stage).AtMiddle(0, -234 - height / 2, 894, height)
            : new Node("Bubble", stage).AtMiddle(318, 116 - height / 2, 900, height);
        bubble.Add<CanvasGroup>(group => group.FadesAsOne = true);
        var ground = SpeechBubble.On(bubble, Look.Card, isSpeakerAtSide: !isPortrait);
        if (!isPortrait) ground.PointAtSide(100, 1.8f);
        var texts = new Node("Texts", bubble).Fill();
        texts.Add<ReadingSide>();
        return texts;
    }

    /// <summary>Rays from the middle of his back.</summary>
    public static void AddRaysBehindKiv(this Node view, bool isPortrait)
    {
        const float face = 165;
        var rays = new Node("Rays", view).Fill().AddPicture(new Rays(isPortrait ? new(0, 260) : new(-501, 170), face));
        (rays.Alpha, rays.Touchable) = (0.6f, false);
    }
}
