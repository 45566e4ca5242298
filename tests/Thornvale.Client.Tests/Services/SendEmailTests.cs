using Thornvale.Client.Services.SupportMail;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Tests.Services;

public sealed class SendEmailTests : ISystemLinks
{
    Uri? _opened;

    void ISystemLinks.Open(Uri link) => _opened = link;

    [Fact]
    public void The_support_is_told_who_writes()
    {
        using var game = new RunningGame();
        game.App.Get<UserAccount>().UpdateWithInstallationId(new Account { User = new User { UserId = 77 } }, "here");
        new SendEmailService(game.App.Get<UserAccount>(), game.App.Get<LocalizationManager>(), this, TimeProvider.System).SendEmail("Error (5) Gone");
        Assert.StartsWith("?subject=Support%20request&body=----DO%20NOT%20DELETE----%0D%0ATime%3A%20", _opened!.Query);
        var body = Uri.UnescapeDataString(_opened.Query);
        Assert.Contains("\r\nPlayer ID: 77\r\n", body);
        Assert.EndsWith("\r\nLanguage: en\r\n---------------------\r\nError (5) Gone", body);
    }
}
