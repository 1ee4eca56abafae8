using Linxi.Desktop;

namespace Linxi.Game.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void Options_are_read_in_any_order()
    {
        var options = CommandLine.Read(
            "--after 2.5 --size 1680x720 --seed -3 --language zh --show Props/Crate@1,0,-2,90 --picture a.png --scene _studio"
                .Split(' '));

        Assert.Equal(((1680, 720), -3, "zh"), (options.Size, options.Seed, options.Language));
        Assert.Equal(("a.png", 2.5f, "_studio"), (options.Screenshot, options.ScreenshotDelay, options.Start.Scene));
        Assert.Equal(new("Props/Crate", new(1, 0, -2), 90), Assert.Single(options.Start.Objects));
    }

    [Theory]
    [InlineData("--sise 1x1", "--sise")]
    [InlineData("play", "play")]
    [InlineData("--size", "WIDTHxHEIGHT")]
    [InlineData("--save --seed 1", "FOLDER")]
    [InlineData("--size 1280", "1280x720")]
    [InlineData("--size 0x720", "1280x720")]
    [InlineData("--seed 1.5", "whole number")]
    [InlineData("--scale NaN", "number")]
    [InlineData("--after 1", "--picture")]
    [InlineData("--weapons M21", "--mission")]
    [InlineData("--from 1,2", "three numbers")]
    [InlineData("--mission Town_00_03 --screen shop", "Only one")]
    [InlineData("--mission Town_00_03 --show Props/Crate", "Only one")]
    [InlineData("--mission Town_00_03 --from 1,2,3", "--scene")]
    [InlineData("--to 1,2,3", "--scene")]
    [InlineData("--screens . --picture a.png", "--picture")]
    [InlineData("--screen main@rich --save folder", "--save")]
    [InlineData("--mission Town_00_03 --weapons M21,AK47,M629", "one or two")]
    public void Anything_else_is_refused_in_one_sentence_that_helps(string line, string hint)
    {
        string sentence = Assert.Throws<WrongOption>(() => CommandLine.Read(line.Split(' '))).Message;
        Assert.Contains(hint, sentence);
        Assert.DoesNotContain('\n', sentence);
    }

    [Fact]
    public void A_level_opens_from_its_bundle_with_a_camera_to_walk_around_in_and_an_unknown_one_is_named()
    {
        using var run = new GameRun();
        Assert.Contains("Nowhere", Assert.Throws<StartFailure>(new ScenePreview { Scene = "Nowhere" }.Open).Message);

        new ScenePreview { Scene = "city01night" }.Open();
        run.Step(2);
        Input.Post(InputEvent.Down(Key.W));
        run.Play(1);
        Assert.Equal(10, Assert.Single(Scene.All<FreeCamera>()).Owner.Position.X, 0.2f);
    }
}
