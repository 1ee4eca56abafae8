using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>
/// The C library's locale, which the runtime leaves unset. Without one, X11 refuses titles that are not plain ASCII.
/// </summary>
static class SystemLocale
{
    const int CharacterType = 0;

    public static void Apply()
    {
        if (OperatingSystem.IsLinux()) SetLocale(CharacterType, "");
    }

    [DllImport("libc", EntryPoint = "setlocale")]
    static extern nint SetLocale(int category, string locale);
}
