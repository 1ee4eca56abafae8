using System.Runtime.InteropServices;

namespace Linxi.Desktop;

/// <summary>Windows gives a program with a window no console. Who started it from one reads there what --help and errors say.</summary>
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
