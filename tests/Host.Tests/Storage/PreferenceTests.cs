using System.Diagnostics;

namespace Linxi.Host.Tests;

public sealed class PreferenceTests : IDisposable
{
    readonly TempFolder folder = new();

    string SavePath => folder[SaveFile.Name];

    public void Dispose() => folder.Dispose();

    HeadlessRun Start() => new(HostRun.Options with { SaveFolder = folder.Path });

    [Fact]
    public void Any_text_and_each_kind_of_number_come_back_after_a_restart()
    {
        const string Odd = "\0\r\n\ud83d 林夕 😀 \udc00";
        using (Start())
        {
            Preferences.Set(Odd, Odd);
            Preferences.Set("whole", -7);
            Preferences.Set("float", 0.1f);
        }
        using var run = Start();
        Assert.Equal((Odd, -7, 0.1f), (Preferences.Get(Odd, ""), Preferences.Get("whole", 0), Preferences.Get("float", 0f)));
        Assert.Equal("another kind", Preferences.Get("whole", "another kind"));
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("cut")]
    [InlineData("changed")]
    public void A_damaged_save_is_set_aside_and_the_last_good_one_read(string damage)
    {
        using (var first = Start())
        {
            for (int coins = 1; coins <= 2; coins++)
            {
                Preferences.Set("coins", coins);
                first.Step();
            }
        }
        byte[] bytes = File.ReadAllBytes(SavePath);
        bytes[^6] ^= 1;
        bytes = damage == "empty" ? [] : damage == "cut" ? bytes[..^9] : bytes;
        File.WriteAllBytes(SavePath, bytes);

        using var run = Start();
        Assert.Equal(1, Preferences.Get("coins", 0));
        Preferences.Set("coins", 3);
        run.Step();
        Assert.Equal(bytes, File.ReadAllBytes(SavePath + ".damaged1"));
    }

    [Fact]
    public void When_save_and_backup_are_both_damaged_the_game_is_told_and_both_are_kept()
    {
        string[] files = [SavePath, SavePath + ".bak"];
        foreach (string file in files)
            File.WriteAllText(file, "damaged");
        using (var run = Start())
        {
            Assert.Equal([SaveProblem.Damaged], Preferences.Problems);
            Preferences.Set("coins", 1);
            run.Step();
        }
        Assert.All(files, file => Assert.Equal("damaged", File.ReadAllText(file + ".damaged1")));
        using var again = Start();
        Assert.Equal((0, 1), (Preferences.Problems.Count, Preferences.Get("coins", 0)));
    }

    [Fact]
    public void A_full_disk_is_told_once_and_the_changes_are_saved_when_there_is_room_again()
    {
        if (!File.Exists("/dev/full")) return;
        using var run = Start();
        File.CreateSymbolicLink(SavePath + ".new", "/dev/full");
        Preferences.Set("coins", 1);
        run.Play(12);
        Assert.Equal([SaveProblem.DiskFull], Preferences.Problems);

        File.Delete(SavePath + ".new");
        run.Until(() => File.Exists(SavePath), within: 6);
    }

    [Fact]
    public void A_save_that_is_held_for_a_moment_is_written_a_little_later_and_one_held_for_long_at_the_next_start()
    {
        string backup = SavePath + ".bak";
        using (var run = Start())
        {
            Preferences.Set("coins", 1);
            run.Step();
            Hold();
            Preferences.Set("coins", 2);
            run.Play(0.3f);
            Directory.Delete(backup);
            run.Play(0.2f);
            Assert.Equal(2, SaveFormat.Decode(File.ReadAllBytes(SavePath))!["coins"]);
            Assert.Empty(Preferences.Problems);

            Hold();
            Preferences.Set("coins", 3);
            run.Play(1);
            Assert.Equal([SaveProblem.NotWritable], Preferences.Problems);
        }
        Directory.Delete(backup);
        using (Start()) Assert.Equal(3, Preferences.Get("coins", 0));
        Assert.Equal(3, SaveFormat.Decode(File.ReadAllBytes(SavePath))!["coins"]);

        // A folder in the place of the backup: the new file can be written, but can't replace the save.
        void Hold()
        {
            File.Delete(backup);
            Directory.CreateDirectory(backup);
        }
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_starts_and_says_so()
    {
        folder.Write("file", "");
        using var run = new HeadlessRun(HostRun.Options with { SaveFolder = folder["file/save"] });
        Preferences.Set("coins", 1);
        run.Play(1);
        Assert.Equal([SaveProblem.NotWritable], Preferences.Problems);
    }

    [Fact]
    public void A_second_game_on_the_same_save_is_refused()
    {
        using var other = new SaveFile(folder.Path);
        Assert.Contains("already running", Assert.Throws<StartFailure>(Start).Message);
    }

    /// <summary>Set LINXI_KILLS for a long series.</summary>
    [Fact]
    public void A_game_killed_while_it_saves_loses_nothing_that_it_confirmed()
    {
        int kills = int.Parse(Environment.GetEnvironmentVariable("LINXI_KILLS") ?? "8");
        for (int kill = 0; kill < kills; kill++)
        {
            var command = new ProcessStartInfo("dotnet", [typeof(SaveLoop).Assembly.Location, folder.Path])
                { RedirectStandardOutput = true };
            using var game = Process.Start(command)!;
            string first = game.StandardOutput.ReadLine()!;
            Thread.Sleep(kill % 17);
            game.Kill();
            game.WaitForExit();
            int confirmed = int.Parse($"{first}\n{game.StandardOutput.ReadToEnd()}".Trim().Split('\n')[^1]);

            using var run = Start();
            Assert.InRange(Preferences.Get("paid", 0), confirmed, confirmed + 1);
            Assert.Equal(Preferences.Get("paid", 0), Preferences.Get("goods", 0));
            Assert.Empty(run.Warnings);
        }
    }
}
