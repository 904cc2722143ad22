/*
 * Puts a button for one game into a grid and keeps it together with its type. On builds both on
 * one node and passes the type to the caller's action on a click; Highlight later shows whether
 * that game is being played.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Deals a new game of one type.</summary>
public sealed class GameButtonUIConnector : Component
{
    private const float BesideName = 8;

    private PushButton button = null!;

    public SolitaireType SolitaireType { get; private set; }

    public static GameButtonUIConnector On(Node grid, SolitaireType type, float height, float nameSize, Action<SolitaireType> clicked)
    {
        var language = Singletons.Instance.UIManager.Localization;
        // The label keeps asking the language object of this moment, so a new language needs new
        // buttons.
        var button = grid.AddButton(ButtonKind.Soft, () => language.ShortGameNameText(type), () => clicked(type), height: height);
        var connector = button.Node.Add<GameButtonUIConnector>();
        (connector.button, connector.SolitaireType) = (button, type);

        var name = button.Label!;
        name.Node.Fill(left: BesideName, right: BesideName);
        name.Node.Get<Wording>()!.SetSize(nameSize);
        return connector;
    }

    public void Highlight(bool isPlayedNow) => button.Kind = isPlayedNow ? ButtonKind.Chosen : ButtonKind.Soft;
}
