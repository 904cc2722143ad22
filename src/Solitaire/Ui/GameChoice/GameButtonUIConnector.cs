using Calyra.Engine;
using static Calyra.Solitaire.Language;

namespace Calyra.Solitaire;

/// <summary>Deals a new game of one type.</summary>
public sealed class GameButtonUIConnector : Component
{
    /// <summary>The height that the sizes of the names belong to.</summary>
    private const float HeightOfNameSizes = 130;

    private PushButton button = null!;

    public SolitaireType SolitaireType { get; private set; }

    public static GameButtonUIConnector On(Node grid, SolitaireGroupType group, SolitaireType type, float height, Action<SolitaireType> clicked)
    {
        var language = Singletons.Instance.UIManager.Localization;
        var button = grid.AddButton(ButtonKind.Soft, () => language.ShortGameNameText(type), () => clicked(type), height: height);
        var connector = button.Node.Add<GameButtonUIConnector>();
        (connector.button, connector.SolitaireType) = (button, type);

        var name = button.Label!;
        name.Node.Fill(left: Look.Space1, right: Look.Space1);
        name.CharacterSpacing = NameSpacing(language.Language, type);
        name.Node.Get<Wording>()!.SetSize(NameSize(language.Language, group, type) * height / HeightOfNameSizes);
        return connector;
    }

    public void Highlight(bool isPlayedNow) => button.Kind = isPlayedNow ? ButtonKind.Chosen : ButtonKind.Soft;

    /// <summary>Each language's names have a length of their own; these sizes replace the language's usual scale.</summary>
    public static float NameSize(Language language, SolitaireGroupType group, SolitaireType type) => language switch
    {
        FRENCH or CHINESE => 50,
        BULGARIAN => 46,
        HEBREW => 44,
        JAPANESE => IsLongInJapanese(type) ? 42 : 45,
        RUSSIAN => group is SolitaireGroupType.KLONDIKE or SolitaireGroupType.SPIDER or SolitaireGroupType.MORE_SOLITAIRE ? 43 : 36,
        UKRAINIAN or ARABIC => 43,
        KOREAN => 41,
        GREEK => 38,
        _ => 52,
    };

    private static float NameSpacing(Language language, SolitaireType type) => language == JAPANESE && IsLongInJapanese(type) ? -18 : 0;

    private static bool IsLongInJapanese(SolitaireType type) =>
        type is SolitaireType.EASTHAVEN or SolitaireType.JOSEPHINE or SolitaireType.EASY_SPIDERETTE;
}
