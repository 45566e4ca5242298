using System.Diagnostics;

namespace Thornvale.Client.Services.Reminders;

/// <summary>Asks the notification service of Linux desktops through their own program; elsewhere there is none yet.</summary>
public sealed class DesktopNotifications(ILog log) : IDesktopNotifications
{
    const string Program = "notify-send", Click = "default";

    public bool Enabled { get; } = OperatingSystem.IsLinux() && HasDisplay && OnPath(Program);

    static bool HasDisplay => Environment.GetEnvironmentVariable("DISPLAY") != null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") != null;

    static bool OnPath(string program) =>
        Environment.GetEnvironmentVariable("PATH")?.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, program))) == true;

    public async Task<bool> Show(DesktopNotification notification, CancellationToken cancel)
    {
        if (!Enabled) return false;
        string[] arguments = ["--app-name=Thornvale", "--wait", $"--action={Click}=Play", "--", notification.Title, notification.Text];
        try
        {
            using var process = Process.Start(new ProcessStartInfo(Program, arguments) { RedirectStandardOutput = true })!;
            using var close = cancel.Register(process.Kill);
            return (await process.StandardOutput.ReadToEndAsync(CancellationToken.None)).Trim() == Click;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            log.Warn("a notification could not be shown", e);
            return false;
        }
    }
}
