/*
 * Drives the whole program through a Stage to check what appears above the windows, namely the
 * consent question and the share sheet, and what is handed to the device: mail addresses,
 * clipboard text and a picture. Each test builds its own stage, because the sdk text, the support
 * address or the web site is chosen before the program starts. Dispose ends that stage and clears
 * the static settings. The shortcuts read Singletons.Instance anew on each use, so they follow the
 * stage that is running.
 */
using Calyra.Engine;
using Calyra.Players;

namespace Calyra.Solitaire.Tests;

/// <summary>What lies above all windows, and mails that leave the program.</summary>
public sealed class OutsideTests : IDisposable
{
    private const string AsksForConsent = """{"consent": {"required": true}}""";

    /// <summary>
    /// Outlives a stage: the consent test builds two on it, and the second has to find the answer
    /// given in the first.
    /// </summary>
    private readonly Store store = new();
    /// <summary>
    /// Dispose uses it without a null check, so a new test has to build a stage too.
    /// </summary>
    private Stage stage = null!;

    public void Dispose()
    {
        stage.Dispose();
        // The setting is static; left in place, it would reach tests that run later in the same
        // process.
        Settings.Current = null;
    }

    private static GameManager Manager => Singletons.Instance.GameManager;
    private static WindowManager Windows => Singletons.Instance.WindowManager;

    [Fact]
    public void ConsentIsAskedOnceAndCanBeChangedUnderPrivacy()
    {
        stage = new Stage(store: store, sdk: AsksForConsent);
        Assert.True(TopSheet.IsInUse);
        Assert.False(Manager.GdprConsentObtained);

        // It must be answered, and nothing below it hears a key.
        stage.Host.PressKey(Key.Escape);
        stage.Host.PressKey(Key.P);
        Assert.True(TopSheet.IsInUse);
        Assert.False(Windows.AreAnyWindowsOpen());
        // A new window size must not lose the question: its buttons still have to answer a tap
        // afterwards.
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        stage.Tap("No");
        Assert.False(TopSheet.IsInUse);
        // A refusal is an answer too. Consent counts as obtained, while the purposes read "0" and
        // personalized ads stay off.
        Assert.Equal((true, false, "0"), (Manager.GdprConsentObtained, Manager.CanServePersonalizedAds(), Manager.GdprPurposeConsents));

        stage.Dispose();
        // Same store and same sdk text, so only the saved answer can keep the question from coming
        // up again.
        stage = new Stage(store: store, sdk: AsksForConsent);
        Assert.False(TopSheet.IsInUse);
        // Escape did nothing while the first answer was due. Now it closes the sheet and leaves
        // the refusal as it was.
        Change(() => stage.Host.PressKey(Key.Escape));
        Assert.False(Manager.CanServePersonalizedAds());
        Change(() => stage.Tap("Yes"));
        Assert.Equal((true, "1111111111"), (Manager.CanServePersonalizedAds(), Manager.GdprPurposeConsents));

        // Takes the player's way to the question through the privacy window, gives the answer, and
        // expects the sheet and the window below it to be gone.
        void Change(Action answer)
        {
            Windows.OpenWindow(WindowType.PRIVACY_POLICY, shouldPlaySfx: false);
            stage.Host.Seconds(0.5f);
            stage.Tap("Personalized Ads");
            answer();
            Assert.False(TopSheet.IsInUse || Windows.AreAnyWindowsOpen());
        }
    }

