using System.Runtime.InteropServices;

namespace Thornvale;

/// <summary>Windows gives a program that opens windows no console. Whoever starts it in one, with options, wants to read there what it answers.</summary>
static class StartConsole
{
    const int Output = -11, Nothing = 0;
    const uint Parent = uint.MaxValue;

    public static void Open()
    {
        if (OperatingSystem.IsWindows() && GetFileType(GetStdHandle(Output)) == Nothing) AttachConsole(Parent);
    }

    [DllImport("kernel32")]
    static extern nint GetStdHandle(int which);

    [DllImport("kernel32")]
    static extern int GetFileType(nint file);

    [DllImport("kernel32")]
    static extern bool AttachConsole(uint process);
}
