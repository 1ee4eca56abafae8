namespace Linxi.Benchmark;

sealed class AudioSuite : ISuite
{
    public IEnumerable<Measurement> Measure()
    {
        using var run = new HeadlessRun(new EngineOptions());
        using var audio = AudioDevice.OpenLoopback();
        new SceneObject("ears").Add<AudioListener>();
        var clip = new AudioClip("hum", 1, AudioDevice.LoopbackRate, AudioDevice.LoopbackRate,
            samples => samples.Fill(1000));
        for (int i = 0; i < AudioMixer.MaxVoices; i++)
            new SceneObject("source") { Position = new(i, 0, 10) }.Add(new AudioSource { Clip = clip, Loop = true, Blend = 1 }).Play();
        run.Step();
        audio.WaitForDecoders();
        run.Step();

        var samples = new float[2 * AudioDevice.LoopbackRate / Time.StepsPerSecond];
        yield return Measurement.Of($"the mix of a step, {AudioMixer.MaxVoices} voices", () => audio.Render(samples), budget: 1);
        new SceneObject("hall").Add<Reverb>();
        run.Step();
        yield return Measurement.Of("the same in a room that answers", () => audio.Render(samples), budget: 1);
    }
}
