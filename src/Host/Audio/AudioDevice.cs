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

    // For what the reverb adds: with less, the limiter would work at every kill.
    const float Headroom = 0.82f;

    // Peaks seldom coincide, so those of a shot and a hit may add up to more than full scale.
    const float Crowd = 1.5f;

    readonly ALContext alc;
    readonly AL al = new(Library(LoadLibrary()));
    readonly Device* device;
    readonly Context* context;
    readonly int[] settings;
    readonly EffectSlot? room;
    readonly Voice[] voices = new Voice[VoiceCount];
    readonly Dictionary<AudioClip, Task<(NativeBytes Samples, Envelope Envelope)>> decoding = [];
    readonly Dictionary<AudioClip, (uint Id, Envelope Envelope)> buffers = [];
    readonly Dictionary<AudioSource, (AudioClip Clip, float Time)> waiting = [];

    AudioDevice(ALContext alc, Device* device, params ReadOnlySpan<int> format)
    {
        // The limiter keeps a burst of shots over an explosion from clipping.
        const int OutputLimiter = 0x199A;
        settings = [.. format, OutputLimiter, 1, 0];
        this.alc = alc;
        this.device = device;
        fixed (int* first = settings) context = alc.CreateContext(device, first);
        alc.MakeContextCurrent(context);
        al.DistanceModel(DistanceModel.None);
        room = EffectSlot.Open(alc, device);
        for (int i = 0; i < voices.Length; i++)
            voices[i] = new Voice(al, room);
        AudioMixer.Output = this;
    }

    /// <summary>Whether the device still plays. It is lost when it is unplugged, or when the sound server ends.</summary>
    internal bool IsConnected
    {
        get
        {
            const GetContextInteger Connected = (GetContextInteger)0x313;
            int isConnected;
            alc.GetContextProperty(device, Connected, 1, &isConnected);
            return isConnected != 0;
        }
    }

    /// <summary>Opens the system's default device, or returns null if there is none.</summary>
    internal static AudioDevice? Open()
    {
        nint library = LoadLibrary();
        var alc = new ALContext(Library(library));
        var device = alc.OpenDevice("");
        if (device != null)
        {
            DefaultDeviceWatch.Begin(alc);
            return new AudioDevice(alc, device);
        }

        // On Linux the library looks for a sound server only once, when it is first used.
        if (OperatingSystem.IsLinux()) NativeLibrary.Free(library);
        return null;
    }

    /// <summary>Opens a loopback device, which plays only into <see cref="Render"/>.</summary>
    public static AudioDevice OpenLoopback()
    {
        const int Channels = 0x1990, Stereo = 0x1501, SampleType = 0x1991, Float = 0x1406, Frequency = 0x1007;
        var alc = new ALContext(Library(LoadLibrary()));
        var openLoopback = (delegate* unmanaged[Cdecl]<byte*, Device*>)alc.GetProcAddress(null, "alcLoopbackOpenDeviceSOFT");
        return new AudioDevice(alc, openLoopback(null), Channels, Stereo, SampleType, Float, Frequency, LoopbackRate);
    }

    /// <summary>Mixes the next interleaved stereo samples of a loopback device.</summary>
    public void Render(Span<float> samples)
    {
        var render = (delegate* unmanaged[Cdecl]<Device*, void*, int, void>)alc.GetProcAddress(null, "alcRenderSamplesSOFT");
        fixed (float* first = samples) render(device, first, samples.Length / 2);
    }

    /// <summary>Moves to the system's default device. Sounds that stopped because the old one was lost stay silent.</summary>
    internal bool Reopen()
    {
        var reopen = (delegate* unmanaged[Cdecl]<Device*, byte*, int*, byte>)alc.GetProcAddress(null, "alcReopenDeviceSOFT");
        fixed (int* first = settings) return reopen(device, null, first) != 0;
    }

    public void Dispose()
    {
        AudioMixer.Output = null;
        foreach (var voice in voices)
            voice.Dispose();
        foreach (var (buffer, _) in buffers.Values)
            al.DeleteBuffer(buffer);
        alc.MakeContextCurrent(null);
        alc.DestroyContext(context);
        alc.CloseDevice(device);
    }

    internal void Release(AudioClip clip)
    {
        decoding.Remove(clip);
        foreach (var (source, start) in waiting)
            if (start.Clip == clip) waiting.Remove(source);
        if (!buffers.Remove(clip, out var buffer)) return;
        foreach (var voice in voices.Where(voice => voice.Buffer == buffer.Id))
            voice.Stop();
        al.DeleteBuffer(buffer.Id);
    }

    /// <summary>Frees the samples that nobody hears now, which would keep the clips of earlier levels in memory.</summary>
    internal void ReleaseSilent()
    {
        var silent = buffers.Where(clip => !Array.Exists(voices, voice => voice.Buffer == clip.Value.Id && !voice.IsFree)).ToList();
        foreach (var (clip, _) in silent)
            Release(clip);
    }

    /// <summary>A clip that has yet to be decoded starts a frame or two late, rather than stall the step.</summary>
    internal void Start(AudioSource source)
    {
        var clip = source.PlayingClip!;
        if (clip.OpenStream is { } openStream)
        {
            if (openStream() is { } decoder) FreeVoice(source)?.Start(source, decoder);
        }
        else if (buffers.TryGetValue(clip, out var buffer))
        {
            FreeVoice(source)?.Start(source, buffer.Id, buffer.Envelope, source.Time);
        }
        else
        {
            waiting[source] = (clip, source.Time);
            if (!decoding.ContainsKey(clip)) decoding[clip] = Task.Run(() => Decode(clip));
        }
    }

    internal void Stop(AudioSource source) => VoiceOf(source)?.Stop();

    internal void Update()
    {
        room?.Enter(AudioListener.Room);
        StartDecoded();
        float peaks = 0;
        foreach (var voice in voices)
        {
            voice.Update();
            peaks += voice.Peak;
        }

        // When much sounds at once, all of it makes room, before the limiter would have to flatten it.
        float gain = Headroom * Math.Max(0, AudioMixer.Volume);
        al.SetListenerProperty(ListenerFloat.Gain, gain * MathF.Sqrt(Math.Min(1, Crowd / (gain * peaks))));
    }

    internal void WaitForDecoders() => Task.WaitAll(decoding.Values);

    // The bindings don't know the name of the shipped library on Windows.
    static nint LoadLibrary() => NativeLibrary.Load("openal", typeof(AudioDevice).Assembly, searchPath: null);

    static LamdaNativeContext Library(nint library) => new(name => NativeLibrary.GetExport(library, name));

    // Outside the managed heap, where so many large short-lived arrays would stay for minutes.
    static (NativeBytes, Envelope) Decode(AudioClip clip)
    {
        var memory = new NativeBytes(clip.SampleCount * sizeof(short));
        memory.Span.Clear();
        var samples = MemoryMarshal.Cast<byte, short>(memory.Span);
        clip.Decode(samples);
        return (memory, new Envelope(clip, samples));
    }

    Voice? VoiceOf(AudioSource? source)
    {
        foreach (var voice in voices)
        {
            if (voice.Source == source) return voice;
        }
        return null;
    }

    Voice? FreeVoice(AudioSource source) => VoiceOf(source) ?? Array.Find(voices, voice => voice.IsFree) ?? VoiceOf(null);

    void StartDecoded()
    {
        if (decoding.Count == 0) return;
        foreach (var (clip, task) in decoding)
        {
            if (!task.IsCompleted) continue;
            decoding.Remove(clip);
            uint buffer = al.GenBuffer();
            var (samples, envelope) = task.Result;
            buffers[clip] = (buffer, envelope);
            var format = clip.Channels == 1 ? BufferFormat.Mono16 : BufferFormat.Stereo16;
            using (samples)
                fixed (byte* first = samples.Span) al.BufferData(buffer, format, first, samples.Span.Length, clip.Rate);
            foreach (var (source, start) in waiting)
            {
                if (start.Clip != clip) continue;
                waiting.Remove(source);
                if (source.PlayingClip == clip) FreeVoice(source)?.Start(source, buffer, envelope, start.Time);
            }
        }
    }
}
