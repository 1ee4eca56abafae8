namespace Linxi.Game.Tests;

/// <summary>Opens every developers' scene, and presses its buttons. A new scene is found by itself.</summary>
public class DevSceneTests
{
    const float Seconds = 15;

    /// <summary>The beginnings of the lines that scenes log as errors on purpose.</summary>
    static readonly string[] ExpectedErrors = ["Can't delete because not contained--->"];

    public static TheoryData<string> Names
    {
        get
        {
            using var run = new GameRun();
            return [.. DevScenes.Names];
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_scene_stands_two_clicks_on_each_button_and_a_while_alone(string name)
    {
        using var run = new GameRun { ExpectsErrors = true };
        Profile.LoadAll();
        run.LoadScene(name);
        run.Play(1);

        // A click may remove other buttons or lead to another scene.
        foreach (var button in Scene.All<Button>())
        {
            for (int i = 0; i < 2 && button is { IsDestroyed: false, IsRunning: true }; i++)
            {
                run.Click(button.Owner);
                run.Step(5);
            }
        }
        run.Play(Seconds);
        Assert.DoesNotContain(run.TakeErrors(), error => !ExpectedErrors.Any(error.Contains));
    }
}
