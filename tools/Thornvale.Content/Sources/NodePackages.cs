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

    public static string File(string package, string path)
    {
        var file = Path.Combine(Folder.Value, "node_modules", package, path);
        return System.IO.File.Exists(file) ? file : throw new ContentException($"the package {package} has no file {path}");
    }

    static string Install()
    {
        var wishes = Path.Combine(AppContext.BaseDirectory, "package.json");
        var locks = Path.Combine(AppContext.BaseDirectory, "package-lock.json");
        var hash = Convert.ToHexStringLower(SHA256.HashData(System.IO.File.ReadAllBytes(locks)))[..16];
        var home = Path.Combine(Cache.Folder, "packages", hash);
        if (Directory.Exists(home)) return home;

        // Installed beside its place and moved there whole, so that a build that is cut short or runs twice leaves nothing half done.
        var work = Directory.CreateDirectory($"{home}.{Environment.ProcessId}").FullName;
        System.IO.File.Copy(wishes, Path.Combine(work, "package.json"), true);
        System.IO.File.Copy(locks, Path.Combine(work, "package-lock.json"), true);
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
