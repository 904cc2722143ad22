/*
 * Builds one line of the game list, with a ground to tap and the game's long name. The list keeps
 * these lines, has them recoloured through SetTextColor each time it opens, and hears of a tap
 * through the callback.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>One game type in the list.</summary>
public sealed class GameButtonInDropDownUiConnector : Component
{
    private Text category = null!;

    public SolitaireType SolitaireType { get; private set; }

    public static GameButtonInDropDownUiConnector On(Node list, SolitaireType type, float height, Action<SolitaireType> clicked)
    {
        var line = new Node(type.ToString(), list).Wants(-1, height);
        var made = line.Add<GameButtonInDropDownUiConnector>();
        made.SolitaireType = type;
        line.AddTouchArea();
        line.AddTap(new Node("Ground", line).Fill(6, 4, 6, 4).AddPlate(PlateStyle.Soft with { Radius = 28 }), () => clicked(type));
        made.category = line.AddText(Look.Row, Look.Ink, () => Singletons.Instance.UIManager.Localization.LongGameNameText(type, true), TextAlignment.Left);
        made.category.Node.Fill(left: Look.Space3, right: Look.Space3);
        made.category.ShrinksFirst = true;
        return made;
    }

    public void SetTextColor(bool shouldHighlight)
    {
        category.Font = shouldHighlight ? Font.Bold : Font.Regular;
        // Relies on the text's node carrying a Tint; without one this throws.
        category.Node.Get<Tint>()!.Tone = shouldHighlight ? Look.Brand : Look.Ink;
    }
}
