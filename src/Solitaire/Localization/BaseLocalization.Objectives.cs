namespace Calyra.Solitaire;

// What a level of a journey asks for. Everything here but the result is as one reads it.
public abstract partial class BaseLocalization
{
    /// <summary>The goal of the level that is played, in few words; empty when none is.</summary>
    public virtual string JourneyLevelObjectiveExplanation(bool withRestriction) => Objective(inDepth: false, withRestriction);

    /// <summary>The same for who meets it the first time.</summary>
    public virtual string JourneyLevelObjectiveInDepthExplanation(bool withRestriction) => Objective(inDepth: true, withRestriction);

    /// <summary>In how many moves or how much time the goal must be reached, with the line break before it.</summary>
    protected abstract string Limit(JourneyLevelObjective objective, bool inDepth);

    /// <summary>Sentence and limit in the language's order and colours.</summary>
    protected virtual string Arrange(string sentence, string limit) => $"<color=#FDE500>{sentence}</color>{limit}";

    /// <summary>What stands between the pictures of two cards.</summary>
    protected virtual string BetweenCards(JourneyLevelObjective objective, bool inDepth) => ", ";

    /// <summary>Ranks of the other gender take the second half of a row's forms.</summary>
    protected virtual bool TakesOtherForms(Rank rank) => false;

    private string Objective(bool inDepth, bool withRestriction)
    {
        if (Singletons.Instance.JourneysManager.CurrentJourneyLevel is not { } level) return "";
        var objective = level.Objective;
        var sentence = Fill(Row(objective, inDepth), part => part switch
        {
            "rank" => Stored(GetSpriteRepresentaionOfRank(objective.RelevantRank)),
            "card" => Card(objective.RelevantSuits.FirstOrDefault()),
            "cards" => string.Join(BetweenCards(objective, inDepth), objective.RelevantSuits.Select(Card)),
            "highest" => Stored(GetRankRepresentation(level.HighestRank)),
            _ => "",
        });
        return Stored(Arrange(sentence, withRestriction ? Limit(objective, inDepth) : ""));

        string Card(Suit suit) => Stored(GetCardRepresentation(suit, objective.RelevantRank));
    }

    private string Row(JourneyLevelObjective objective, bool inDepth)
    {
        var forms = file.Names(nameof(JourneyLevelObjectiveType), objective.ObjectiveType.ToString());
        var form = (inDepth ? 1 : 0) + (forms.Length > 2 && TakesOtherForms(objective.RelevantRank) ? 2 : 0);
        return forms.ElementAtOrDefault(form) ?? forms.FirstOrDefault("");
    }

    /// <summary>Moves count before time; nothing when neither is limited.</summary>
    protected static string Limit(JourneyLevelObjective objective, string lead, string afterMoves, string afterTime = "")
    {
        if (objective.RestrictingMoves) return $"{lead}{objective.MaxMovesAllowed}{afterMoves}";
        return objective.RestrictingTime ? $"{lead}{CalyraCommon.ConvertTimeFromSecondsToMMSS(objective.MaxTimeAllowed)}{afterTime}" : "";
    }
}
