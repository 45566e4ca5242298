using Thornvale.Server.Guilds;

namespace Thornvale.Server.Chat;

/// <summary>
/// The channels, each with its latest messages. Only for <see cref="Routes.ISharing"/> routes. Who is connected is the author: nobody speaks for others.
/// </summary>
public sealed class ChatBook(SharedStore store, PlayerDetails details, TownCrier crier)
{
    public const int MostMessages = 50;
    const int LongestText = 500;

    /// <summary>So many messages of one player in so many seconds leave room for others.</summary>
    const int MostAtOnce = 5, Breath = 10;

    const string GlobalPrefix = "global_chat_channel_";
    public const string Announcements = "announcement_chat_channel";

    /// <summary>Refuses a room that does not exist.</summary>
    public static string GlobalId(ChatConfig config, string language, int number) => config.ValidChannel(language) && config.ValidChannel(number)
        ? $"{GlobalPrefix}{language}_{number}"
        : throw new RequestRefused(ServerError.NOT_FOUND, "There is no such room.");

    public static bool IsGlobal(string id) => id.StartsWith(GlobalPrefix, StringComparison.Ordinal);

    public ChannelRecord Open(Consequences what, string id)
    {
        var channel = store.Find<ChannelRecord>(id) ?? new();
        if (IsGlobal(id) && crier.DayToCry(channel, what.Now) is { } news) Add(what, id, channel, news);
        return channel;
    }

    public void Enter(Consequences what, string id, int player)
    {
        var channel = Open(what, id);
        if (channel.Listeners.Add(player)) store.Save(what, id, channel);
    }

    /// <summary>A channel that the player has joined, and from which nobody has sent him away.</summary>
    public ChannelRecord Heard(PlayerRequest player, string id) =>
        Open(player, id) is var channel && channel.Listeners.Contains(player.PlayerId)
            ? channel : throw new RequestRefused(ServerError.NOT_ALLOWED, "You are not in this room.");

    public void Leave(Consequences what, string id, int player)
    {
        if (store.Find<ChannelRecord>(id) is { } channel && channel.Listeners.Remove(player)) store.Save(what, id, channel);
    }

    /// <summary>A player is no more, and with him goes all that stands under his name.</summary>
    public void Forget(Consequences what, int player)
    {
        foreach (var (id, channel) in store.Entries<ChannelRecord>().Where(entry => entry.Record.Listeners.Contains(player) || HasSpoken(entry.Record, player)))
        {
            channel.Listeners.Remove(player);
            var guild = FindGuild(id);
            foreach (var message in channel.Messages.FindAll(message => message.Author?.UserId == player))
            {
                channel.Messages.Remove(message);
                Send(what, guild, channel, new() { Id = message.Id, ChannelId = id, IsDeleted = true });
            }
            store.Save(what, id, channel);
        }
    }

    /// <summary>The player has another name or portrait. It also stands above what he has said before, as soon as his request is done.</summary>
    public void Refresh(PlayerRequest player)
    {
        var author = details.Sign(player.PlayerId, player.State);
        player.Later(what =>
        {
            var listeners = new HashSet<int>();
            foreach (var (id, channel) in store.Entries<ChannelRecord>().Where(entry => HasSpoken(entry.Record, author.UserId)))
            {
                foreach (var message in channel.Messages.Where(message => message.Author?.UserId == author.UserId)) message.Author = author;
                store.Save(what, id, channel);
                listeners.UnionWith(channel.Listeners);
                foreach (var member in FindGuild(id)?.People ?? []) what.Tell<GuildChatRefreshUser>(member, new GuildChatRefreshUser.ChatUser { Details = author });
            }
            foreach (var listener in listeners) what.Tell<GlobalChatRefreshUser>(listener, new GlobalChatRefreshUser.ChatUser { ProfileInfo = author.Profile });
        });
    }

    static bool HasSpoken(ChannelRecord channel, int player) => channel.Messages.Exists(message => message.Author?.UserId == player);

    /// <summary>Its channel is called like the guild.</summary>
    GuildRecord? FindGuild(string channel) => store.Find<GuildRecord>(channel);

    public void Close(Consequences what, string id) => store.Remove<ChannelRecord>(what, id);

    /// <summary>The player says something in a channel that he has joined.</summary>
    public int Say(PlayerRequest player, string id, TextMessageType type, MessageContent content) =>
        Tell(player, null, id, Heard(player, id), Words(player, type, content));

    public int Say(PlayerRequest player, GuildRecord guild, string text) => Tell(player, guild, Words(player, TextMessageType.TextMessage, new() { Text = text }));

    public int Tell(Consequences what, string id, ChatMessage message) => Tell(what, null, id, Open(what, id), message);

    /// <summary>A notice that the guild's members find in their channel.</summary>
    public int Tell(Consequences what, GuildRecord guild, ChatMessage message) => Tell(what, guild, guild.Id, Open(what, guild.Id), message);

    public void Tell(Consequences what, GuildRecord guild, TextMessageType type, string name) =>
        Tell(what, guild, new ChatMessage { Type = type, Content = new() { UserName = name } });

    /// <summary>Signed by the player.</summary>
    public ChatMessage Sign(PlayerRequest player, TextMessageType type, MessageContent content) =>
        new() { Type = type, Author = details.Sign(player.PlayerId, player.State), Content = content };

    ChatMessage Words(PlayerRequest player, TextMessageType type, MessageContent content)
    {
        // One message cannot push the others out of sight with empty lines.
        content.Text = string.Concat(content.Text.Select(sign => char.IsControl(sign) ? ' ' : sign)).Trim();
        if (!Names.IsVisible(content.Text) || content.Text.Length > LongestText)
            throw new RequestRefused(ServerError.BAD_REQUEST, "A message is neither empty nor endless.");
        Breathe(player);
        player.Did("send_chat_message");
        return Sign(player, type, content);
    }

    /// <summary>Refuses whoever says or shows so much at once that nobody else is heard.</summary>
    public static void Breathe(PlayerRequest player)
    {
        var said = player.Remember<LatelySaid>();
        said.Times.RemoveAll(time => !GameClock.IsAhead(time + Breath, player.Now, player.Now + Breath));
        if (said.Times.Count >= MostAtOnce) throw new RequestRefused(ServerError.LIMIT_REACHED, "Take a breath. The others are still reading.");
        said.Times.Add(player.Now);
    }

    [StoredAs("LatelySaid")]
    sealed class LatelySaid
    {
        public List<long> Times { get; set; } = [];
    }

    int Tell(Consequences what, GuildRecord? guild, string id, ChannelRecord channel, ChatMessage message)
    {
        message.Timestamp = what.Now;
        Add(what, id, channel, message);
        Send(what, guild, channel, message);
        return message.Id;
    }

    /// <param name="guild">Whose channel it is, if it is that of a guild.</param>
    static void Send(Consequences what, GuildRecord? guild, ChannelRecord channel, ChatMessage message)
    {
        if (guild == null) foreach (var listener in channel.Listeners) what.Tell<GlobalChatBroadcast>(listener, message);
        else foreach (var member in guild.People) what.Tell<GuildChatBroadcast>(member, message);
    }

    void Add(Consequences what, string id, ChannelRecord channel, ChatMessage message)
    {
        var last = store.Find<LastMessage>("") ?? new();
        (message.Id, message.ChannelId) = (++last.Id, id);
        store.Save(what, "", last);
        channel.Messages.Add(message);
        channel.Messages.RemoveRange(0, Math.Max(0, channel.Messages.Count - MostMessages));
        store.Save(what, id, channel);
    }
}
