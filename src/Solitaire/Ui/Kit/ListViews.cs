using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>The ways to look at a list, one of them chosen: side by side above it, or under one another beside it on a wide screen.</summary>
public sealed class ListViews : Component
{
    private const float ButtonHeight = 100;

    private readonly List<PushButton> buttons = [];
    private Segments? segments;

    public float Height { get; private set; }

    /// <param name="views">The icons are among the signs of the statistics.</param>
    public static ListViews On(Node parent, Action<int> chosen, params IReadOnlyList<(string Icon, Func<string> Name)> views)
    {
        var made = new Node("Views", parent).Add<ListViews>();
        if (Singletons.Instance.UIManager.IsPortraitOrientation)
        {
            made.Height = Segments.Height;
            made.segments = Segments.On(made.Node, 0, [.. views.Select(view => view.Name)], chosen, 0, icons: [.. views.Select(view => SignOf(view.Icon))]);
            made.segments.Node.Fill();
            return made;
        }
        made.Height = views.Count * (ButtonHeight + Look.Space2) - Look.Space2;
        for (var place = 0; place < views.Count; place++) made.AddButton(place, views[place].Icon, views[place].Name, chosen);
        return made;
    }

    private static string SignOf(string icon) => "progress/statistics/" + icon;

    private void AddButton(int place, string icon, Func<string> name, Action<int> chosen)
    {
        var button = Node.AddButton(ButtonKind.Soft, name, () => { if (buttons[place].Kind != ButtonKind.Chosen) chosen(place); }, SignOf(icon), ButtonHeight);
        button.Node.Across(place * (ButtonHeight + Look.Space2), ButtonHeight);
        buttons.Add(button);
    }

    /// <summary>Shows a choice without telling anybody.</summary>
    public void Show(int chosen)
    {
        segments?.Show(chosen);
        for (var place = 0; place < buttons.Count; place++) buttons[place].Kind = place == chosen ? ButtonKind.Chosen : ButtonKind.Soft;
    }
}
