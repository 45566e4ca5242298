namespace Thornvale.Client.Services.Chat;

/// <summary>The latest messages of a channel, the oldest first.</summary>
public sealed class ChatChannel
{
    const int Most = 50;

    /// <summary>Empty while there is no such channel for the player.</summary>
    public string Id { get; internal set; } = "";
    public IReadOnlyList<ChatMessage> Messages { get; private set; } = [];

    public event Action<IReadOnlyList<ChatMessage>>? OnUpdate;

    /// <summary>One number is one message, however often it comes. A deleted one goes.</summary>
    public void UpdateMessages(IEnumerable<ChatMessage> news, IReadOnlyCollection<int> blocked)
    {
        var messages = Messages.ToDictionary(message => message.Id);
        foreach (var message in news)
        {
            if (message.IsDeleted) messages.Remove(message.Id);
            else messages.TryAdd(message.Id, message);
        }
        Messages = [.. messages.Values.Where(message => !IsHidden(message, blocked)).OrderBy(message => message.Timestamp).ThenBy(message => message.Id < 0)
            .ThenBy(message => message.Id).TakeLast(Most)];
        OnUpdate?.Invoke(Messages);
    }

    public void RefreshUser(ProfileInfo user)
    {
        foreach (var author in Messages.Select(message => message.Author).OfType<Member>().Where(author => author.UserId == user.UserId))
            (author.Profile, author.Username) = (user, user.Username);
        OnUpdate?.Invoke(Messages);
    }

    public void ClearMessages()
    {
        Messages = [];
        OnUpdate?.Invoke(Messages);
    }

    /// <summary>What concerns the guild is read also of blocked authors.</summary>
    static bool IsHidden(ChatMessage message, IReadOnlyCollection<int> blocked) => message.Author is { } author && blocked.Contains(author.UserId)
        && message.Type is not (TextMessageType.GuildAnnouncement or TextMessageType.WarDefenceWinNotification or TextMessageType.WarAttackWinNotification);
}
