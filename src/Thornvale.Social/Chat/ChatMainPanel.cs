using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Settings;
using static Thornvale.Client.Contracts.Chat.ChatChannelType;

namespace Thornvale.Social.Chat;

/// <summary>The chat: a tab for the guild, for everybody and for the war, some of them with two channels. It shows one channel at a time.</summary>
public sealed class ChatMainPanel : SelectableModelBase, IChanges
{
    const int GuildTab = 0, GlobalTab = 1, WarTab = 2;

    readonly ChatService _chat;
    readonly ChatEntries _entries;
    readonly SettingsManager _settings;
    readonly WindowNotificationsManager _news;
    readonly ToastManager2 _toasts;
    readonly WindowStack _windows;
    readonly SignalBus _signals;
    readonly Func<Creature?, SelectChatChannelWindow> _createChoice;
    readonly GuildsService _guilds;
    readonly ChatSparring _sparring;
    readonly OwnProfile _player;
    readonly ChatReports _reports;
    readonly UserDetailsService _users;
    /// <summary>In each room the message that was chosen last.</summary>
    readonly Dictionary<(ChatChannelType, string, int), int> _chosen = [];
    IReadOnlyList<ChatMessage> _messages = [];
    ChatParameters? _start;
    bool _isFollowing;

    public ChatMainPanel(ChatService chat, ChatEntries entries, SettingsManager settings, WindowNotificationsManager news, ToastManager2 toasts, WindowStack windows,
        SignalBus signals, Func<Creature?, SelectChatChannelWindow> createChoice, PinnedNote note, GuildsService guilds, ChatSparring sparring, OwnProfile player,
        ChatReports reports, UserDetailsService users)
    {
        (_chat, _entries, _settings, _news, _toasts, _windows, _signals, _createChoice) = (chat, entries, settings, news, toasts, windows, signals, createChoice);
        (Note, _guilds, _sparring, _player, _reports, _users) = (note, guilds, sparring, player, reports, users);
        TabBar = new(RequestTab, "chat.tabs.guild", "chat.tabs.global", "chat.tabs.war");
        (TabBar.Buttons[GuildTab].Icon, TabBar.Buttons[GlobalTab].Icon, TabBar.Buttons[WarTab].Icon) = ("feature_guild", "feature_vale", "map_battle");
    }

    public event Action? OnChange;

    public GenericTabBar TabBar { get; }
    public PinnedNote Note { get; }

    public ChatChannelType Channel { get; private set; } = DEFAULT;
    public IReadOnlyList<ChatEntry> Entries { get; private set; } = [];

    /// <summary>The room for everybody in which the player is.</summary>
    public string Language => _chat.ValidLanguageOrDefault();
    public int Room => _chat.ValidChannelOrDefault();

    (ChatChannelType Channel, string Language, int Room) Place => Channel == GLOBAL ? (GLOBAL, Language, Room) : (Channel, "", 0);

    /// <summary>The player reads over a battle: nothing leads away from it, and what may pop up is the battle's concern.</summary>
    public bool IsOverBattle { get; set; }

    /// <summary>Who writes, without his level.</summary>
    public ProfileInfo Me
    {
        get
        {
            var me = _player.Get();
            (me.Level, me.Prestige) = (-1, -1);
            return me;
        }
    }

    public bool CanPostTeam => !IsOverBattle && CanWrite && _sparring.CanPostIn(Channel);

    /// <summary>He has posted one a moment ago, or does not know the arena yet.</summary>
    public bool MustWaitToPostTeam => _sparring.MustWait || _sparring.IsLocked;

    public bool CanWrite => _chat.IsInChannel(Channel) && Channel != ANNOUNCEMENT;

    /// <summary>The channels that share the tab.</summary>
    public IReadOnlyList<ChatChannelType> Rooms => Channel switch
    {
        GUILD_WAR or GUILD_WAR_ALLIES => [.. ((ChatChannelType[])[GUILD_WAR, GUILD_WAR_ALLIES]).Where(_chat.IsInChannel)],
        GLOBAL or ANNOUNCEMENT when !IsOverBattle && _chat.IsChannelUnlocked(ANNOUNCEMENT) => [GLOBAL, ANNOUNCEMENT],
        GLOBAL or ANNOUNCEMENT => [GLOBAL],
        _ => [],
    };

    /// <summary>The first click leads there. In the room for everybody the next one leads to the others.</summary>
    public Task<Result> Enter(ChatChannelType room)
    {
        if (room == GLOBAL && Channel == GLOBAL) return ChooseRoom();
        Switch(room);
        return Task.FromResult(Result.Ok);
    }

