using System.Diagnostics;
using System.Reflection;

namespace Linxi.Harness;

/// <summary>What a program said and answered when it was run to its end as a process of its own.</summary>
public sealed record ProgramRun(int ExitCode, string Output, string Complaints)
{
    public static ProgramRun Of(Assembly program, params string[] arguments)
    {
        var command = new ProcessStartInfo("dotnet", [program.Location, .. arguments]);
        command.RedirectStandardOutput = command.RedirectStandardError = true;
        using var process = Process.Start(command)!;
        var complaints = process.StandardError.ReadToEndAsync();
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return new(process.ExitCode, output, complaints.Result);
    }
}
