using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The choice of games: every game of the edition by its category. The one on the table is highlighted.</summary>
public sealed class MoreGamesUIManager : AbstractUiWindow
{
    private readonly List<GameButtonUIConnector> gamesButtonsConnectors = [];
    private Page page = null!;

    private static GameManager GameManager => Singletons.Instance.GameManager;

    protected override void Build() => page = Page.On(Node, () => Localization.AllGames, CloseSelf, PageColumns.OfGroups);

    /// <summary>The next opening makes the categories anew, in the new language.</summary>
    public override void ChangeLanguage()
    {
        page.Left.DestroyChildren();
        base.ChangeLanguage();
        gamesButtonsConnectors.Clear();
    }

    public override void Initialize(WindowType windowType)
    {
        base.Initialize(windowType);
        if (gamesButtonsConnectors.Count == 0) BuildCategories(Settings.Current.Edition);
        var playedNow = Singletons.Instance.Game?.SolitaireType;
        foreach (var game in gamesButtonsConnectors)
        {
            game.Highlight(game.SolitaireType == playedNow);
            if (game.SolitaireType == playedNow) page.ShowInMiddle(game.Node);
        }
    }

    private void BuildCategories(ApplicationType edition)
    {
        foreach (var category in GameCategory.Of(edition))
        {
            var area = GameTypeButtonsAreaUIConnector.On(page.Left, category, edition);
            gamesButtonsConnectors.AddRange(area.AddGames(GameButtonClicked));
        }
    }

    // Starting a game closes every window.
    private static void GameButtonClicked(SolitaireType type)
    {
        GameManager.ScreenCounters.RecordGameStartedFromMoreGamesMenu(type);
        GameManager.StartGameRequested(GameStartupData.SetNewGame(type));
    }
}