    /// <summary>Where to begin the next time that the chat opens.</summary>
    public void SetChatStartupParameters(ChatParameters start) => _start = start;

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnJoinedChatChannelSignal>(Follow));
        _chat.OnChannelStatusChange += ChannelStatusChanged;
        _guilds.OnGuildDataChanged += GuildChanged;
        _users.OnAllUserDetailsUpdated += Arrange;
        _chat.InitializeAll();
        var type = _start?.ChannelType ?? (ChatChannelType)_settings.ChatTab;
        if (_start is { ChannelType: GLOBAL, Channel: > 0 } room) ChangeRoom(room.Language, room.Channel).Forget();
        _start = null;
        if (!_chat.IsChannelUnlocked(type))
        {
            var other = Array.Find([GUILD, GLOBAL, GUILD_WAR, GUILD_WAR_ALLIES, ANNOUNCEMENT], _chat.IsInChannel);
            type = _chat.IsInChannel(other) ? other : GLOBAL;
        }
        Switch(type);
    }

    public override void Deselected()
    {
        base.Deselected();
        _chat.OnChannelStatusChange -= ChannelStatusChanged;
        _guilds.OnGuildDataChanged -= GuildChanged;
        _users.OnAllUserDetailsUpdated -= Arrange;
        _chat.Unsubscribe(Update, Channel);
        (Channel, _isFollowing, _messages, Entries) = (DEFAULT, false, [], []);
    }

    void RequestTab(int tab)
    {
        if (tab == TabBar.CurrentTab) return;
        ChatChannelType[] channels = tab switch
        {
            GuildTab => [GUILD],
            GlobalTab => [_chat.LastActiveGlobalChannel, GLOBAL, ANNOUNCEMENT],
            _ => [_chat.LastActiveWarChannel, GUILD_WAR, GUILD_WAR_ALLIES],
        };
        if (channels.Any(_chat.IsInChannel)) Switch(channels.First(_chat.IsInChannel));
        else _toasts.Show(new Toast { Description = tab == WarTab ? "chat.no_war_channel.toast" : "chat.no_channel.toast" });
    }

    /// <summary>Screens with a line of the chat show this channel from now on, too.</summary>
    public void Switch(ChatChannelType type)
    {
        if (IsOverBattle && type == ANNOUNCEMENT) type = GLOBAL;
        if (Channel != type)
        {
            _chat.Unsubscribe(Update, Channel);
            (_messages, _isFollowing) = ([], false);
            _reports.Reads(type);
        }
        Channel = Note.Channel = _chat.CurrentChannel = type;
        Note.MarkRead();
        if (type is GLOBAL or ANNOUNCEMENT) _chat.LastActiveGlobalChannel = type;
        if (type is GUILD_WAR or GUILD_WAR_ALLIES) _chat.LastActiveWarChannel = type;
        _settings.SetPreference(SettingsManager.CHAT_TAB, (int)type);
        if (!IsOverBattle) _news.AllowedNotification = type == GUILD ? [NotificationType.KICKED_FROM_GUILD] : [];
        TabBar.SelectTab(type switch { GUILD => GuildTab, GUILD_WAR or GUILD_WAR_ALLIES => WarTab, _ => GlobalTab });
        Follow();
    }

    void ChannelStatusChanged(ChatChannelType type, bool ready)
    {
        if (type != Channel) return;
        if (ready) Follow();
        else if (type != GLOBAL && !_chat.IsChannelUnlocked(type)) Switch(GLOBAL); // the next war's takes a moment to join
    }

    /// <summary>A note that is pinned before his eyes is no news.</summary>
    void GuildChanged()
    {
        Note.MarkRead();
        Arrange();
    }

    /// <summary>As soon as the player is in the channel.</summary>
    void Follow()
    {
        if (!_isFollowing && _chat.IsInChannel(Channel))
        {
            _isFollowing = true;
            _chat.Subscribe(Update, Channel);
        }
        Arrange();
    }

    void Update(IReadOnlyList<ChatMessage> messages)
    {
        _messages = messages;
        Arrange();
    }

    void Arrange()
    {
        Entries = _entries.Create(_messages, _chosen.GetValueOrDefault(Place, -1), canLeave: !IsOverBattle);
        TabBar.SetNotification(GuildTab, _guilds.ShouldNotifyAboutMessage && Channel != GUILD);
        TabBar.SetNotification(WarTab, _guilds.ShouldNotifyAboutWarMessage && TabBar.CurrentTab != WarTab);
        OnChange?.Invoke();
    }

    /// <summary>The time and what can be done about a message show on the chosen one alone.</summary>
    public void Choose(ChatEntry entry)
    {
        _chosen[Place] = entry.Message.Id;
        Arrange();
    }

    public void PostTeam() => _sparring.Post(Place.Channel, Place.Language, Place.Room);

    public Task<Result> SendMessage(string text) => _chat.SendMessage(text, Channel);

    async Task<Result> ChooseRoom()
    {
        var choice = _createChoice(null);
        return await _windows.Ask(choice, CancelOnDeselect()) ? await ChangeRoom(choice.Language, choice.Room) : Result.Ok;
    }

    async Task<Result> ChangeRoom(string language, int room)
    {
        if ((language, room) == (Language, Room)) return Result.Ok;
        var changed = await _chat.ChangeGlobalChannel(language, room);
        if (changed.Success) _reports.Reads(GLOBAL);
        return changed;
    }
}
