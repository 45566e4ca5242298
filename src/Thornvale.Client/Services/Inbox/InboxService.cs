using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Inbox;

/// <summary>The player's letters.</summary>
public sealed class InboxService(NewsReadDevMessage readMessages)
{
    public async Task<Result> ReadMessages(IEnumerable<int> ids) => new(await readMessages.SendAsync(new() { MessageId = [.. ids] }));
}
