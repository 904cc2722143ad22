using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>What a friend gets to see.</summary>
/// <param name="Picture">The screen as a PNG.</param>
public sealed record SharedApp(string Subject, string Text, byte[] Picture);

/// <summary>Lets the player recommend the game, with a picture of what he sees at that moment.</summary>
public sealed class ShareManager : Component
{
    private const string Folder = "cache", FileName = "shared img.png";

    private Routine? sharing;

    protected override void OnCreated() => Singletons.Instance.ShareManager = this;

    public void ShareApp()
    {
        // Whoever clicks twice means it once.
        if (sharing is { HasEnded: false }) return;
        Singletons.Instance.AnalyticsManager.LogCrashlytics("About to share app");
        sharing = Run(Share());
    }

    private IEnumerator<Wait?> Share()
    {
        // A window that was just closed can still be seen.
        yield return Wait.Seconds(Afterimage.Seconds);
        yield return Wait.EndOfFrame;
        var picture = SavePicture(World!.Device.Capture(), World.Store.Folder);
        yield return Wait.Until(() => picture.IsCompleted);
        try
        {
            var (subject, text) = ChooseTexts(Singletons.Instance.UIManager.Localization);
            Singletons.Instance.OutsidePanels.OfferToShare(new SharedApp(subject, text, picture.GetAwaiter().GetResult()), ShareResultCallback);
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.SHARE_FAILED, failure, "");
            Singletons.Instance.UIManager.OpenWindow(WindowType.GENERAL_INTERNAL_ERROR);
        }
    }

    private static (string Subject, string Text) ChooseTexts(BaseLocalization texts) => Settings.Current.Edition switch
    {
        ApplicationType.ANDROID_SPIDER => (texts.ShareSubjectSpiderApp, texts.ShareBodySpiderApp),
        ApplicationType.ANDROID_FREECELL => (texts.ShareSubjectFreecellApp, texts.ShareBodyFreecellApp),
        ApplicationType.ANDROID_SOLITAIRE => (texts.ShareSubjectSolitaireApp, texts.ShareBodyCollectionApp),
        _ => (texts.ShareSubjectCollectionApp, texts.ShareBodyCollectionApp),
    };

    /// <summary>Who writes a mail can attach it from there.</summary>
    private static async Task<byte[]> SavePicture(Task<byte[]> capture, string? folder)
    {
        var picture = await capture.ConfigureAwait(false);
        if (folder is null) return picture;
        folder = Path.Combine(folder, Folder);
        Directory.CreateDirectory(folder);
        await File.WriteAllBytesAsync(Path.Combine(folder, FileName), picture).ConfigureAwait(false);
        return picture;
    }

    private static void ShareResultCallback(string shareTarget)
    {
        Singletons.Instance.AnalyticsManager.SendShareEvent(shareTarget);
        Singletons.Instance.GameManager.ScreenCounters.RecordGameShared();
    }
}
