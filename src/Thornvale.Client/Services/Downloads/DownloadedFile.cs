namespace Thornvale.Client.Services.Downloads;

/// <summary>Files that can be had again, so that no trouble with the disk may stop anybody.</summary>
static class DownloadedFile
{
    /// <summary>What the player does needs the last room on the disk.</summary>
    const long Spared = 100 << 20;

    /// <summary>Keeps a download for the next time. A full disk must not keep the player from having it now.</summary>
    public static async Task<bool> Keep(string file, ReadOnlyMemory<byte> content, ILog log)
    {
        var part = $"{file}.{Guid.NewGuid():N}";
        try
        {
            var folder = Path.GetDirectoryName(file)!;
            Directory.CreateDirectory(folder);
            if (!Disk.HasRoom(folder, Spared + content.Length)) throw new IOException("The disk is nearly full.");
            try
            {
                await File.WriteAllBytesAsync(part, content);
                File.Move(part, file, overwrite: true); // whole or not at all
            }
            finally { File.Delete(part); }
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log.Warn($"cannot keep {file}", e);
            return false;
        }
    }

    /// <summary>Deletes what is outdated. What is in use stays until the next time.</summary>
    public static void Tidy(string folder, Func<FileInfo, bool> outdated)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles().Where(outdated))
            try { file.Delete(); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }
}
