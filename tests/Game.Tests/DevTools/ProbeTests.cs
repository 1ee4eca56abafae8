/*
 * Runs the developers' trials inside a GameRun and judges them by what they leave behind: lines in
 * the log, the strength of a lamp, the arrays read from a table. Every test starts a run of its
 * own and disposes it, so the log and the tables begin afresh.
 */
namespace Linxi.Game.Tests;

public sealed class ProbeTests
{
    [Fact]
    public void The_trials_reach_the_game_server_and_its_answers_the_log()
    {
        using var run = new GameRun();
        Profile.LoadAll();
        TestMethods.TestEncoding();
        TestMethods.TestGB2312();
        TestMethods.TestPost();
        TestMethods.TestRequest();
        // The answers come in while the game runs on, so the log may only be read once both lines
        // are there.
        run.Until(() => Log.Recent.Count(line => line.Text.StartsWith("The server answers: ")) == 2);
        string log = string.Join('\n', Log.Recent.Select(line => line.Text));
        Assert.Contains("E69E97E6BAAAE5AE88E5A49CE4BABA", log);
        Assert.Contains("by way of GB 2312: 林溪守夜人", log);
        Assert.Contains("The server answers: 林溪守夜人", log);
    }

    [Fact]
    public void The_lights_dim_by_a_tenth_each_time()
    {
        using var run = new GameRun();
        run.LoadScene("_probes");
        run.Play(0.5f);
        var lamps = Scene.All<ResetLightStrength>().Single();
        var light = lamps.Owner.GetBelow<Light>()!;
        float before = light.Intensity;
        for (int i = 0; i < 3; i++)
            lamps.Reset();
        // The steps multiply: 0.9 × 0.9 × 0.9 = 0.729 of the first strength, not 1 − 0.3 = 0.7.
        Assert.Equal(0.729f * before, light.Intensity, 0.001f);
    }

    [Fact]
    public void The_tables_are_read_once_until_they_are_reset()
    {
        const string Table = "GameData/NPCData/TypeItems.txt";
        using (new GameRun((Table, "")))
        {
            Assert.Empty(DisplayString.npcTypeStrings);
            Assert.Empty(DisplayString.npcTypeIndexs);
        }
        using var run = new GameRun((Table, "7|ranger\nshort\n9|porter"));
        // The row without a separator is left out of both arrays, so that a type and its name keep
        // the same index.
        Assert.Equal(["ranger", "porter"], DisplayString.npcTypeStrings);
        Assert.Equal([7, 9], DisplayString.npcTypeIndexs);
        Assert.Same(DisplayString.npcTypeStrings, DisplayString.npcTypeStrings);
        DisplayString.Reset();
        Assert.Equal(2, DisplayString.npcTypeIndexs.Length);
    }
}
