/*
 * Reports a consent failure with a single GET request, which SendCmpError sends only if the
 * settings hold an address that isn't empty.
 */
using Calyra.Engine;

namespace Calyra.Solitaire;

// Tells our server when nobody can be asked for consent.
public sealed partial class PellixManager
{
    private const int CmpFail = 3;

    public void SendCmpError(string err1, string err2, string err3)
    {
        if (Settings.Current.PellixAddress is { Length: > 0 } address) ErrorReport(address, err1, err2, err3, "cmp", CmpFail).Send();
    }

    private static HttpRequest ErrorReport(string address, string err1, string err2, string err3, string err4, int errorType)
    {
        var (player, edition, mediation) = (Install.LongPlayerId, (int)Settings.Current.Edition, (int?)GameManager.GetWhichMediation());
        // The hash joins the values without separators, in this order. A missing mediation is
        // empty text both here and in the query, so the two agree.
        var check = CalyraCommon.ServerMD5Sum($"{player}{edition}{GameManager.InternalVersionNumber}{mediation}");
        return HttpRequest.Get($"{address}report2?a={edition}&p={player}&i={GameManager.InternalVersionNumber}&m={mediation}"
            + $"&e1={CalyraCommon.ToBase64(err1)}&e2={CalyraCommon.ToBase64(err2)}&e3={CalyraCommon.ToBase64(err3)}&e4={CalyraCommon.ToBase64(err4)}&t={errorType}&h={check}");
    }
}
