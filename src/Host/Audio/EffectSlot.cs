/*
 * Routes each voice along two paths: straight to the output through a low-pass filter, and into
 * one reverb that all voices share. Opening it looks up the effect functions by name and creates
 * the objects in the current context, so the context must be made current first. From then on
 * Enter sets the reverb for the listener's room, while Connect sets both paths of a single voice.
 */
using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>Sends voices to the reverb of the listener's room, and muffles what they sound like directly.</summary>
sealed unsafe class EffectSlot
{
    /// <summary>
    /// Numbers repeat because each kind of object has its own parameters: 1 is the effect of a
    /// slot, but the gain of a low-pass filter.
    /// </summary>
    const int EffectType = 0x8001, EaxReverb = 0x8000, SlotEffect = 1;
    const int FilterType = 0x8001, LowPass = 1, LowPassGain = 1, LowPassHighGain = 2;
    const int DirectFilter = 0x20005, AuxiliarySend = 0x20006;

    readonly delegate* unmanaged[Cdecl]<uint, int, int, void> slotValue, sourceValue;
    readonly delegate* unmanaged[Cdecl]<uint, int, float, void> effectValue, filterValue;
    readonly delegate* unmanaged[Cdecl]<uint, int, int, int, int, void> sourceSend;
    readonly uint slot, effect, filter;
    /// <summary>
    /// Starts as null, which matches a new slot without an effect.
    /// </summary>
    Reverb? room;

    EffectSlot(ALContext alc)
    {
        nint Function(string name) => (nint)alc.GetProcAddress(null, name);

        // The kind completes the function's name: "Filters" calls alGenFilters.
        uint New(string kind)
        {
            uint id;
            ((delegate* unmanaged[Cdecl]<int, uint*, void>)Function("alGen" + kind))(1, &id);
            return id;
        }

        slotValue = (delegate* unmanaged[Cdecl]<uint, int, int, void>)Function("alAuxiliaryEffectSloti");
        sourceValue = (delegate* unmanaged[Cdecl]<uint, int, int, void>)Function("alSourcei");
        sourceSend = (delegate* unmanaged[Cdecl]<uint, int, int, int, int, void>)Function("alSource3i");
        effectValue = (delegate* unmanaged[Cdecl]<uint, int, float, void>)Function("alEffectf");
        filterValue = (delegate* unmanaged[Cdecl]<uint, int, float, void>)Function("alFilterf");
        (slot, effect, filter) = (New("AuxiliaryEffectSlots"), New("Effects"), New("Filters"));
        ((delegate* unmanaged[Cdecl]<uint, int, int, void>)Function("alEffecti"))(effect, EffectType, EaxReverb);
        ((delegate* unmanaged[Cdecl]<uint, int, int, void>)Function("alFilteri"))(filter, FilterType, LowPass);
    }

    /// <summary>Null on a system whose OpenAL has no effects.</summary>
    public static EffectSlot? Open(ALContext alc, Device* device) =>
        alc.IsExtensionPresent(device, "ALC_EXT_EFX") ? new(alc) : null;

    public void Enter(Reverb? room)
    {
        if (room == this.room) return;
        this.room = room;
        if (room != null) Load(room);
        // A slot copies the effect's values when it is attached, so this must follow Load, even
        // when the effect stays the same.
        slotValue(slot, SlotEffect, room == null ? 0 : (int)effect);
    }

    /// <param name="direct">The share of the voice that is heard without the room.</param>
    /// <param name="highs">How much of its highs is left of that.</param>
    public void Connect(uint voice, float direct, float highs, bool isInRoom)
    {
        filterValue(filter, LowPassGain, direct);
        filterValue(filter, LowPassHighGain, highs);
        // The source copies the filter's values here, so one filter can serve all voices in turn.
        sourceValue(voice, DirectFilter, (int)filter);
        // Slot 0 disconnects the send. The last two zeros are the send's index and no filter, so
        // the room hears the voice unmuffled.
        sourceSend(voice, AuxiliarySend, isInRoom ? (int)slot : 0, 0, 0);
    }

    // By the numbers of OpenAL's parameters.
    void Load(Reverb room)
    {
        // Delay sets two parameters; those not listed keep their defaults.
        ReadOnlySpan<(int Parameter, float Value)> values =
        [
            (2, room.Diffusion), (3, room.Gain), (4, room.HighGain), (6, room.Decay), (7, room.HighDecay),
            (10, room.Delay), (13, room.Delay), (15, room.EchoTime), (16, room.Echo),
        ];
        foreach (var (parameter, value) in values)
            effectValue(effect, parameter, value);
    }
}
