using Linxi.Desktop;

namespace Linxi.Game.Tests;

/// <summary>The real program, started as a player's shell would start it.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    static ProgramRun Start(params string[] arguments) => ProgramRun.Of(typeof(CommandLine).Assembly, arguments);

    static void AssertRefused(ProgramRun run, int exitCode, string reason)
    {
        Assert.Equal(exitCode, run.ExitCode);

        // What players can meet is said in Chinese as well.
        string[] sentences = run.Errors.Trim().Split('\n');
        Assert.Contains(reason, sentences[0]);
        Assert.InRange(sentences.Length, 1, 2);
    }

    [Fact]
    public void Help_ends_well_and_an_unknown_option_with_one_sentence()
    {
        Assert.Equal(new ProgramRun(0, CommandLine.Help, ""), Start("--help"));
        AssertRefused(Start("--sise"), exitCode: 2, "--sise");
    }

    [Fact]
    public void A_language_without_words_is_refused_and_those_that_have_some_are_named() =>
        AssertRefused(Start("--language", "tlh", "--save", folder.Path), exitCode: 1, "en, zh");

    [Fact]
    public void A_save_that_is_in_use_or_no_folder_is_refused_with_one_sentence()
    {
        using var other = new SaveFile(folder.Path);
        AssertRefused(Start("--save", folder.Path), exitCode: 1, "already running");
        folder.Write("file", "");
        AssertRefused(Start("--save", folder["file"]), exitCode: 1, "cannot be opened");
    }

    [RenderFact]
    public void A_mission_that_is_started_by_its_name_asks_the_server_and_is_recorded()
    {
        string[] options =
            ["--mission", "Town_00_03", "--save", folder.Path, "--picture", folder["mission.png"], "--size", "64x64"];
        Assert.Equal(0, Start(options).ExitCode);
        Assert.Contains("START_MISSION,0_3", File.ReadAllText(folder["records.log"]));
        Assert.True(File.Exists(folder["server.db"]));
    }
}
