using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Calyra.Engine;

/// <summary>A text and a picture on the clipboard. The system asks for one of them when another program pastes it.</summary>
internal sealed unsafe class ClipboardOffer
{
    private const string PictureForm = "image/png";

    // The same text under each name by which programs ask for one.
    private static readonly string[] Forms = ["text/plain;charset=utf-8", "text/plain", "UTF8_STRING", "STRING", "TEXT", PictureForm];

    private readonly byte[] text;
    private readonly byte[] picture;

    private ClipboardOffer(string text, byte[] picture)
    {
        // The system reads them where they lie.
        this.text = Pin(Encoding.UTF8.GetBytes(text));
        this.picture = Pin(picture);
    }

    private static byte[] Pin(byte[] bytes)
    {
        var pinned = GC.AllocateUninitializedArray<byte>(bytes.Length, pinned: true);
        bytes.CopyTo(pinned, 0);
        return pinned;
    }

    /// <returns>False when the system refuses.</returns>
    public static bool Make(string text, byte[] picture)
    {
        var offer = GCHandle.Alloc(new ClipboardOffer(text, picture));
        var names = stackalloc byte*[Forms.Length];
        for (var form = 0; form < Forms.Length; form++) names[form] = (byte*)Marshal.StringToCoTaskMemUTF8(Forms[form]);
        bool isMade = SDL_SetClipboardData(&Give, &Forget, GCHandle.ToIntPtr(offer), names, (nuint)Forms.Length);
        for (var form = 0; form < Forms.Length; form++) Marshal.FreeCoTaskMem((nint)names[form]);
        if (!isMade) Log.Warning($"The clipboard takes nothing: {SDL_GetError()}");
        return isMade;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Give(nint offer, byte* form, nuint* size)
    {
        *size = 0;
        if (form is null || GCHandle.FromIntPtr(offer).Target is not ClipboardOffer offered) return 0;
        var bytes = Marshal.PtrToStringUTF8((nint)form) == PictureForm ? offered.picture : offered.text;
        *size = (nuint)bytes.Length;
        return (nint)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(bytes));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Forget(nint offer) => GCHandle.FromIntPtr(offer).Free();
}
