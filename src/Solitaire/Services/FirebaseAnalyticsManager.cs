namespace Calyra.Solitaire;

/// <summary>Sends nothing yet.</summary>
public sealed class FirebaseAnalyticsManager
{
    public void LogCrashlytics(string line) { }
    public void SendOptionChangedEvent(OptionType optionType, string newValue) { }
    public void SendAchievementEvent(AchievementType achievement) { }
}
