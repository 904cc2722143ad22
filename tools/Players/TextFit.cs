/*
 * Walks the screen tour in English once per window size, then once per pair of language and size,
 * and compares the two. Check starts the tours on threads, Tour records what each screen shows
 * under its name, and the two Compare methods match screens by name and texts by path. The English
 * results are shared by the threads and only read there, so they have to be complete before the
 * other tours start. A flaw that the English text shows as well is mostly left out.
 */
using Calyra.Engine;
using Calyra.Solitaire;

namespace Calyra.Players;

/// <summary>Finds texts that fit their places worse than the English ones, on every screen of the tour, and popups that are higher than their window.</summary>
public static class TextFit
{
    /// <summary>
    /// With an English size of 40 a text is reported below 31.8; the second number is an absolute
    /// floor for texts that pass the first test.
    /// </summary>
    private const float LeastPartOfEnglishSize = 0.795f, LeastSize = 23;

    public static readonly IReadOnlyList<(int Width, int Height)> Sizes = [(1074, 1905), (1905, 1074), (1440, 900), (1280, 900), (1366, 768), (1024, 640)];

    /// <summary>A line for each of them.</summary>
    public static List<string> Check(IReadOnlyList<Language> languages, IReadOnlyList<(int Width, int Height)> sizes)
    {
        // Each thread writes its own slot, so the array needs no lock.
        var english = new Dictionary<string, SeenScreen>[sizes.Count];
        Crew.RunOnThreads(sizes.Count, index => english[index] = Tour(Language.ENGLISH, sizes[index]));
        var faults = new List<string>[languages.Count * sizes.Count];
        Crew.RunOnThreads(faults.Length, index =>
        {
            // With 6 sizes, index 13 is language 2 at size 1.
            var (language, size) = (languages[index / sizes.Count], index % sizes.Count);
            var place = $"{language} {sizes[size].Width}x{sizes[size].Height}";
            try
            {
                faults[index] = Compare(place, Tour(language, sizes[size]), english[size]);
            }
            catch (BrokenTruthException failure)
            {
                // A tour that breaks gives one line for its pair, and the other pairs still
                // report.
                faults[index] = [$"{place} {failure.Message}"];
            }
        });
        // English against itself can only yield popups higher than their window, since the other
        // tests need a difference.
        return [.. sizes.SelectMany((size, index) => Compare($"{Language.ENGLISH} {size.Width}x{size.Height}", english[index], english[index])), .. faults.SelectMany(found => found)];
    }

    /// <summary>
    /// Both tours must pass the same screen names; one that English lacks throws here.
    /// </summary>
    private static List<string> Compare(string place, Dictionary<string, SeenScreen> screens, Dictionary<string, SeenScreen> english) =>
        [.. screens.SelectMany(screen => Compare(screen.Value, english[screen.Key]).Select(fault => $"{place} {screen.Key}: {fault}"))];

    private static Dictionary<string, SeenScreen> Tour(Language language, (int Width, int Height) size)
    {
        using var stage = new Stage(size.Width, size.Height);
        Singletons.Instance.GameManager.ChangeLanguage(language, LanguageChangeOrigin.OPTIONS);
        var screens = new Dictionary<string, SeenScreen>();
        ScreenTour.Walk(stage, name => screens[name] = new SeenScreen(TopOf(stage), stage.Host.World.ScreenSize));
        return screens;
    }

    /// <summary>Nobody reads what lies behind a window.</summary>
    private static Node TopOf(Stage stage) =>
        Singletons.Instance.WindowManager.AreAnyWindowsOpen() ? Singletons.Instance.WindowManager.WindowLayer.Children.Last(window => window.IsActive) : stage.Host.World.Root;

    private static IEnumerable<string> Compare(SeenScreen screen, SeenScreen english)
    {
        if (screen.LeavesWindow) yield return "higher than its window";
        foreach (var (path, text) in screen.Texts)
        {
            // Null when English has no text at this path. The comparison with its size is then
            // false, and the other tests judge the text alone.
            var same = english.Texts.GetValueOrDefault(path);
            // At most one complaint about size is added, the relative one first.
            var faults = new List<string>();
            // Words on a ribbon stay larger than any title even when they fill it.
            if (text.Size < Look.Title.Size && text.Size < LeastPartOfEnglishSize * same?.Size) faults.Add($"{text.Size / same!.Size:P0} of the English size");
            else if (text.Size < LeastSize && !(same?.Size < LeastSize)) faults.Add("tiny");
            else if (text.IsSmallerThanOtherRows && same?.IsSmallerThanOtherRows != true) faults.Add("smaller than its neighbours");
            if (text.BreaksWords && same?.BreaksWords != true) faults.Add("a broken word");
            if (text.IsCut && same?.IsCut != true) faults.Add("cut off");
            if (same is not null)
            {
                // Only things that the English screen has too can count as newly touched.
                faults.AddRange(text.Touched.Except(same.Touched).Where(english.Has).Select(other => $"touches {other}"));
                if (same.Grounds is [.., var ground] && screen.Has(ground) && !text.Grounds.Contains(ground)) faults.Add($"leaves {ground}");
            }
            if (faults.Count > 0) yield return $"\"{text.Words.Replace("\n", "\\n")}\" {string.Join(", ", faults)}";
        }
    }
}
