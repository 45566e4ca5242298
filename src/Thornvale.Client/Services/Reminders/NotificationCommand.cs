using System.Diagnostics;
using System.Xml.Linq;

namespace Thornvale.Client.Services.Reminders;

/// <summary>How the program that shows notifications is called on each system. Texts reach it beside its script, never inside, where they would be run.</summary>
public static class NotificationCommand
{
    public const string Linux = "notify-send", Mac = "osascript", Windows = "powershell.exe";

    /// <summary>What Linux answers when the player has clicked. The others tell nothing.</summary>
    public const string Click = "default";

    const string Sender = "Thornvale", Toast = "THORNVALE_TOAST";

    /// <summary>Windows asks for a program that its start menu knows, as PowerShell is.</summary>
    const string ToastScript = $$"""
        $null = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $null = [Windows.Data.Xml.Dom.XmlDocument, Windows.Data.Xml.Dom.XmlDocument, ContentType = WindowsRuntime]
        $toast = [Windows.Data.Xml.Dom.XmlDocument]::new()
        $toast.LoadXml($env:{{Toast}})
        $sender = '{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe'
        [Windows.UI.Notifications.ToastNotificationManager]::CreateToastNotifier($sender).Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """;

    /// <summary>Windows and Macs take the program for the sender, so the notification names the game itself.</summary>
    /// <param name="program">With its folder.</param>
    /// <param name="picture">Its file. On a Mac there is no room for one.</param>
    public static ProcessStartInfo Create(string program, string title, string text, string picture)
    {
        var name = Path.GetFileName(program);
        string[] arguments = name switch
        {
            // What follows the first plain word is no option, whatever it begins with.
            Mac =>
            [
                "-e", "on run argv",
                "-e", "display notification (item 3 of argv) with title (item 1 of argv) subtitle (item 2 of argv)",
                "-e", "end run", Sender, title, text,
            ],
            Windows => ["-NoProfile", "-NonInteractive", "-Command", ToastScript],
            _ => [$"--app-name={Sender}", $"--icon={picture}", "--wait", $"--action={Click}=Play", "--", title, text],
        };
        var command = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, CreateNoWindow = true };
        if (name == Windows) command.Environment[Toast] = CreateToast(title, text, picture).ToString(SaveOptions.DisableFormatting);
        return command;
    }

    static XElement CreateToast(string title, string text, string picture) =>
        new("toast", new XElement("visual", new XElement("binding", new XAttribute("template", "ToastGeneric"),
            new XElement("text", title), new XElement("text", text),
            new XElement("text", new XAttribute("placement", "attribution"), Sender),
            new XElement("image", new XAttribute("placement", "appLogoOverride"), new XAttribute("src", new Uri(picture).AbsoluteUri)))));
}
