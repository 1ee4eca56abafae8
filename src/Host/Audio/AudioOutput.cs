namespace Linxi.Host;

/// <summary>
/// Plays the game through the system's default audio device, also when that changes, is lost and comes back, or is plugged in
/// later. Without one the game runs silently.
/// </summary>
public sealed class AudioOutput : IDisposable
{
    const int StepsBetweenChecks = 2 * Time.StepsPerSecond, StepsAfterFailure = 3 * Time.StepsPerSecond;

    AudioDevice? device;

    /// <summary>Opens the device, which takes longer than a step may. The result tells whether that worked.</summary>
    Task<bool>? opening;
    long nextCheck;
    bool isSilent;

    public AudioOutput()
    {
        try
        {
            if (!Open()) BeSilent("No audio device: playing in silence");
        }
        catch (DllNotFoundException)
        {
            Log.Warning("The OpenAL library is missing: playing in silence");
            nextCheck = long.MaxValue;
        }
    }

    /// <summary>Call it before each step.</summary>
    public void Step()
    {
        if (opening is { IsCompleted: true })
        {
            if (opening.IsCompletedSuccessfully && opening.Result) RestartSounds();
            else nextCheck = Time.Steps + StepsAfterFailure;
            opening = null;
        }
        if (opening != null || Time.Steps < nextCheck) return;
        nextCheck = Time.Steps + StepsBetweenChecks;

        bool isLost = device is not { IsConnected: true };
        if (isLost) BeSilent("The audio device is gone: playing in silence");
        if (DefaultDeviceWatch.TakeChange() || isLost) opening = Task.Run(Open);
    }

    public void Dispose()
    {
        opening?.Wait();
        device?.Dispose();
    }

    bool Open()
    {
        if (device != null) return device.Reopen();
        device = AudioDevice.Open();
        return device != null;
    }

    void BeSilent(string reason)
    {
        if (!isSilent) Log.Info(reason);
        isSilent = true;
    }

    void RestartSounds()
    {
        if (isSilent) Log.Info("Playing through an audio device again");
        isSilent = false;
        foreach (var source in AudioMixer.Playing)
            AudioMixer.Restart(source);
    }
}
