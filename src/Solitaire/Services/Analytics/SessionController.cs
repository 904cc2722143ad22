/*
 * Gives the run a random id and a clock; both start in OnFirstRun, so until then the id is empty
 * and the uptime 0.
 */
using System.Diagnostics;
using Calyra.Engine;

namespace Calyra.Solitaire;

/// <summary>Tells one run of the program from another.</summary>
public sealed class SessionController : Component
{
    private readonly Stopwatch stopWatch = new();

    public string SessionId { get; private set; } = "";

    /// <summary>Milliseconds.</summary>
    public long SessionUptime => stopWatch.ElapsedMilliseconds;

    /// <summary>
    /// The first instance stays registered; a later one doesn't replace it.
    /// </summary>
    protected override void OnCreated() => Singletons.Instance.SessionController ??= this;

    protected override void OnFirstRun()
    {
        SessionId = Guid.NewGuid().ToString();
        stopWatch.Start();
    }

    protected override void OnDestroyed() => stopWatch.Stop();
}
