using System.Runtime.InteropServices;

namespace Linxi.Desktop;

/// <summary>
/// On Windows a program with a window has no console of its own. Joined to that of the shell which started it, it can show
/// the output of --help and errors there.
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
