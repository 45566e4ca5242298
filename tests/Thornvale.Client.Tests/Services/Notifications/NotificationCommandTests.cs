using Thornvale.Client.Services.Reminders;

namespace Thornvale.Client.Tests.Services.Notifications;

public class NotificationCommandTests
{
    const string Title = "\"; $(rm) `x` '", Text = "<&> end run", Picture = "/pictures/a b.png";

    /// <summary>Whatever a text holds, no program takes it for a part of its script.</summary>
    [Theory]
    [InlineData(NotificationCommand.Linux, "--app-name=Thornvale|--icon=" + Picture + "|--wait|--action=default=Play|--|" + Title + "|" + Text)]
    [InlineData(NotificationCommand.Mac,
        "-e|on run argv|-e|display notification (item 3 of argv) with title (item 1 of argv) subtitle (item 2 of argv)|-e|end run|Thornvale|" + Title + "|" + Text)]
    public void Texts_are_arguments_of_their_own(string program, string arguments) =>
        Assert.Equal(arguments, string.Join('|', NotificationCommand.Create($"/usr/bin/{program}", Title, Text, Picture).ArgumentList));

    [Fact]
    public void Windows_finds_the_texts_in_its_environment()
    {
        var command = NotificationCommand.Create(NotificationCommand.Windows, Title, Text, Picture);
        Assert.DoesNotContain(command.ArgumentList, argument => argument.Contains("rm") || argument.Contains("end run"));
        Assert.Equal("""<toast><visual><binding template="ToastGeneric"><text>"; $(rm) `x` '</text><text>&lt;&amp;&gt; end run</text>"""
            + """<text placement="attribution">Thornvale</text><image placement="appLogoOverride" src="file:///pictures/a%20b.png" /></binding></visual></toast>""", command.Environment["THORNVALE_TOAST"]);
    }
}
