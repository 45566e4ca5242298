using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Inbox;

sealed class ReadDeveloperMessage : Route<NewsReadDevMessageRequest>
{
    public override string Name => "inbox/ReadDeveloperMessage";

    protected override void Handle(PlayerRequest player, NewsReadDevMessageRequest request)
    {
        foreach (var message in player.Change(s => s.InboxMessages).Messages.Where(message => request.MessageId.Contains(message.Id))) message.Read = true;
    }
}
