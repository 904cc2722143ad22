/*
 * Leads the player through moving statistics between devices, one step at a time in a popup. Each
 * step is an action that fills a fresh popup; Show remembers it, so a window that replaces this
 * one can run the same step again. The old device goes from the question to an offer and an
 * export, the new one from the question to a code field and an import. The manager does the
 * transfer with this window at hand, and the two Update methods turn the outcome into the last
 * step.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Leads through the move to another device: this one either shows a code or asks for one.</summary>
public sealed class DeviceMigrationUiManager : AbstractUiWindow, IDeviceMigrationWindow
{
    private const int CodeLength = 5;
    private const float WideWidth = 1180;

    /// <summary>
    /// The step now shown. It takes the window as an argument because a replacement window runs it
    /// on itself, so a step must work on the window it is given and not on the one that first chose
    /// it.
    /// </summary>
    private Action<DeviceMigrationUiManager> step = null!;
    private Node? panel;
    private Popup popup = null!;
    private TextField? codeInputField;
    private Text errorText = null!;

    private static DeviceMigrationManager Manager => Singletons.Instance.DeviceMigrationManager;

    protected override void Build() => Show(window => window.AskWhichDevice());

    /// <param name="next">Called again in a window that takes this one's place.</param>
    private void Show(Action<DeviceMigrationUiManager> next)
    {
        step = next;
        panel?.Destroy();
        panel = new Node("Step", Node).Fill();
        // Only the step that asks for a code sets this again, so a field that is not null means
        // that this step is showing. ContinueFrom relies on that.
        codeInputField = null;
        popup = Popup.On(panel, Kiv.Happy, IsPortrait ? Popup.Width : WideWidth);
        next(this);
    }

    public override void ContinueFrom(AbstractUiWindow before)
    {
        var other = (DeviceMigrationUiManager)before;
        // The manager learns of the new window before the step is built again. The same step has
        // run in both windows, so if this one now has a code field the other has one too, and what
        // was typed can be carried over.
        Manager.HandOver(other, this);
        Show(other.step);
        if (codeInputField is not null) codeInputField.Input.ContinueFrom(other.codeInputField!.Input);
    }

    /// <summary>A new deal closes all windows, so it waits until the player has read this one.</summary>
    public override void OnClosing()
    {
        // During a rebuild another window carries on with the step, so the transfer must not be
        // abandoned and no game replaced.
        if (WindowManager.IsRebuilding) return;
        Manager.Abandon(this);
        World!.Post(Singletons.Instance.GameManager.ReplaceForgottenGame);
    }

    private void AskWhichDevice()
    {
        popup.Question(() => Localization.DevMigMoveStatsBetweenDevices);
        popup.Explanation(() => Localization.DevMigYouCanMoveYourStatistics);
        popup.Content.AddButton(ButtonKind.Soft, () => Localization.DevMigThisIsTheOldPhone, OldPhoneButtonClicked, height: Buttons.InPopup);
        popup.Content.AddButton(ButtonKind.Soft, () => Localization.DevMigThisIsTheNewPhone, NewPhoneButtonClicked, height: Buttons.InPopup);
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    // The old device

    public void OldPhoneButtonClicked() => Show(window => window.OfferCode());

    private void OfferCode()
    {
        popup.Question(() => Localization.DevMigMoveStatsBetweenDevices);
        popup.Explanation(() => Localization.DevMigExportInstructions);
        popup.Answers(() => Localization.Close, CloseSelf, () => Localization.DevMigGenerateCode, Export1ButtonClicked);
    }

    public void Export1ButtonClicked()
    {
        // Shown before the export starts, so that even an immediate answer replaces the loading
        // words and not the other way round.
        Show(window => window.Tell(() => Localization.Loading));
        Manager.ExportDataToServer(this);
    }

    public void UpdateExportIdAfterExportComplete(DeviceMigrationExportStatus status, string exportId)
    {
        // Sent outside the step, so a rebuilt window that repeats the step does not report the
        // export a second time. The step itself holds the code or the status and needs no new
        // request.
        Singletons.Instance.AnalyticsManager.SendDeviceMigrationExport(status == DeviceMigrationExportStatus.SUCCESS);
        if (status == DeviceMigrationExportStatus.SUCCESS) Show(window => window.TellCode(exportId));
        else Show(window => window.Tell(() => status switch
        {
            DeviceMigrationExportStatus.SERVER_RESPONSE_ERROR => Localization.DevMigErrorReturnedFromServer,
            DeviceMigrationExportStatus.SERVER_CONNECTION_ERROR => Localization.DevMigCouldNotGenerateCode,
            _ => Localization.DevMigInternalErrorPleaseContactUs,
        }));
    }

    private void TellCode(string code)
    {
        popup.Explanation(() => Localization.DevMigPleaseOpenTheAppInTheNewDevice);
        popup.Content.AddText(Look.Celebration, Look.Brand, () => code, isNumber: true).Node.Wants(-1, 150);
        popup.Explanation(() => Localization.DevMigTheDataWillBeAutomaticallyDeleted);
        popup.Answer(() => Localization.Close, CloseSelf);
    }

    // The new device

    public void NewPhoneButtonClicked() => Show(window => window.AskForCode());

    private void AskForCode()
    {
        popup.Question(() => Localization.DevMigMoveStatsBetweenDevices);
        popup.Explanation(() => Localization.DevMigPleaseEnterTheCodeYouGot);
        // The field and the button share one handler, so both ways of sending pass the same check
        // of the length.
        codeInputField = TextField.On(popup.Content, "", Import1ButtonClicked, TextAlignment.Center);
        errorText = popup.Refusal(() => Localization.DevMigTheCodeMustBe5Characters);
        popup.Answers(() => Localization.Close, CloseSelf, () => Localization.DevMigTransferData, Import1ButtonClicked);
    }

    /// <summary>
    /// Needs the step that asks for a code, as it reads that step's field and error text. Four
    /// characters show the error and stay here; "ab12c" has five and is sent as "AB12C".
    /// </summary>
    public void Import1ButtonClicked()
    {
        // Read before Show, which destroys the field.
        var code = codeInputField!.Input.Value;
        errorText.Node.IsActive = code.Length != CodeLength;
        if (code.Length != CodeLength) return;
        Show(window => window.Tell(() => Localization.Loading));
        // The invariant form keeps the player's language out of it: under Turkish rules an i would
        // become a dotted capital.
        Manager.ImportDataFromServer(this, code.ToUpperInvariant());
    }

    public void UpdateResultAfterImportComplete(DeviceMigrationImportStatus status)
    {
        // A failed import is reported too, with false. A status without its own line below ends in
        // the words for an internal error.
        Singletons.Instance.AnalyticsManager.SendDeviceMigrationImport(status == DeviceMigrationImportStatus.SUCCESS);
        Show(window => window.Tell(() => status switch
        {
            DeviceMigrationImportStatus.SUCCESS => Localization.DevMigGameStatsMovedSuccessfully,
            DeviceMigrationImportStatus.SERVER_CONNECTION_ERROR => Localization.DevMigCouldNotCompleteTheTransfer,
            DeviceMigrationImportStatus.SERVER_RESPONSE_ERROR or DeviceMigrationImportStatus.MIGRATION_CODE_DUPLICATE => Localization.DevMigErrorReturnedFromServer,
            DeviceMigrationImportStatus.MIGRATION_CODE_NOT_FOUND => Localization.DevMigTheCodeWasNotFoundOrExpired,
            DeviceMigrationImportStatus.NEED_TO_UPDATE_OLD_APP => Localization.DevMigPleaseUpdateTheOldPhonesApp,
            DeviceMigrationImportStatus.NEED_TO_UPDATE_NEW_APP => Localization.DevMigPleaseUpdateTheAppToTheNewest,
            _ => Localization.DevMigInternalErrorPleaseContactUs,
        }));
    }

    /// <summary>
    /// Serves both for the wait and for the final result: words and a way to close, with no further
    /// step.
    /// </summary>
    private void Tell(Func<string> words)
    {
        popup.Question(words);
        popup.Answer(() => Localization.Close, CloseSelf);
    }
}
