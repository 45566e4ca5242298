using System.Globalization;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Chat;

/// <summary>Tells in the rooms for everybody what day it is, and who comes in how many others are about. He never pretends that somebody is there.</summary>
public sealed class TownCrier(GameClock clock, Connections connections)
{
    /// <summary>His greeting is for one player only and never stored. As the same message it comes once, however often the player reconnects.</summary>
    const int Greeting = -1;

    static readonly CultureInfo English = CultureInfo.GetCultureInfo("en-GB");

    static readonly Dictionary<DayOfWeek, string> Events = new()
    {
        [DayOfWeek.Monday] = "The Red Rift is open.",
        [DayOfWeek.Tuesday] = "The Green Rift is open.",
        [DayOfWeek.Wednesday] = "The Blue Rift is open.",
        [DayOfWeek.Thursday] = "The Golden Rift is open.",
        [DayOfWeek.Friday] = "The Purple Rift is open.",
        [DayOfWeek.Saturday] = "The Moon Rift is open until Monday.",
        [DayOfWeek.Sunday] = "The Moon Rift closes tonight.",
    };

    /// <summary>Nothing when the channel has heard of this day.</summary>
    public ChatMessage? DayToCry(ChannelRecord channel, long now)
    {
        var today = clock.DayOf(now);
        if (channel.Day == today) return null;
        channel.Day = today;
        return Say(clock.Day(now).Start, $"{today.ToString("dddd, d MMMM", English)}. {Events[today.DayOfWeek]}");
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
        var message = Say(now, connections.CountOthers(player) switch
        {
            0 => "Nobody else is about. The vale is all yours.",
            1 => "One other is about. Be kind.",
            var others => string.Create(CultureInfo.InvariantCulture, $"{others} others are about."),
        });
        message.Id = Greeting;
        return message;
    }

    static ChatMessage Say(long now, string text) => new() { Type = TextMessageType.TextMessage, Timestamp = now, Content = new() { Text = text } };
}
