using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>Notices when another device becomes the system's default, as when headphones are plugged in.</summary>
static unsafe class DefaultDeviceWatch
{
    const int PlaybackDevice = 0x19D4, DefaultChanged = 0x19D6;

    static volatile bool hasChanged;

    public static void Begin(ALContext alc)
    {
        if (!alc.IsExtensionPresent(null, "ALC_SOFT_system_events")) return;
        var setCallback = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, Device*, int, byte*, void*, void>, void*, void>)
            alc.GetProcAddress(null, "alcEventCallbackSOFT");
        var enable = (delegate* unmanaged[Cdecl]<int, int*, byte, byte>)alc.GetProcAddress(null, "alcEventControlSOFT");
        int kind = DefaultChanged;
        setCallback(&Notice, null);
        enable(1, &kind, 1);
    }

    /// <summary>Whether the default device has changed since the last call.</summary>
    public static bool TakeChange()
    {
        bool result = hasChanged;
        if (result) hasChanged = false;
        return result;
    }

    // Called on a thread of the audio library, in which no device may be opened.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Notice(int kind, int deviceKind, Device* device, int length, byte* message, void* context) =>
        hasChanged |= deviceKind == PlaybackDevice;
}
