using System.Diagnostics;

namespace Linxi.Game.Tests;

/// <summary>Tables that a script writes are changed in the script, or the next "art/make" takes the change back.</summary>
public sealed class GeneratedTableTests
{
    static readonly string Root = Path.GetFullPath(Path.Combine(GameSetup.Options().ContentFolders[0], ".."));

    [PythonTheory]
    [InlineData("weapons/StatSheets")]
    [InlineData("missions/Catalogue")]
    public void A_table_is_what_its_script_writes_and_names_it(string name)
    {
        using var made = new TempFolder();
        string script = $"art/assets/{name}.py";
        var command = new ProcessStartInfo("python3", [Path.Combine(Root, script)]);
        command.Environment["PYTHONPATH"] = Path.Combine(Root, "art");
        command.Environment["PYTHONDONTWRITEBYTECODE"] = "1";
        command.Environment["ART_CONTENT"] = made.Path;
        using (var python = Process.Start(command)!)
        {
            python.WaitForExit();
            Assert.Equal(0, python.ExitCode);
        }

        string[] tables = Directory.GetFiles(made.Path, "*", SearchOption.AllDirectories);
        Assert.NotEmpty(tables);
        Assert.All(tables, table =>
        {
            string[] written = File.ReadAllLines(table);
            string[] shipped = File.ReadAllLines(Path.Combine(Root, "content", Path.GetRelativePath(made.Path, table)));
            Assert.EndsWith($"Written by {script}", shipped[0]);
            Assert.Equal(written[1..], shipped[^(written.Length - 1)..]);
        });
    }

    sealed class PythonTheoryAttribute : TheoryAttribute
    {
        public PythonTheoryAttribute()
        {
            string[] folders = Environment.GetEnvironmentVariable("PATH")?.Split(Path.PathSeparator) ?? [];
            if (!folders.Any(folder => File.Exists(Path.Combine(folder, "python3")))) Skip = "There is no Python here to write them";
        }
    }
}
