using Calyra.Players;

namespace Calyra.Solitaire.Tests;

public sealed class TextFitTests
{
    /// <summary>Each language in one of the sizes; the workbench looks at all of them.</summary>
    [Fact]
    public void NoTextIsCutOrCoveredOrTiny()
    {
        var languages = Enum.GetValues<Language>().Except([Language.ENGLISH]).ToList();
        Assert.Empty(TextFit.Sizes.SelectMany((size, place) => TextFit.Check([.. languages.Where((_, index) => index % TextFit.Sizes.Count == place)], [size])));
    }
}
