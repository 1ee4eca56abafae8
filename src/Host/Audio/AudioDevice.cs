using System.Runtime.InteropServices;
using Silk.NET.Core.Contexts;
using Silk.NET.OpenAL;

namespace Linxi.Host;

/// <summary>The audio output device, which plays the mixer's sources through OpenAL.</summary>
public sealed unsafe class AudioDevice : IDisposable
{
    public const int LoopbackRate = 44100;

    // A few more than the mixer allows, for sounds that are still playing to their end.
    const int VoiceCount = AudioMixer.MaxVoices + 16;

    readonly ALContext alc;
    readonly AL al = new(Library());
    readonly Device* device;
    readonly Context* context;
    readonly Voice[] voices = new Voice[VoiceCount];
    readonly Dictionary<AudioClip, Task<short[]>> decoding = [];
    readonly Dictionary<AudioClip, uint> buffers = [];

    AudioDevice(ALContext alc, Device* device, params ReadOnlySpan<int> format)
    {
        // The limiter keeps a burst of shots over an explosion from clipping.
        const int OutputLimiter = 0x199A;
        int[] settings = [.. format, OutputLimiter, 1, 0];
        this.alc = alc;
        this.device = device;
        fixed (int* first = settings) context = alc.CreateContext(device, first);
        alc.MakeContextCurrent(context);
        al.DistanceModel(DistanceModel.None);
        for (int i = 0; i < voices.Length; i++)
            voices[i] = new Voice(al);
        AudioMixer.Output = this;
    }

    /// <summary>The system's default device, or null if there is none: the game then runs silently.</summary>
    public static AudioDevice? Open()
    {
        try
        {
            var alc = new ALContext(Library());
            var device = alc.OpenDevice("");
            if (device != null) return new AudioDevice(alc, device);
            Log.Info("No audio device: playing in silence");
        }
        catch (DllNotFoundException)
        {
            Log.Warning("The OpenAL library is missing: playing in silence");
        }
        return null;
    }

    /// <summary>Opens a loopback device, which plays only into <see cref="Render"/>.</summary>
    public static AudioDevice OpenLoopback()
    {
        const int Channels = 0x1990, Stereo = 0x1501, SampleType = 0x1991, Float = 0x1406, Frequency = 0x1007;
        var alc = new ALContext(Library());
        var openLoopback = (delegate* unmanaged[Cdecl]<byte*, Device*>)alc.GetProcAddress(null, "alcLoopbackOpenDeviceSOFT");
        return new AudioDevice(alc, openLoopback(null), Channels, Stereo, SampleType, Float, Frequency, LoopbackRate);
    }

    /// <summary>Mixes the next interleaved stereo samples of a loopback device.</summary>
    public void Render(Span<float> samples)
    {
        var render = (delegate* unmanaged[Cdecl]<Device*, void*, int, void>)alc.GetProcAddress(null, "alcRenderSamplesSOFT");
        fixed (float* first = samples) render(device, first, samples.Length / 2);
    }

    public void Dispose()
    {
        AudioMixer.Output = null;
        foreach (var voice in voices)
            voice.Dispose();
        foreach (uint buffer in buffers.Values)
            al.DeleteBuffer(buffer);
        alc.MakeContextCurrent(null);
        alc.DestroyContext(context);
        alc.CloseDevice(device);
    }

    /// <summary>Decodes a clip in the background, so that its first use doesn't stall a step.</summary>
    internal void DecodeAsync(AudioClip clip) => decoding[clip] = Task.Run(clip.Decode);

    internal void Release(AudioClip clip)
    {
        decoding.Remove(clip);
        if (!buffers.Remove(clip, out uint buffer)) return;
        foreach (var voice in voices.Where(voice => voice.Buffer == buffer))
            voice.Stop();
        al.DeleteBuffer(buffer);
    }

    internal void Start(AudioSource source)
    {
        var voice = VoiceOf(source) ?? Array.Find(voices, voice => voice.IsFree) ?? VoiceOf(null);
        if (source.PlayingClip!.OpenStream is { } openLoopback) voice?.Start(source, openLoopback());
        else voice?.Start(source, BufferOf(source.PlayingClip));
    }

    internal void Stop(AudioSource source) => VoiceOf(source)?.Stop();

    internal void Update()
    {
        al.SetListenerProperty(ListenerFloat.Gain, Math.Max(0, AudioMixer.Volume));
        foreach (var voice in voices)
            voice.Update();
    }

    // The bindings don't know the name of the shipped library on Windows.
    static LamdaNativeContext Library()
    {
        nint library = NativeLibrary.Load("openal", typeof(AudioDevice).Assembly, searchPath: null);
        return new(name => NativeLibrary.GetExport(library, name));
    }

    Voice? VoiceOf(AudioSource? source)
    {
        foreach (var voice in voices)
        {
            if (voice.Source == source) return voice;
        }
        return null;
    }

    uint BufferOf(AudioClip clip)
    {
        if (buffers.TryGetValue(clip, out uint buffer)) return buffer;
        short[] samples = decoding.Remove(clip, out var task) ? task.Result : clip.Decode();
        buffer = al.GenBuffer();
        al.BufferData(buffer, clip.Channels == 1 ? BufferFormat.Mono16 : BufferFormat.Stereo16, samples, clip.Rate);
        return buffers[clip] = buffer;
    }
}
