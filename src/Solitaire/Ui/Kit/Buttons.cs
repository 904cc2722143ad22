using Calyra.Engine;

namespace Calyra.Solitaire;

public static class Buttons
{
    public const float Main = 132, InPopup = 112, InRow = 84;

    private const float TextPart = 0.40f;

    /// <summary>A wide button; place its node, which has the height for its use already.</summary>
    public static PushButton AddButton(this Node parent, ButtonKind kind, Func<string> words, Action tapped, string? icon = null, float height = Main)
    {
        var node = new Node("Button", parent).AtMiddle(0, 0, 400, height).Wants(-1, height);
        return Make(node, kind, icon, words, Math.Clamp(height * TextPart, 34, 52), tapped);
    }

    /// <summary>A round one with a sign.</summary>
    public static PushButton AddRoundButton(this Node parent, ButtonKind kind, string icon, Action tapped, float radius = 48, float iconSize = 0)
    {
        var node = new Node(icon, parent).AtMiddle(0, 0, 2 * radius, 2 * radius);
        return Make(node, kind, icon, null, iconSize > 0 ? iconSize : radius, tapped);
    }

    /// <summary>Closes what it stands on. Who clicks on where it was means nothing below.</summary>
    public static PushButton AddCross(this Node parent, ButtonKind kind, Action close, float radius = 48, float iconSize = 0)
    {
        var cross = parent.AddRoundButton(kind, "close", close, radius, iconSize);
        cross.Node.AddDoor(LayerExit.Answer);
        return cross;
    }

    private static PushButton Make(Node node, ButtonKind kind, string? icon, Func<string>? words, float size, Action tapped)
    {
        var button = node.Add<PushButton>(button => button.OnTap = tapped);
        button.Build(kind, icon, words, size);
        return button;
    }
}
