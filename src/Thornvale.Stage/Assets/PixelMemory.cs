using System.Runtime.InteropServices;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>What Linux needs to hear about the memory of pictures.</summary>
static class PixelMemory
{
    const int MapFrom = -3, LeastPicture = 64 << 10, MostArenas = -8;
    const int InLargePages = 14, LargePage = 2 << 20;

    /// <summary>Room for pixels that will all be drawn. In pages of 2 MB the system hands it out in a fifth of the time.</summary>
    public static SKBitmap For(SKImageInfo info)
    {
        var pixels = new SKBitmap(info);
        if (!OperatingSystem.IsLinux() || info.BytesSize64 < LargePage) return pixels;
        nint page = Environment.SystemPageSize, start = (pixels.GetPixels() + page - 1) / page * page;
        try { _ = Advise(start, pixels.GetPixels() + (nint)info.BytesSize64 - start, InLargePages); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { /* it only takes longer */ }
        return pixels;
    }

    /// <summary>
    /// Has the memory returned to the system as soon as pictures go. The C library of most Linux systems would keep it for later, in pieces that the next
    /// pictures don't fit into, and for each thread that draws anew: 200 MB after a while.
    /// </summary>
    public static void ReturnEarly()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MapFrom, LeastPicture) + SetOption(MostArenas, 2); }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { /* another C library, with ways of its own */ }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);

    [DllImport("libc", EntryPoint = "madvise")]
    static extern int Advise(nint start, nint length, int advice);
}
