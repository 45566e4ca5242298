using Thornvale.Client.Contracts.Chat;
using static Thornvale.Client.Contracts.Chat.ChatChannelType;

namespace Thornvale.Client.Services.Chat;

public sealed partial class ChatService
{
    /// <summary>Seconds until a refused channel is asked for again.</summary>
    const int Patience = 60;

    /// <summary>The code of a translation's own room. Who has none meets everybody.</summary>
    const string LanguageKey = "chat.channel.default"; // no text in English

    readonly CancellationTokenProvider _joins = new();
    readonly Dictionary<ChatChannelType, long> _refused = [];
    readonly HashSet<string> _leaving = [];
    bool _isJoining;

    /// <summary>Everybody reads the room for all, and the war's channels while there are any.</summary>
    void Refresh()
    {
        InitializeAll();
        LeaveOldWarChannels();
        if (gamestate.ScheduledOnboarding.Length > 0 || _isJoining || gamestate.HeroId == 0) return;
        if (Array.Find(Types, IsMissing) is var type && IsMissing(type)) Join(type).Forget();
    }

    bool IsMissing(ChatChannelType type) => _refused.GetValueOrDefault(type) <= clock.CurrentServerTime && type switch
    {
        GLOBAL => GetChatIdFromGamestate(GLOBAL).Length == 0,
        ANNOUNCEMENT => features.IsFeatureActive(Features.ANNOUNCEMENT_CHAT) && GetChatIdFromGamestate(ANNOUNCEMENT).Length == 0,
        GUILD_WAR or GUILD_WAR_ALLIES => IsChannelUnlocked(type) && !IsInChannel(type),
        _ => false,
    };

    void JoinAgain(long now)
    {
        var due = _refused.Where(refused => refused.Value <= now).Select(refused => refused.Key).ToArray();
        foreach (var type in due) _refused.Remove(type);
        if (due.Length > 0) Refresh();
    }

    Task<Result> Join(ChatChannelType type) => Join(type, type switch
    {
        GLOBAL => new() { Type = "global", Language = texts.HasText(LanguageKey) ? texts.GetText(LanguageKey) : Everybody, Channel = 1 },
        ANNOUNCEMENT => new() { Type = "announcement" },
        GUILD_WAR => new() { Type = "guild_war", Id = _channels[type].Id },
        _ => new() { Type = "guild_war_allies", Id = _channels[type].Id },
    });

    async Task<Result> Join(ChatChannelType type, ChatJoinRequest request)
    {
        _isJoining = true;
        _refused[type] = clock.CurrentServerTime + Patience; // a refusal raises the gamestate signal, too
        Result result;
        try { result = await requests.Join.SendAsync(request, _joins.GetCancellationToken()); }
        finally { _isJoining = false; }
        if (result.Success) _refused.Remove(type);
        Refresh();
        if (result.Success && type is GUILD_WAR or GUILD_WAR_ALLIES) RefreshChannelHistory(type).Forget(); // known before, but only now open to him
        OnChannelStatusChange?.Invoke(type, IsInChannel(type));
        signals.Fire(new OnJoinedChatChannelSignal());
        return result;
    }

    /// <summary>The server takes him out of the room in which he was.</summary>
    public Task<Result> ChangeGlobalChannel(string language, int number) => Join(GLOBAL, new() { Type = "global", Language = language, Channel = number });

    void LeaveOldWarChannels()
    {
        if (_isJoining) return;
        foreach (var id in gamestate.GlobalChatChannels.Where(IsOfWar).Where(id => !IsCurrent(GUILD_WAR, id) && !IsCurrent(GUILD_WAR_ALLIES, id)))
            if (_leaving.Add(id)) Leave(id).Forget();

        bool IsCurrent(ChatChannelType type, string id) => _channels[type].Id == id && IsChannelUnlocked(type);
    }

    async Task Leave(string id)
    {
        var result = await requests.Leave.SendAsync(new() { ChannelId = id });
        if (result.Success) _leaving.Remove(id); // a refusal would come again at once
    }

    void ForgetJoins()
    {
        _joins.Cancel();
        _refused.Clear();
        _leaving.Clear();
        _isJoining = false;
    }
}
