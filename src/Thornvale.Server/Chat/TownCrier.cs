using Thornvale.Server.Protocol;

namespace Thornvale.Server.Chat;

/// <summary>Tells in the rooms for everybody what day it is, and who comes in how many others are about. He never pretends that somebody is there.</summary>
public sealed class TownCrier(GameClock clock, Connections connections)
{
    /// <summary>His greeting is for one player only and never stored. As the same message it comes once, however often the player reconnects.</summary>
    const int Greeting = -1;

    /// <summary>Nothing when the channel has heard of this day.</summary>
    public ChatMessage? DayToCry(ChannelRecord channel, long now)
    {
        var today = clock.DayOf(now);
        if (channel.Day == today) return null;
        channel.Day = today;
        return Say(clock.Day(now).Start, $"chat.crier.{today.DayOfWeek}".ToLowerInvariant());
    }

    /// <summary>Takes back what is not true any more: for who comes in again, and for the one who was alone until now.</summary>
    public void Correct(PlayerRequest player, string room)
    {
        TakeBack(player.PlayerId);
        if (connections.FindOnlyOther(player.PlayerId) is not { } other) return;
        TakeBack(other);
        var greeting = Greet(other, player.Now);
        greeting.ChannelId = room; // who is in another one doesn't hear it
        player.Tell<GlobalChatBroadcast>(other, greeting);

        void TakeBack(int listener) => player.Tell<GlobalChatBroadcast>(listener, new ChatMessage { Id = Greeting, IsDeleted = true });
    }

    public ChatMessage Greet(int player, long now)
    {
        var others = connections.CountOthers(player);
        var message = Say(now, others == 0 ? "chat.crier.nobody" : "chat.crier.others", others);
        message.Id = Greeting;
        return message;
    }

    /// <summary>Everybody hears it in his own language.</summary>
    static ChatMessage Say(long now, string key, int amount = 0) =>
        new() { Type = TextMessageType.TextMessage, Timestamp = now, Content = new() { Text = key, Amount = amount } };
}
