namespace Thornvale.Core.Shared;

public static class Disk
{
    /// <param name="folder">One that exists.</param>
    public static bool HasRoom(string folder, long bytes)
    {
        try { return new DriveInfo(folder).AvailableFreeSpace >= bytes; }
        catch (ArgumentException) { return true; } // another computer's disk
    }
}
