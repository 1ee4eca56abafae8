using System.Diagnostics;
using System.Reflection;

namespace Linxi.Harness;

/// <summary>The exit code and output of a program that was run in its own process.</summary>
public sealed record ProgramRun(int ExitCode, string Output, string Errors)
{
    public static ProgramRun Of(Assembly program, params string[] arguments)
    {
        var command = new ProcessStartInfo("dotnet", [program.Location, .. arguments]);
        // Without a display, a program that cannot start shows no message box, which would wait for a click.
        command.Environment.Remove("DISPLAY");
        command.Environment.Remove("WAYLAND_DISPLAY");
        command.RedirectStandardOutput = command.RedirectStandardError = true;
        using var process = Process.Start(command)!;
        var errors = process.StandardError.ReadToEndAsync();
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return new(process.ExitCode, output, errors.Result);
    }
}
