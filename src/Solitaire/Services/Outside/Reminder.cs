namespace Calyra.Solitaire;

/// <summary>Reminds the player of the game while it isn't open.</summary>
public interface INotificationsManager
{
    void Initialize(bool isFirstAppRun, bool wasGDPRPopupShown);
}

/// <summary>Reminds nobody, so that no permission is needed.</summary>
public sealed class LocalReminder : INotificationsManager
{
    public void Initialize(bool isFirstAppRun, bool wasGDPRPopupShown) =>
        Singletons.Instance.GameManager.AllowNotificationsPopupClosedOrWasntRequired();
}
