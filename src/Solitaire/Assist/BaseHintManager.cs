/*
 * Answers each hint request with null and records nothing about moves.
 */
namespace Calyra.Solitaire;

/// <summary>Knows no hints yet.</summary>
public sealed class BaseHintManager
{
    public HintData? SuggestHints(bool isSimulation) => null;
    public void UpdateSavedPreviousHints(bool undo) { }
}
