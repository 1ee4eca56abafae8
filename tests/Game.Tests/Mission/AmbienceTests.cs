using static Linxi.Game.Tests.Script;

namespace Linxi.Game.Tests;

public sealed class AmbienceTests
{
    [Fact]
    public void The_pitch_of_the_rain_follows_the_time_scale_and_the_sound_setting_mutes_it()
    {
        using var run = new MissionRun(Item("Rain") + LongWait);
        var rain = Assert.Single(Scene.All<RainManager>()).rainAudio;
        Assert.Equal(1, rain.Pitch);
        run.Tap(Key.Escape);
        run.Play(1);
        Assert.Equal(1, rain.Pitch);
        run.Tap(Key.Escape);
        Time.Hold(0.2f);
        Assert.Equal(1.6, run.Until(() => rain.Pitch <= 0.2f), 0.05);

        Assert.True(rain.IsPlaying);
        Profile.soundEnable = false;
        run.Step();
        Assert.False(rain.IsPlaying);
    }

    [Theory]
    [InlineData(20, true, true)]
    [InlineData(60, true, false)]
    [InlineData(20, false, false)]
    public void A_broken_light_crackles_only_within_earshot_and_with_sound_on(float distance, bool hasSound, bool crackles)
    {
        using var run = new MissionRun();
        Profile.soundEnable = hasSound;
        var light = new SceneObject("light") { Position = new(distance, 0, 0) };
        light.Add(new GameParticleEmitByTime { soundEnable = true, intervals = [0.5f, 2] });
        run.Play(0.6f);
        var here = Scene.All<AudioSource>().Where(source => source.Owner.Position == light.Position);
        Assert.Equal(crackles, here.Any(source => source.IsPlaying));
    }

    [Fact]
    public void His_heart_beats_while_his_health_is_low()
    {
        using var run = new MissionRun();
        Assert.Equal((false, true, false), (BeatsAt(41), BeatsAt(40), BeatsAt(41)));

        bool BeatsAt(float health)
        {
            run.Hero.hp = health;
            run.Step(2);
            return Scene.All<AudioSource>().Any(source => source.IsPlaying && source.Clip?.Name.Contains("heartbeat") == true);
        }
    }

    [Fact]
    public void Lightning_lights_up_the_screen_fades_and_is_followed_by_thunder()
    {
        using var run = new MissionRun(Item("Rain") + LongWait);
        var flash = GameMenu.INSTANCE!.lightningFlash;
        run.Until(() => flash.Owner.Active, within: 30);
        run.Until(() => flash.sprite.Alpha >= 0.5f, within: 0.2f);
        run.Until(() => !flash.Owner.Active, within: 2);
        run.Until(() => Scene.All<AudioSource>()
            .Any(source => source.IsPlaying && source.Clip?.Name.Contains("thunder") == true), within: 3);
    }
}
