using System.Diagnostics;
using System.Security.Cryptography;

namespace Thornvale.Content.Sources;

/// <summary>
/// The npm packages that fonts and icon shapes come from. They are installed once for each lockfile into the user's cache,
/// which all working copies share; afterwards the build needs no network.
/// </summary>
public static class NodePackages
{
    static readonly Lazy<string> Folder = new(Install);

    /// <summary>Changes with the lockfile.</summary>
    public static string Version { get; } =
        Convert.ToHexStringLower(SHA256.HashData(System.IO.File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "package-lock.json"))))[..16];

    /// <summary>A file by its path, which begins with the name of its package.</summary>
    public static string File(string path)
    {
        var file = Path.Combine(Folder.Value, "node_modules", path);
        return System.IO.File.Exists(file) ? file : throw new ContentException($"no package has the file {path}");
    }

    /// <summary>The authors of fonts and icons want them to go wherever their work goes.</summary>
    public static void CopyLicences(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var name in (string[])["LICENSE_FONT", "info.json"])
            foreach (var licence in Directory.EnumerateFiles(Folder.Value, name, SearchOption.AllDirectories))
                System.IO.File.Copy(licence, Path.Combine(folder, $"{Path.GetFileName(Path.GetDirectoryName(licence))}.txt"), overwrite: true);
    }

    static string Install()
    {
        var home = Path.Combine(Cache.Folder, "packages", Version);
        if (Directory.Exists(home)) return home;

        // Installed beside its place and moved there whole, so that a build that is cut short or runs twice leaves nothing half done.
        var work = Directory.CreateDirectory($"{home}.{Environment.ProcessId}").FullName;
        foreach (var file in (string[])["package.json", "package-lock.json"])
            System.IO.File.Copy(Path.Combine(AppContext.BaseDirectory, file), Path.Combine(work, file), true);
        Console.WriteLine("Fetching fonts and icon shapes (once)");
        Run(work);
        try { Directory.Move(work, home); }
        catch (IOException) when (Directory.Exists(home)) { Directory.Delete(work, true); }
        return home;
    }

    static void Run(string folder)
    {
        string[] command = ["npm", "ci", "--ignore-scripts", "--no-audit", "--no-fund", "--loglevel=error"];
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("cmd", ["/c", .. command]) : new ProcessStartInfo(command[0], command[1..]);
        start.WorkingDirectory = folder;
        try
        {
            using var npm = Process.Start(start)!;
            npm.WaitForExit();
            if (npm.ExitCode != 0) throw new ContentException("npm could not fetch the fonts and icon shapes; see above");
        }
        catch (System.ComponentModel.Win32Exception) { throw new ContentException("npm was not found: install Node.js 20 or newer"); }
    }
}
