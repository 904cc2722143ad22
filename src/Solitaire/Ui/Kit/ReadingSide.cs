using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>
/// Everything below its node is laid out in the direction of the language: for languages that run from right to left all
/// places and alignments are those of a mirror.
/// </summary>
public sealed class ReadingSide : Component
{
    protected override void OnCreated() => ChangeLanguage();

    public void ChangeLanguage() => Node.Mirrors = !Singletons.Instance.UIManager.Localization.LanguageSetup.IsLeftToRight;
}
