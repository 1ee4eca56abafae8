using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using NVorbis;

namespace Linxi.Game.Tests;

/// <summary>A missing sound is only logged, and nobody listens to a test run, so the files themselves are checked.</summary>
public sealed class SoundFileTests
{
    [Fact]
    public void Every_sound_template_or_picture_that_the_code_names_exists()
    {
        using var run = new GameRun();
        string[] stems = ["Hero/hurt", "Zombie/born", "UI/GameContinuousKill", "UI/gamemenu_", "UI/Shop/package_", "Effect/AdditionEffect"];
        var path = new Regex(@"^(Ambient|Bg|Effect|Gun|Hero|UI|Zombie)/[\w/]*\w$");
        var names = TextsInTheCode().Where(text => path.IsMatch(text)).Except(stems).ToList();

        Assert.Contains("Gun/block", names);
        Assert.All(names, name => Assert.True(Exists(name), name));

        static bool Exists(string name) =>
            ClipManager.GetClip(name) != null || Assets.Get<Template>(name) != null || Assets.Get<Texture>(name) != null;
    }

    [Fact]
    public void Every_sound_can_be_decoded_and_is_as_long_as_it_says()
    {
        using var run = new GameRun();
        foreach (var file in Assets.Files.Where(file => file.Extension == ".ogg").ToList())
        {
            var clip = file.As<AudioClip>()!;
            using var decoder = new VorbisReader(file.Location);
            Assert.Equal((decoder.TotalSamples * decoder.Channels, decoder.SampleRate), (clip.SampleCount, clip.Rate));
        }
    }

    [Fact]
    public void Every_type_of_zombie_has_several_takes_of_every_cry()
    {
        using var run = new GameRun();
        var voices = Assets.Files.Where(file => file.Folder == "Models/Zombie").Select(file => ZombieAbs.TypeSuffix(file.Name));

        foreach (string voice in voices.Distinct().ToList())
            foreach (string cry in new[] { "wander", "born", "attack", "attacked", "die" })
                Assert.NotSame(ClipManager.PickClip($"Zombie/{cry}{voice}"), ClipManager.PickClip($"Zombie/{cry}{voice}"));
    }

    [Fact]
    public void Every_sound_source_has_something_that_starts_it()
    {
        using var run = new GameRun();
        foreach (var file in Assets.Files.Where(ContentTests.IsTemplate).ToList())
        {
            var root = file.As<Template>()!.Root;
            var startedByCode = root.GetAllBelow<Component>().SelectMany(
                component => component.GetType().GetFields(), (component, field) => field.GetValue(component)).ToHashSet();
            var mute = root.GetAllBelow<AudioSource>().Where(source =>
                !source.PlayWhenEnabled && source.Owner.Get<AmbientSound>() == null && !startedByCode.Contains(source));
            Assert.True(!mute.Any(), $"{file}: {mute.FirstOrDefault()?.Owner.Path}");
        }
    }

    [Fact]
    public void Every_weapon_can_be_heard_firing_and_reloading()
    {
        using var run = new GameRun();
        Assert.All(ProfileGunConfigs.allArray, weapon => Assert.All(["Shoot", "Reload"],
            sound => Assert.NotNull(Assets.Get<AudioClip>(ProfileGunConfigs.AssetPath(weapon, sound)))));
    }

    [Theory]
    [InlineData("M629"), InlineData("AK47"), InlineData("Xmas1300"), InlineData("M21")]
    public void A_weapon_brings_its_shot_and_its_reload(string weapon)
    {
        using var run = new MissionRun(weapons: weapon);

        Assert.NotNull(ClipManager.GetClip($"Gun/{weapon}_Shoot"));
        Assert.NotNull(ClipManager.GetClip($"Gun/{weapon}_Reload"));
    }

    [Theory]
    [InlineData("Ambient/alarm"), InlineData("Ambient/fire"), InlineData("Ambient/rain"), InlineData("Ambient/wind")]
    [InlineData("Bg/menu"), InlineData("Bg/town"), InlineData("Bg/sewer"), InlineData("Bg/giant")]
    [InlineData("Hero/footstep"), InlineData("Hero/heartbeat_lowhp")]
    public void A_loop_comes_round_without_a_click(string name)
    {
        const int Nearby = 200, Inaudible = 50;
        using var run = new GameRun();
        var clip = ClipManager.GetClip(name)!;
        var samples = new short[clip.SampleCount];
        clip.Decode(samples);
        int[] left = [.. samples.Where((_, i) => i % clip.Channels == 0)];

        static int LargestStep(int[] samples) => samples.Zip(samples.Skip(1), (a, b) => Math.Abs(a - b)).Max();
        int usual = Math.Max(LargestStep(left[..Nearby]), LargestStep(left[^Nearby..]));
        Assert.InRange(Math.Abs(left[0] - left[^1]), 0, usual + Inaudible);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void A_long_loop_is_streamed_round_its_end_and_goes_on_after_a_stall_and_a_pause(int secondsOfStall)
    {
        using var run = new GameRun();
        using var audio = AudioDevice.OpenLoopback();
        var clip = ClipManager.GetClip("Ambient/wind")!;
        var source = new SceneObject("wind").Add(new AudioSource { Clip = clip, Loop = true });
        source.Play();
        var samples = new float[2 * AudioDevice.LoopbackRate / Time.StepsPerSecond];
        void AssertHeard(float seconds)
        {
            for (int step = 0; step < seconds * Time.StepsPerSecond; step++)
            {
                run.Step();
                audio.Render(samples);
                Assert.Contains(samples, sample => Math.Abs(sample) > 1e-4f);
            }
        }

        Assert.NotNull(clip.OpenStream);
        AssertHeard(clip.Length + 1);
        audio.Render(new float[2 * AudioDevice.LoopbackRate * secondsOfStall]);
        AssertHeard(1);

        source.Pause();
        audio.Render(new float[AudioDevice.LoopbackRate]);
        source.Time = clip.Length - 2;
        source.Play();
        bool IsHeard()
        {
            Thread.Sleep(10);
            audio.Render(samples);
            return samples.Any(sample => MathF.Abs(sample) > 1e-4f);
        }
        run.Until(IsHeard);
        AssertHeard(3);
    }

    static IEnumerable<string> TextsInTheCode()
    {
        using var file = new PEReader(File.OpenRead(typeof(AudioManager).Assembly.Location));
        var metadata = file.GetMetadataReader();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = metadata.GetNextHandle(text))
            yield return metadata.GetUserString(text);
    }
}