    [Fact]
    public void AReportNamesTheAdvertisementsAndAnAddressWhenNoMailOpens()
    {
        Settings.Current = new Settings { SupportMail = "help@example.org" };
        stage = new Stage(store: store);
        Windows.OpenWindow(WindowType.REPORT_AN_AD, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        stage.Tap("Send");
        // Spaces and the opening bracket are percent-encoded, while the commas and the closing
        // bracket stay plain, so the expected text mixes both forms.
        Assert.Equal($"mailto:help@example.org?subject=Report%20an%20Ad%20ads%20sdk%20is%20null%20%28ac,999,{Manager.Version})&body=", stage.Host.Device.OpenedAddress);

        // With nothing to open the address, the window stays and shows it as text. Inactive nodes
        // are left out of the search, so the address has to be visible.
        stage.Host.Device.OpensAddresses = false;
        stage.Tap("Send");
        Assert.Contains(stage.Host.World.Root.FindAll<Text>(includeInactive: false), text => text.Content.Contains("help@example.org"));
        stage.Tap("Close");
        Assert.False(Windows.AreAnyWindowsOpen());
    }

    [Fact]
    public void FeedbackNamesTheDevice()
    {
        Settings.Current = new Settings { SupportMail = "help@example.org" };
        stage = new Stage(store: store);
        stage.Host.Device.Model = "Desktop linux-x64";
        Windows.OpenWindow(WindowType.FEEDBACK, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);
        stage.Tap("Send");
        Assert.Equal($"mailto:help@example.org?subject=Send%20Feedback%20%28ac,999,{Manager.Version}%2CDesktop%20linux-x64%2C-1)&body=", stage.Host.Device.OpenedAddress);
        // The choice is on at first. This tap turns it off, and the subject then ends right after
        // the version, without the model.
        stage.Tap("Add diagnostic data");
        stage.Tap("Send");
        Assert.EndsWith($"%28ac,999,{Manager.Version})&body=", stage.Host.Device.OpenedAddress);
    }

    /// <summary>A share counts when something went out; a mail that no program takes doesn't.</summary>
    [Fact]
    public void AFriendGetsAPictureAndALink()
    {
        Settings.Current = new Settings { WebSite = "https://example.org" };
        stage = new Stage(store: store);
        stage.Host.Device.OpensAddresses = false;
        Windows.OpenWindow(WindowType.OPTIONS, shouldPlaySfx: false);
        stage.Host.Seconds(0.5f);

        // Two clicks are one wish.
        Singletons.Instance.ShareManager.ShareApp();
        stage.Tap("Share with a Friend");
        // The sheet doesn't come up at once, so the test waits for it and not for a fixed time.
        Assert.True(stage.Host.WaitFor(() => TopSheet.IsInUse));
        stage.Host.Seconds(0.5f);
        // The direct call and the tap both asked for a sheet; Single fails if each got its own.
        Assert.Single(stage.Host.World.Root.FindAll<ShareSheet>());
        stage.Tap("mail");
        Assert.StartsWith("mailto:?subject=A%20Great%20Solitaire%20App%20That%20I%20Found&body=A%20free", stage.Host.Device.OpenedAddress);
        Assert.Equal(0, Manager.GameManagerSnapshotData.TimesAppShared);
        stage.Tap("copy");
        stage.Host.Resize(1905, 1074);
        stage.Host.Seconds(1);
        stage.Tap("copy");
        // Copied before and after the resize, but one sheet counts as one share.
        Assert.Equal(1, Manager.GameManagerSnapshotData.TimesAppShared);
        Assert.Contains("https://example.org", stage.Host.Device.Clipboard);

        // Eight bits for each of three colours.
        Assert.Equal([8, 2], stage.Host.Device.ClipboardPicture![24..26]);
        stage.Host.PressKey(Key.Escape);
        Assert.False(TopSheet.IsInUse);
    }

    /// <summary>
    /// A listed region gives its own number; GB and the incomplete "U" both fall back to 999.
    /// </summary>
    [Theory]
    [InlineData("UA", "15")]
    [InlineData("BG", "69")]
    [InlineData("GB", "999")]
    [InlineData("U", "999")]
    public void SupportKnowsCountriesByNumber(string region, string number)
    {
        // With two dollar signs only double braces are a hole, so the single ones of the JSON
        // stand as they are. The space before the last brace keeps two closing ones from being
        // read as the end of a hole.
        stage = new Stage(store: store, sdk: $$"""{"remote": {"region_code": "{{region}}"} }""");
        stage.Host.Seconds(1);
        Assert.Equal(number, ServerCommunication.GetCountryCode());
    }
}
