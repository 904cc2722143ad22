using System.Numerics;

namespace Calyra.Engine;

/// <summary>Which shape the window must keep.</summary>
public enum OrientationLock { None, Portrait, Landscape }

/// <summary>
/// What the program knows of the machine it runs on, and the few favours it asks of it. As it stands it is a
/// machine made of plain settings, for tests and pictures; the window's host puts the real one in its place.
/// </summary>
public class Device
{
    /// <summary>Size of the drawn area in pixels.</summary>
    public Vector2 ScreenSize { get; internal set; }

    /// <summary>The part of the screen that no notch or bar covers, in pixels from the lower left corner.</summary>
    public Rect SafeArea { get; set; }

    /// <summary>Pixels of the screen for one unit of the system's desktop.</summary>
    public float DisplayScale { get; set; } = 1;

    public float DotsPerInch { get; set; } = 96;
    public float RefreshRate { get; set; } = 60;
    public int TargetFrameRate { get; set; } = 60;
    public virtual bool IsFullScreen { get; set; }
    public virtual OrientationLock OrientationLock { get; set; }

    /// <summary>The system's language as two or three letters.</summary>
    public string Language { get; set; } = "en";

    /// <summary>Language and country, such as "en-US".</summary>
    public string Culture { get; set; } = "en-US";

    public string Model { get; set; } = "n/a";

    /// <summary>What its owner calls it.</summary>
    public string Name { get; set; } = "";

    /// <summary>Only mobile systems have one; -1 elsewhere.</summary>
    public int ApiLevel { get; set; } = -1;

    public bool NavigatesByGestures { get; set; }

    public virtual bool IsNetworkReachable { get; set; } = true;
    public virtual string Clipboard { get; set; } = "";

    /// <summary>What a machine of plain settings has beside the text.</summary>
    public byte[]? ClipboardPicture { get; private set; }

    /// <summary>Other programs take from the clipboard what they can show: the text or the picture.</summary>
    /// <param name="picture">A PNG.</param>
    /// <returns>False when the system refuses.</returns>
    public virtual bool Copy(string text, byte[] picture)
    {
        (Clipboard, ClipboardPicture) = (text, picture);
        return true;
    }

    public bool IsPortrait => ScreenSize.Y >= ScreenSize.X;

    /// <summary>The shape of the whole display, which the program takes in full screen.</summary>
    public virtual bool IsDisplayPortrait => IsPortrait;

    /// <summary>Shows a web page or the store, or starts a mail. Any other address is refused.</summary>
    public bool OpenAddress(string address) => MayOpen(address) && Open(address);

    /// <summary>For whoever can do something else instead: the system may notice only seconds later that it has no program for this.</summary>
    /// <param name="answered">Called in one of the next frames, with whether a program took the address.</param>
    public void OpenAddress(string address, Action<bool> answered)
    {
        var world = World.Current;
        if (!MayOpen(address)) world.Post(() => answered(false));
        else TryToOpen(address).ContinueWith(opening => world.Post(() => answered(opening.Result)), TaskContinuationOptions.ExecuteSynchronously);
    }

    private static bool MayOpen(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto" or "market") return true;
        Log.Warning($"Not a web, mail or store address: {address}");
        return false;
    }

    /// <summary>What a machine of plain settings was asked to open last.</summary>
    public string? OpenedAddress { get; private set; }

    /// <summary>Whether such a machine has programs for addresses.</summary>
    public bool OpensAddresses { get; set; } = true;

    protected virtual bool Open(string address)
    {
        OpenedAddress = address;
        return OpensAddresses;
    }

    protected virtual Task<bool> TryToOpen(string address) => Task.FromResult(Open(address));

    public virtual void BringToFront() { }

    /// <summary>The program asked for its own end; its host brings it about.</summary>
    public bool IsClosing { get; private set; }

    public void Close() => IsClosing = true;

    /// <summary>The scene as it stands, as a PNG of the screen's size, which other threads draw and pack.</summary>
    public Task<byte[]> Capture() => SceneView.Capture(World.Current);
}
