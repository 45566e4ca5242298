namespace Thornvale.Server.Chat;

/// <summary>What was said last in a channel, the oldest first, and who hears what comes.</summary>
[StoredAs("ChannelRecord")]
public sealed class ChannelRecord
{
    /// <summary>Those who have joined. The members of a guild hear its channel without that.</summary>
    public HashSet<int> Listeners { get; set; } = [];
    public List<ChatMessage> Messages { get; set; } = [];

    /// <summary>The last day that the crier has announced there.</summary>
    public DateOnly Day { get; set; }
}

/// <summary>All messages are numbered together, so that each number is one message wherever it comes from.</summary>
[StoredAs("LastMessage")]
sealed class LastMessage
{
    public int Id { get; set; }
}
