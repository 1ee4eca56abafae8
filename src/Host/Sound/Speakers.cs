using System.Runtime.InteropServices;
using Silk.NET.Core.Contexts;
using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>Makes the mixer's sources heard through OpenAL. A game without speakers never loads that library.</summary>
public sealed unsafe class Speakers : IDisposable
{
    public const int MemoryRate = 44100;

    // Some more than the mixer allows, for sounds that are still ringing out.
    const int VoiceCount = Mixer.Voices + 16;

    readonly ALContext alc;
    readonly AL al = new(Library());
    readonly Device* device;
    readonly Context* context;
    readonly Voice[] voices = new Voice[VoiceCount];
    readonly Dictionary<SoundClip, Task<short[]>> decoding = [];
    readonly Dictionary<SoundClip, uint> buffers = [];

    Speakers(ALContext alc, Device* device, params ReadOnlySpan<int> format)
    {
        // A burst of shots over a blast adds up to more than a sound card can play.
        const int OutputLimiter = 0x199A;
        int[] settings = [.. format, OutputLimiter, 1, 0];
        this.alc = alc;
        this.device = device;
        fixed (int* first = settings) context = alc.CreateContext(device, first);
        alc.MakeContextCurrent(context);
        al.DistanceModel(DistanceModel.None);
        for (int i = 0; i < voices.Length; i++)
            voices[i] = new Voice(al);
        Mixer.Output = this;
    }

    /// <summary>The system's sound card, or null where there is none: the game then plays in silence.</summary>
    public static Speakers? Open()
    {
        try
        {
            var alc = new ALContext(Library());
            var device = alc.OpenDevice("");
            if (device != null) return new Speakers(alc, device);
            Log.Info("No sound card: playing in silence");
        }
        catch (DllNotFoundException)
        {
            Log.Warning("The OpenAL library is missing: playing in silence");
        }
        return null;
    }

    /// <summary>Speakers that play only into <see cref="Record"/>.</summary>
    public static Speakers OpenInMemory()
    {
        const int Channels = 0x1990, Stereo = 0x1501, SampleType = 0x1991, Float = 0x1406, Frequency = 0x1007;
        var alc = new ALContext(Library());
        var open = (delegate* unmanaged[Cdecl]<byte*, Device*>)alc.GetProcAddress(null, "alcLoopbackOpenDeviceSOFT");
        return new Speakers(alc, open(null), Channels, Stereo, SampleType, Float, Frequency, MemoryRate);
    }

    /// <summary>Fills the samples, left and right in turn, with what speakers in memory play next.</summary>
    public void Record(Span<float> samples)
    {
        var render = (delegate* unmanaged[Cdecl]<Device*, void*, int, void>)alc.GetProcAddress(null, "alcRenderSamplesSOFT");
        fixed (float* first = samples) render(device, first, samples.Length / 2);
    }

    public void Dispose()
    {
        Mixer.Output = null;
        foreach (var voice in voices)
            voice.Dispose();
        foreach (uint buffer in buffers.Values)
            al.DeleteBuffer(buffer);
        alc.MakeContextCurrent(null);
        alc.DestroyContext(context);
        alc.CloseDevice(device);
    }

    /// <summary>Decodes a clip in the background, so that its first use doesn't hold up a step.</summary>
    internal void Prepare(SoundClip clip) => decoding[clip] = Task.Run(clip.Decode);

    internal void Forget(SoundClip clip)
    {
        decoding.Remove(clip);
        if (!buffers.Remove(clip, out uint buffer)) return;
        foreach (var voice in voices.Where(voice => voice.Buffer == buffer))
            voice.Stop();
        al.DeleteBuffer(buffer);
    }

    internal void Start(SoundSource source)
    {
        var voice = VoiceOf(source) ?? Array.Find(voices, voice => voice.IsSilent) ?? VoiceOf(null);
        if (source.Sounding!.OpenStream is { } open) voice?.Start(source, open());
        else voice?.Start(source, BufferOf(source.Sounding));
    }

    internal void Stop(SoundSource source) => VoiceOf(source)?.Stop();

    internal void Update()
    {
        al.SetListenerProperty(ListenerFloat.Gain, Math.Max(0, Mixer.Volume));
        foreach (var voice in voices)
            voice.Follow();
    }

    // The bindings' own search does not know the name that the shipped library has on Windows.
    static LamdaNativeContext Library()
    {
        nint library = NativeLibrary.Load("openal", typeof(Speakers).Assembly, searchPath: null);
        return new(name => NativeLibrary.GetExport(library, name));
    }

    Voice? VoiceOf(SoundSource? source)
    {
        foreach (var voice in voices)
        {
            if (voice.Source == source) return voice;
        }
        return null;
    }

    uint BufferOf(SoundClip clip)
    {
        if (buffers.TryGetValue(clip, out uint buffer)) return buffer;
        short[] samples = decoding.Remove(clip, out var task) ? task.Result : clip.Decode();
        buffer = al.GenBuffer();
        al.BufferData(buffer, clip.Channels == 1 ? BufferFormat.Mono16 : BufferFormat.Stereo16, samples, clip.Rate);
        return buffers[clip] = buffer;
    }
}
