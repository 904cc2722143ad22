using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The cup of one of a day's three challenges: locked, open or golden. Its looks lie on one another, so that they can be faded.</summary>
public sealed class Trophy : Component
{
    /// <summary>Room for the cup with its glow.</summary>
    public const float Size = 184;

    private const float CupSize = 160, CupLeft = 12, CupTop = 8;

    private Image open = null!;

    /// <summary>A glow around the one to play next.</summary>
    public Image Focus { get; private set; } = null!;
    public Image Solved { get; private set; } = null!;
    public Image Lock { get; private set; } = null!;

    public static Trophy On(Node parent, int challengeId)
    {
        var node = new Node("Trophy", parent) { Mirrors = false }.AtMiddle(0, 0, Size, Size);
        var made = node.Add<Trophy>();
        made.Focus = Add(new Node("Focus", node).Fill(), "cup-focus", Size);
        made.open = AddCup("open");
        made.Lock = AddCup("locked");
        made.Solved = AddCup("solved");
        return made;

        Image AddCup(string look) => Add(new Node(look, node).At(Side.TopLeft, CupLeft, CupTop, CupSize, CupSize), $"cup-{challengeId + 1}-{look}", CupSize);
    }

    private static Image Add(Node place, string part, float size)
    {
        var picture = place.AddPicture(Drawings.Shared("progress/daily", part, size));
        picture.Touchable = false;
        return picture;
    }

    public void Show(ChallengeState state, bool isFocused)
    {
        open.Shown = state == ChallengeState.UNLOCKED;
        Lock.Alpha = state == ChallengeState.LOCKED ? 1 : 0;
        Solved.Alpha = state == ChallengeState.SOLVED ? 1 : 0;
        Focus.Alpha = isFocused ? 1 : 0;
    }

    /// <summary>Another look is about to give way to the open cup, or to cover it.</summary>
    public void UncoverCup() => open.Shown = true;
}
