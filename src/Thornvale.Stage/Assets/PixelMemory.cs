using System.Runtime.InteropServices;

namespace Thornvale.Stage;

/// <summary>
/// Has the memory of pictures returned to the system as soon as they go. The C library of most Linux systems would keep it for later, in pieces that the next
/// pictures don't fit into, and for each thread that draws anew: 200 MB after a while.
/// </summary>
static class PixelMemory
{
    const int MapFrom = -3, LeastPicture = 64 << 10, MostArenas = -8;

    public static void ReturnEarly()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MapFrom, LeastPicture) + SetOption(MostArenas, 2); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { /* another C library, with ways of its own */ }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
