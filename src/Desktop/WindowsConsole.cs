using System.Runtime.InteropServices;

namespace Linxi.Desktop;

/// <summary>
/// Attaches the program to the console of the shell that started it. On Windows a program with a window has none of its own in
/// which to show the output of --help and errors.
/// </summary>
static class WindowsConsole
{
    const uint ParentProcess = uint.MaxValue;

    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(ParentProcess);
    }

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(uint process);
}
