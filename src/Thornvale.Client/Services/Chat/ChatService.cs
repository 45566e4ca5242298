using Thornvale.Client.App;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Switches;
using static Thornvale.Client.Contracts.Chat.ChatChannelType;

namespace Thornvale.Client.Services.Chat;

/// <summary>
/// The player's channels with their latest messages. It joins and leaves them as the gamestate says which there are, and sends all requests about the chat.
/// Those that a player makes return their <see cref="Result"/>: hand it to the button.
/// </summary>
public sealed partial class ChatService(
    ChatRequests requests,
    ChatPushes pushes,
    Gamestate gamestate,
    GuildDetails guild,
    GameConfig config,
    ActiveFeaturesService features,
    LocalizationManager texts,
    IServerClock clock,
    SignalBus signals) : IInitialize, IDisposable
{
    const int History = 50;
    const string Everybody = "xx";

    /// <summary>In the order in which they are looked after.</summary>
    static readonly ChatChannelType[] Types = [GUILD, GLOBAL, GUILD_WAR, GUILD_WAR_ALLIES, ANNOUNCEMENT];

    readonly Dictionary<ChatChannelType, ChatChannel> _channels = Types.ToDictionary(type => type, _ => new ChatChannel());
    readonly HashSet<int> _blocked = [], _unblocked = [];
    readonly List<IDisposable> _subscriptions = [];
    bool _resyncNeeded;

    /// <summary>A channel is ready, or there is none of its kind any more.</summary>
    public event Action<ChatChannelType, bool>? OnChannelStatusChange;

    /// <summary>The one that the chat shows.</summary>
    public ChatChannelType CurrentChannel { get; set; } = GUILD;
    public ChatChannelType LastActiveGlobalChannel { get; set; } = GLOBAL;
    public ChatChannelType LastActiveWarChannel { get; set; } = GUILD_WAR;

    /// <summary>What the player has blocked, also where the server doesn't know it yet.</summary>
    public List<int> BlockedUsers => [.. gamestate.BlockedUsers.Union(_blocked).Except(_unblocked)];

    public void Initialize()
    {
        _subscriptions.Add(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        _subscriptions.Add(signals.Subscribe<OnWarPhaseChangedSignal>(Refresh));
        _subscriptions.Add(signals.Subscribe<OnConnectionStateChangedSignal>(ConnectionChanged));
        _subscriptions.Add(signals.Subscribe<OnAccountChangedSignal>(Reset));
        _subscriptions.Add(signals.Subscribe<OnApplicationInitialized>(RefreshAllChannelHistory));
        _subscriptions.Add(signals.Subscribe<OnNewDaySignal>(RefreshAllChannelHistory)); // what day it is, and who wants to spar, hears only who asks
        _subscriptions.Add(clock.Subscribe(JoinAgain));
        pushes.Guild.OnResponse += GuildSays;
        pushes.Channel.OnResponse += ChannelSays;
        pushes.GuildUser.OnResponse += RefreshGuildUser;
        pushes.User.OnResponse += RefreshUser;
    }

    public void Dispose()
    {
        _subscriptions.DisposeAndClear();
        pushes.Guild.OnResponse -= GuildSays;
        pushes.Channel.OnResponse -= ChannelSays;
        pushes.GuildUser.OnResponse -= RefreshGuildUser;
        pushes.User.OnResponse -= RefreshUser;
        _joins.Cancel();
    }

    /// <summary>The callback gets what is known now, and again with each change.</summary>
    public void Subscribe(Action<IReadOnlyList<ChatMessage>> update, ChatChannelType type)
    {
        if (!_channels.TryGetValue(type, out var channel)) return;
        if (!IsInitialized(type)) InitializeChannel(type);
        channel.OnUpdate += update;
        update(channel.Messages);
    }

    public void Unsubscribe(Action<IReadOnlyList<ChatMessage>> update, ChatChannelType type)
    {
        if (_channels.TryGetValue(type, out var channel)) channel.OnUpdate -= update;
    }

    /// <summary>There is such a channel for the player.</summary>
    public bool IsChannelUnlocked(ChatChannelType type) => type switch
    {
        GUILD => gamestate.ClanId.Length > 0,
        GLOBAL => _channels[GLOBAL].Id.Length > 0,
        GUILD_WAR => IsGuildWarChannelUnlocked(GUILD_WAR),
        GUILD_WAR_ALLIES => features.IsFeatureActive(Features.GUILD_WAR_ALLIES_CHAT) && IsGuildWarChannelUnlocked(GUILD_WAR_ALLIES),
        ANNOUNCEMENT => features.IsFeatureActive(Features.ANNOUNCEMENT_CHAT) && _channels[ANNOUNCEMENT].Id.Length > 0,
        _ => false,
    };

    /// <summary>During the war, and for a while after it.</summary>
    bool IsGuildWarChannelUnlocked(ChatChannelType type) => _channels[type].Id.Length > 0 && gamestate.ClanId.Length > 0
        && (guild.WarData.Phase > WarPhase.PREPARATION
            || gamestate.Wars.WarsHistory is [.., var last]
                && clock.CurrentServerTime < last.EndTimestamp + config.ChatConfig.GuildWarChatAvailabilityPeriodAfterWarEnd);

    /// <summary>The player reads and writes there.</summary>
    public bool IsInChannel(ChatChannelType type) => type switch
    {
        GUILD => IsChannelUnlocked(GUILD),
        DEFAULT => false,
        _ => _channels[type].Id.Length > 0 && gamestate.GlobalChatChannels.Contains(_channels[type].Id),
    };

    public bool IsInitialized(ChatChannelType type) => type == DEFAULT || GetChatIdFromGamestate(type) is { Length: > 0 } id && _channels[type].Id == id;

    public string GetChatIdFromGamestate(ChatChannelType type) => type switch
    {
        GUILD => gamestate.ClanId,
        GLOBAL => gamestate.GlobalChatChannels.LastOrDefault(id => !IsOfWar(id) && !IsOfAnnouncements(id)) ?? "",
        GUILD_WAR => gamestate.Wars.CurrentWarChatLocationId,
        GUILD_WAR_ALLIES => gamestate.Wars.CurrentWarAlliesChatLocationId,
        ANNOUNCEMENT => gamestate.GlobalChatChannels.FirstOrDefault(IsOfAnnouncements) ?? "",
        _ => "",
    };

    /// <summary>Of the player's channel of this kind, or of any of the rooms for everybody.</summary>
    public string GetChatId(ChatChannelType type, string language, int number) =>
        type == GLOBAL ? $"global_chat_channel_{language}_{number}" : GetChatIdFromGamestate(type);

    static bool IsOfWar(string id) => id.Contains("war", StringComparison.Ordinal);
    static bool IsOfAnnouncements(string id) => id.Contains("announcement", StringComparison.Ordinal);

    public void InitializeAll()
    {
        foreach (var type in Types)
            if (!IsInitialized(type) && (GetChatIdFromGamestate(type).Length > 0 || _channels[type].Id.Length > 0)) InitializeChannel(type);
    }

    void InitializeChannel(ChatChannelType type)
    {
        _channels[type].Id = GetChatIdFromGamestate(type);
        _channels[type].ClearMessages();
        RefreshChannelHistory(type).Forget();
        OnChannelStatusChange?.Invoke(type, IsInChannel(type));
    }

    void RefreshAllChannelHistory()
    {
        foreach (var type in Types) RefreshChannelHistory(type).Forget();
    }

    async Task RefreshChannelHistory(ChatChannelType type)
    {
        if (!IsInChannel(type)) return;
        var (channel, id) = (_channels[type], _channels[type].Id);
        var result = type == GUILD
            ? await requests.GuildHistory.SendAsync(new() { limit = History })
            : await requests.History.SendAsync(new() { ChannelId = id, limit = History });
        // Meanwhile the player may have gone to another one.
        if (result.Success && channel.Id == id) channel.UpdateMessages(result.Response.ChatHistory, BlockedUsers);
    }

    /// <summary>The message itself comes with the server's push.</summary>
    public async Task<Result> SendMessage(string text, ChatChannelType type)
    {
        if (!IsInChannel(type)) return new("NOT_ALLOWED", texts.GetText("chat.no_channel.toast"), -1);
        var (id, content) = (_channels[type].Id, new MessageContentSend { Text = text });
        return type switch
        {
            GUILD => await requests.SendToGuild.SendAsync(new() { type = TextMessageType.TextMessage, content = content }),
            GLOBAL => await requests.SendToAll.SendAsync(new() { ChannelId = id, type = TextMessageType.TextMessage, content = content }),
            ANNOUNCEMENT => await requests.Announce.DecideAsync(new() { ChannelId = id, type = TextMessageType.GuildAnnouncement, content = content }),
            _ => await requests.SendToWar.SendAsync(new() { ChannelId = id, type = TextMessageType.WarChatUserMessage, content = content }),
        };
    }

    public async Task<Result> ShareHeroAsync(ChatChannelType type, string language, int channelId, int heroId, CancellationToken cancel = default) =>
        await requests.ShareHero.DecideAsync(new()
        {
            ChannelType = type.ToString().ToLowerInvariant(), ChannelLanguage = language, ChannelId = channelId, HeroId = heroId,
        }, cancel);

    /// <summary>What he has written goes at once, and comes back when the server refuses.</summary>
    public async Task<Result> BlockUser(int userId)
    {
        _unblocked.Remove(userId);
        if (!_blocked.Add(userId)) return Result.Ok;
        foreach (var type in Types) _channels[type].UpdateMessages([], BlockedUsers);
        var result = await requests.Block.SendAsync(new() { UserId = userId });
        _blocked.Remove(userId);
        if (!result.Success) RefreshAllChannelHistory();
        return result;
    }

    public async Task<Result> UnblockUser(int userId)
    {
        _blocked.Remove(userId);
        if (!_unblocked.Add(userId)) return Result.Ok;
        var result = await requests.Unblock.SendAsync(new() { UserId = userId });
        _unblocked.Remove(userId);
        if (result.Success) RefreshAllChannelHistory();
        return result;
    }

    public string ValidLanguageOrDefault() =>
        config.ChatConfig.ValidChannel(gamestate.GameProperties.GlobalChatLanguage) ? gamestate.GameProperties.GlobalChatLanguage : Everybody;
    public int ValidChannelOrDefault() =>
        config.ChatConfig.ValidChannel(gamestate.GameProperties.GlobalChatChannel) ? gamestate.GameProperties.GlobalChatChannel : 1;

    public int GetAnnouncementCooldownInSeconds() => config.ChatConfig.AnnouncementCooldownInSeconds;
    public long GetLastAnnouncementTimestamp() => guild.LastAnnouncementMessageTimestamp;

    /// <summary>Which channel has this id now. The rooms for everybody also have a language and a number.</summary>
    public (ChatChannelType Type, string Language, int Number) GetChatChannelById(string chatId)
    {
        var type = Types.Where(type => chatId.Length > 0 && GetChatIdFromGamestate(type) == chatId).DefaultIfEmpty(DEFAULT).First();
        if (type != GLOBAL) return (type, Everybody, 1);
        var parts = chatId.Replace("global_chat_channel_", "").Replace("_silent", "").Split('_');
        return (GLOBAL, parts[0], int.TryParse(parts.ElementAtOrDefault(1), out var number) ? number : 0);
    }

    void GuildSays(ChatMessage message) => _channels[GUILD].UpdateMessages([message], BlockedUsers);

    void ChannelSays(ChatMessage message)
    {
        foreach (var type in Types)
            if (type != GUILD && _channels[type].Id is { Length: > 0 } id && (message.ChannelId.Length == 0 || message.ChannelId == id))
                _channels[type].UpdateMessages([message], BlockedUsers);
    }

    void RefreshGuildUser(GuildChatRefreshUser.ChatUser user)
    {
        if (user.Details is { } member) _channels[GUILD].RefreshUser(member.Profile);
    }

    void RefreshUser(GlobalChatRefreshUser.ChatUser user)
    {
        if (user.ProfileInfo is not { } profile) return;
        foreach (var type in (ChatChannelType[])[GLOBAL, GUILD_WAR, GUILD_WAR_ALLIES]) _channels[type].RefreshUser(profile);
    }

    void ConnectionChanged(OnConnectionStateChangedSignal signal)
    {
        if (signal.Connected && _resyncNeeded) RefreshAllChannelHistory();
        _resyncNeeded = signal.State is OnConnectionStateChangedSignal.StateType.DISCONNECTED or OnConnectionStateChangedSignal.StateType.RECONNECTING;
    }

    /// <summary>Another account begins without all that belonged to the one before.</summary>
    void Reset()
    {
        ForgetJoins();
        _blocked.Clear();
        _unblocked.Clear();
        foreach (var type in Types)
        {
            _channels[type].Id = "";
            _channels[type].ClearMessages();
            OnChannelStatusChange?.Invoke(type, false);
        }
    }
}
