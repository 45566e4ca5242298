using System.ComponentModel;
using System.Diagnostics;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Services.Reminders;

/// <summary>Asks the notification service of the desktop through the system's own program.</summary>
public sealed class DesktopNotifications(IAssets assets, BundleFolders folders, ILog log) : IDesktopNotifications
{
    /// <summary>With its folder, since a name alone would first be looked for where the game was started.</summary>
    readonly string? _program = HasDisplay
        ? Find(OperatingSystem.IsWindows() ? NotificationCommand.Windows : OperatingSystem.IsMacOS() ? NotificationCommand.Mac : NotificationCommand.Linux) : null;

    bool _hasFailed;

    public bool Enabled => _program != null;

    static bool HasDisplay => !OperatingSystem.IsLinux()
        || Environment.GetEnvironmentVariable("DISPLAY") != null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != null;

    static string? Find(string program) => Environment.GetEnvironmentVariable("PATH")?.Split(Path.PathSeparator)
        .Where(Path.IsPathFullyQualified).Select(folder => Path.Combine(folder, program)).FirstOrDefault(File.Exists);

    public async Task<bool> Show(DesktopNotification notification, CancellationToken cancel)
    {
        if (_program == null) return Fail("there is no way to show any");
        try
        {
            var picture = Path.GetFullPath(Path.Combine(folders.Cache, "reminders", $"{notification.Picture}.png"));
            using (var png = assets.Get<Sprite>(notification.Picture).Image.Encode()) await DownloadedFile.Keep(picture, png.ToArray(), log);
            using var process = Process.Start(NotificationCommand.Create(_program, notification.Title, notification.Text, picture))!;
            using var close = cancel.Register(process.Kill);
            var answer = await process.StandardOutput.ReadToEndAsync(CancellationToken.None);
            await process.WaitForExitAsync(CancellationToken.None);
            return process.ExitCode == 0 || cancel.IsCancellationRequested
                ? answer.Trim() == NotificationCommand.Click : Fail($"{_program} ended with {process.ExitCode}");
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException or ArgumentException) { return Fail($"{_program} did not start", e); }
    }

    /// <summary>The next ones would hardly fare better, so the log tells once.</summary>
    bool Fail(string why, Exception? error = null)
    {
        if (!_hasFailed) log.Warn($"Reminders are not shown: {why}", error);
        _hasFailed = true;
        return false;
    }
}
