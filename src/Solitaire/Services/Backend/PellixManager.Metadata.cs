/*
 * Builds a description of the install as named values and sends it as one CSV line.
 * SendPellixMetadataIfNeeded decides on each occasion whether the first description, a new one or
 * a pending one has to go. SendMetadataWhenComplete waits for consent and attribution before it
 * lets Describe collect the values, then stores them as pending. SendMetadata posts them and
 * clears the pending copy only after a reported success, so a failed one can go again on a later
 * occasion.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Describes the install: who plays on what. Sent once, and again for each reason.
public sealed partial class PellixManager
{
    private const float SecondsForAttributionToArrive = 5;
    private const float SecondsBetweenLooks = 0.5f;
    /// <summary>
    /// Compared with World.Time and not with the length of this wait: if the clock shows 58 at the
    /// start, it shows 63 after the first five seconds and no further look follows.
    /// </summary>
    private const float MostSecondsToWaitForConsent = 60;
    private const string VersionName = "int1";
    private const string ReasonName = "sr";
    /// <summary>
    /// Names the eleventh value of DescribeInstall, where -1 keeps the place. A value inserted
    /// before it would make SendMetadata overwrite the wrong one.
    /// </summary>
    private const string BatchName = "m11";

    /// <summary>
    /// The description not yet delivered, also kept in Storage until the server has taken it.
    /// </summary>
    private NamedValues? pendingMetadata;
    /// <summary>
    /// The first description and a later one have separate flags, because one occasion can start
    /// both.
    /// </summary>
    private bool currentlySendingFirstEverMetadataToServer;
    private bool currentlySendingMetadataToServer;

    private void SendPellixMetadataIfNeeded(PellixOccasion occasion, int sentBatchSequence)
    {
        if (!Install.CachedIsPellixActive) return;
        var wasRemoteConfigFetched = occasion == PellixOccasion.REMOTE_CONFIG_FETCHED;
        // The first description is never stored as pending. If it fails, this condition still
        // holds and the next occasion describes the install afresh.
        if (Install is { PellixLastSentMetadataVersion: 0, WasFirstEverMetadataSent: false } && !currentlySendingFirstEverMetadataToServer
            && Describe(PellixMetadataSendReason.FIRST_SEND_EVER, wasRemoteConfigFetched) is { } first)
            Run(SendMetadata(first, sentBatchSequence));
        // The two occasions are one pattern, so ShouldSendPellixMetadata is required for both. On
        // other occasions only what is already pending goes.
        if (occasion is PellixOccasion.REMOTE_CONFIG_FETCHED or PellixOccasion.REMOTE_CONFIG_FAILED && Install.ShouldSendPellixMetadata)
            Run(SendMetadataWhenComplete(Install.PellixLastMetadataSendReason, wasRemoteConfigFetched, sentBatchSequence));
        else if (pendingMetadata is not null && !currentlySendingMetadataToServer)
            Run(SendMetadata(pendingMetadata, sentBatchSequence));
    }

    private IEnumerator<Wait?> SendMetadataWhenComplete(PellixMetadataSendReason reason, bool wasRemoteConfigFetched, int batch)
    {
        yield return Wait.Seconds(SecondsForAttributionToArrive);
        while (!(GameManager is { GdprConsentObtained: true, UserPickedInitialCardsSet: true }) && World!.Time < MostSecondsToWaitForConsent)
            yield return Wait.Seconds(SecondsBetweenLooks);
        // If Describe fails, an older pending description stays in place and is sent instead.
        if (Describe(reason, wasRemoteConfigFetched) is { } metadata) Storage.SavePellixMetadataEvent(pendingMetadata = metadata);
        if (pendingMetadata is not null) Run(SendMetadata(pendingMetadata, batch));
    }

    private IEnumerator<Wait?> SendMetadata(NamedValues metadata, int batch)
    {
        var (version, isFirstEver) = (Number(VersionName), Number(ReasonName) == (int)PellixMetadataSendReason.FIRST_SEND_EVER);
        SetSending(true);
        try
        {
            // The batch is put into the line only, so a pending description that goes again later
            // gets the batch of that later occasion.
            var line = NamedValues.ToCsvLine(metadata.Select(entry => entry.Name == BatchName ? batch : entry.Value));
            var request = EventStream.Post("metadata", version, [($"{Install.LongPlayerId}{GameManager.GetDaysSinceInstall()}", line)]);
            if (request is not null) yield return request;
            // Leaving here keeps the pending copy and its marks for another try, and the finally
            // block still clears the sending flag.
            if (!EventStream.Report(request, "metadata", Constants.PELLIX_SEND_METADATA_FAIL_EVENT_NAME)) yield break;
            // The first description only sets its own mark. The version and the pending one are
            // left for the later description to settle.
            if (isFirstEver) Install.WasFirstEverMetadataSent = true;
            else
            {
                Install.PellixLastSentMetadataVersion = version;
                Install.ShouldSendPellixMetadata = false;
                pendingMetadata = null;
                Storage.DeletePellixMetadataEvent();
            }
            SaveAnswer();
        }
        finally
        {
            SetSending(false);
        }

        int Number(string name) => Convert.ToInt32(metadata.Find(entry => entry.Name == name).Value);

        void SetSending(bool isSending)
        {
            if (isFirstEver) currentlySendingFirstEverMetadataToServer = isSending;
            else currentlySendingMetadataToServer = isSending;
        }
    }

    /// <summary>
    /// The numbered names follow the order of the values, so a value moved within a group changes
    /// its column. A failure is logged and gives null, on which callers send nothing new.
    /// </summary>
    private NamedValues? Describe(PellixMetadataSendReason reason, bool wasRemoteConfigFetched)
    {
        try
        {
            return new NamedValues { (VersionName, PellixMetadataVersion), ("pid", Install.LongPlayerId), (ReasonName, (int)reason) }
                .AndNumbered("m", DescribeInstall())
                .AndNumbered("t", DescribeDevice())
                .AndNumbered("a", DescribeAttribution())
                .AndNumbered("g", (int)GetIsGdprRequired(), CalyraCommon.Beginning(GameManager.GdprPurposeConsents, 12))
                .AndNumbered("r", Flag(wasRemoteConfigFetched), Singletons.Instance.RemoteConfigManager.IntervalBetweenAdsInSeconds);
        }
        catch (Exception failure)
        {
            CalyraCommon.LogException(ErrorSource.PELLIX_MANAGER, failure, "");
            return null;
        }
    }

    /// <summary>
    /// A test id that is no whole number becomes 0, and a device without a culture is sent as "xx".
    /// </summary>
    private object[] DescribeInstall()
    {
        var culture = World!.Device.Culture;
        return
        [
            Install.InstallationEpochDate, Install.InstallationEpochDate / Constants.NUMBER_OF_SECONDS_IN_DAY,
            Install.OrigInternalVersionNumber, GameManager.InternalVersionNumber,
            CalyraCommon.CurrentEpochDayForUtc(), GameManager.GetDaysSinceInstall(),
            int.TryParse(Singletons.Instance.RemoteConfigManager.AbTestId, out var test) ? test : 0,
            CalyraCommon.Beginning(CalyraCommon.GetIsoLanguageCode(Singletons.Instance.OptionsManager.Language), 2),
            culture.Length > 0 ? CalyraCommon.Beginning(culture, 2) : "xx",
            Install.TotalDealsSinceInstall,

            // The batch, which is known when it goes.
            -1,
            GetCountry(), 0, Usage.OrigCardFrontId,
        ];
    }

    /// <summary>
    /// The shorter side comes first, so 1080 by 2400 reads the same however the device is held. The
    /// density is rounded, but the refresh rate is cut: 59.9 becomes 59.
    /// </summary>
    private object[] DescribeDevice()
    {
        var device = World!.Device;
        return
        [
            Flag(CalyraCommon.IsTablet()), CalyraCommon.Beginning(CalyraCommon.GetBase64DeviceModelName(), 100), 1, device.ApiLevel, Flag(device.NavigatesByGestures),
            (int)Math.Min(device.ScreenSize.X, device.ScreenSize.Y), (int)Math.Max(device.ScreenSize.X, device.ScreenSize.Y),
            (int)MathF.Round(device.DotsPerInch), (int)device.RefreshRate,
            Flag(Singletons.Instance.UIManager.ShouldSetAppDefaultToFullScreenOnFirstOpen()),
        ];
    }

    /// <summary>
    /// The second value has three cases: -1 if attribution failed, 1 for an install that isn't
    /// organic and 0 for an organic one.
    /// </summary>
    private static object[] DescribeAttribution() =>
    [
        Flag(Install.IsAttFailed), Install.IsAttFailed ? -1 : Flag(!Install.IsOrganic), CalyraCommon.Beginning(Usage.AttMediaSource, 150),
        .. new[]
        {
            Usage.AttCampaign, Usage.AttCampaignId, Usage.AttAdGroup, Usage.AttAdSet, Usage.AttAdSetId, Usage.AttNetwork, Usage.AttChannel,
            Usage.AttAd, Usage.AttAdId,
        }.Select(text => CalyraCommon.Beginning(text, 100)),
        CalyraCommon.Beginning(Usage.AttAdType, 50), Usage.AttCpi, Usage.AttCostValue, Usage.AttCostCentUsd,
    ];

    private static int Flag(bool isSet) => isSet ? 1 : 0;

    /// <summary>
    /// The order matters: without consent the texts aren't looked at. Anything else that lacks one
    /// of the two texts counts as NO, even a missing GameManager.
    /// </summary>
    private static PellixGDPRIsRequired GetIsGdprRequired() => GameManager switch
    {
        { GdprConsentObtained: false } => PellixGDPRIsRequired.NOT_OBTAINED,
        { GdprTcString.Length: > 0, GdprPurposeConsents.Length: > 0 } => PellixGDPRIsRequired.YES,
        _ => PellixGDPRIsRequired.NO,
    };
}

/// <summary>
/// These numbers are sent as they are, so a changed one would alter the meaning of the column.
/// </summary>
public enum PellixGDPRIsRequired { UNKNOWN = -1, NO = 0, YES = 1, NOT_OBTAINED = 2 }
