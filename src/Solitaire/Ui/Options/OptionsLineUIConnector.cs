/*
 * Ties a row of the settings to a stored option. The two factories build the control and an action
 * that copies the stored value into it; Refresh runs that action, so the owner calls it after
 * options change.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>A row that asks for a change of one option and shows what is stored, whoever changed it.</summary>
public sealed class OptionsLineUIConnector : Component
{
    private const float WidthOfWords = 390, WidthOfSigns = 370;

    private Action show = null!;

    private static OptionsManager Options => Singletons.Instance.OptionsManager;

    public void Refresh() => show();

    public static OptionsLineUIConnector AddToggle(Row row, Func<OptionsManager, bool> stored, Action pressed)
    {
        var control = row.Switch(stored(Options), _ => { });
        // A press is only passed on. If the change is not made, the switch keeps showing the
        // stored value.
        control.Asked = pressed;
        return On(row, () => control.SetQuietly(stored(Options)));
    }

    public static OptionsLineUIConnector AddChoice<T>(Row row, Func<OptionsManager, T> stored, Action<T> chosen,
        IReadOnlyList<(T Value, Func<string> Words, string? Icon)> choices)
    {
        // Counts the choices before the stored one: the second of three gives 1. A value not in
        // the list gives the number of choices, one past the last place.
        int Place() => choices.TakeWhile(choice => !Equals(choice.Value, stored(Options))).Count();
        var control = row.Choose(Place(), [.. choices.Select(choice => choice.Words)], place => chosen(choices[place].Value),
            choices.Any(choice => choice.Icon is not null) ? WidthOfSigns : WidthOfWords, [.. choices.Select(choice => choice.Icon)]);
        return On(row, () => control.Show(Place()));
    }

    private static OptionsLineUIConnector On(Row row, Action show) => row.Node.Add<OptionsLineUIConnector>(line => line.show = show);
}
