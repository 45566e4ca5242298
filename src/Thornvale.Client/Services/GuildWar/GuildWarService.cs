using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>
/// The war of the player's guild: it follows the phases, loads what each of them needs, and tells the screens what the player may do. Requests return their
/// <see cref="Result"/>: hand it to the button. What they change arrives with a push, and <see cref="OnChange"/> tells of it.
/// </summary>
public sealed partial class GuildWarService(
    GuildsService guilds,
    GuildDetails guild,
    GuildWarState state,
    Gamestate gamestate,
    GameConfig config,
    ActiveFeaturesService features,
    UserDetailsService userDetails,
    GuildWarMessages messages,
    WarSquadMessages squadMessages,
    WarBattleMessages battleMessages,
    WarShopMessages shopMessages,
    WarRewardMessages rewardMessages,
    GetWarStateBroadcast warState,
    IServerClock clock,
    SignalBus signals) : IInitialize, IDisposable
{
    readonly List<IDisposable> _subscriptions = [];
    readonly Patience _phasePatience = new(), _dataPatience = new();
    WarPhase _currentPhase;
    string _clan = "";
    string[][] _mapConnections = [];
    RequestWarCompleteDataMessage.GuildInfo? _ourGuildInfo, _opponentGuildInfo;
    Dictionary<string, int> _siegeBoosters = [];
    bool _hasWarData, _hasOpponentData, _isLoading, _wasDisconnected;

    /// <summary>What is being loaded may be older than the push.</summary>
    bool _wasPushedMeanwhile;

    /// <summary>They come to the guild's own when it takes the treasure house.</summary>
    public int BonusTreasureChests { get; private set; }

    /// <summary>What the war's screens show may be different now.</summary>
    public event Action? OnChange;

    GuildWarDetails Details => guild.WarData;

    public void Initialize()
    {
        guilds.OnGuildDataChanged += GuildChanged;
        warState.OnResponse += WarStateChanged;
        userDetails.OnAllUserDetailsUpdated += ProfilesCame;
        _subscriptions.Add(signals.Subscribe<OnConnectionStateChangedSignal>(ConnectionChanged));
        _subscriptions.Add(signals.Subscribe<OnGamestateChangedSignal>(ForgetOtherClan));
        _subscriptions.Add(clock.Subscribe(Tick));
    }

    public void Dispose()
    {
        guilds.OnGuildDataChanged -= GuildChanged;
        warState.OnResponse -= WarStateChanged;
        userDetails.OnAllUserDetailsUpdated -= ProfilesCame;
        _subscriptions.DisposeAndClear();
    }

    /// <summary>Until the result is disposed.</summary>
    public IDisposable SubscribeForChanges(Action onChange)
    {
        OnChange += onChange;
        return new GenericDisposable(() => OnChange -= onChange);
    }

    public string GuildId => gamestate.ClanId;
    public int CurrentUserId => gamestate.HeroId;
    public string CurrentWarId => state.Id.Length > 0 ? state.Id : Details.CurrentWarLocationId;
    public WarPhase CurrentPhase => Details.Phase;
    public long CurrentPhaseEndTimestamp => Details.CurrentPhaseEndTimestamp;

    /// <summary>The fields and both guilds are here. Without them the war's map shows nothing yet.</summary>
    public bool HasWarData => _hasWarData;

    public bool IsGuildRegisteredForWar() => Details.IsSigned;
    public bool IsGuildWarUnlocked() => guilds.IsGuildUnlocked && guilds.IsInGuild;
    public bool IsGuildWarHistoryEmpty() => gamestate.Wars.WarsHistory.Count == 0;

    public string GetGuildId(GuildSource source) => source == GuildSource.PLAYER ? guild.Id : _opponentGuildInfo?.GuildId ?? "";

    /// <summary>Both are empty for an opponent who is not known yet.</summary>
    public (string Name, string Banner) GetBasicGuildInfo(GuildSource source) =>
        source == GuildSource.PLAYER ? (guild.Name, guild.Banner) : (_opponentGuildInfo?.Name ?? "", _opponentGuildInfo?.Banner ?? "");

    public int GetMaxPlayerSquads() => config.GuildWarConfig.MaxPlayerSquads;
    public int GetMaxGuildSquads() => config.GuildWarConfig.MaxPlayerSquads * guild.MaxMembers;
    public int GetMaxUniqueHeroesAmount() => config.GuildWarConfig.MaxUniqueAttackingHeroes;
    public int GetMaxHeroesInTeam() => config.GuildWarConfig.MaxHeroesInTeam;
    public int GetAutoSaveStepCount() => config.GuildWarConfig.AutoSaveStepCount;

    public bool CanStartBattle(long now) => CurrentPhase == WarPhase.WAR && now + config.GuildWarConfig.BattleDurationGracePeriod < CurrentPhaseEndTimestamp;

    /// <summary>A battle that begins now may be cut off by the end of the war.</summary>
    public bool IsWarAtFinish(long now) => CurrentPhase == WarPhase.WAR && CurrentPhaseEndTimestamp < now + config.GuildWarConfig.BattleMaxDuration;

    void GuildChanged()
    {
        ForgetOtherClan();
        if (_currentPhase != CurrentPhase) PhaseChanged();
        OnChange?.Invoke();
    }

    void PhaseChanged()
    {
        _currentPhase = CurrentPhase;
        _phasePatience.Reset();
        signals.Fire(new OnWarPhaseChangedSignal(CurrentWarId, _currentPhase));
        if (_currentPhase != WarPhase.WAR) ClearWarData(); // until then another opponent may come
        _dataPatience.Reset();
        LoadWhatIsMissing();
    }

    void ClearWarData()
    {
        (_hasWarData, _mapConnections, _siegeBoosters) = (false, [], []);
        (_hasOpponentData, _ourGuildInfo, _opponentGuildInfo) = (false, null, null);
        state.Clear();
    }

    /// <summary>What belongs to another guild is nothing to the player any more.</summary>
    void ForgetOtherClan()
    {
        if (_clan == gamestate.ClanId) return;
        _clan = gamestate.ClanId;
        _currentPhase = WarPhase.UNDEFINED;
        ClearWarData();
        InvalidateRewardsCache();
        OnChange?.Invoke();
    }

    void WarStateChanged(GetWarStateBroadcast.ResponseType push)
    {
        if (!guilds.IsInGuild) return;
        _wasPushedMeanwhile |= _isLoading;
        if (!_hasWarData && state.Started) LoadWhatIsMissing();
        OnChange?.Invoke();
    }

    /// <summary>Those who are shown may have a name and a face now, also in past wars of a guild that the player has left.</summary>
    void ProfilesCame() => OnChange?.Invoke();

    void ConnectionChanged(OnConnectionStateChangedSignal signal)
    {
        if (signal.Connected && _wasDisconnected && CurrentPhase == WarPhase.WAR) RefreshWarData().Forget();
        _wasDisconnected = !signal.Connected
            && (_wasDisconnected || signal.State is OnConnectionStateChangedSignal.StateType.DISCONNECTED or OnConnectionStateChangedSignal.StateType.RECONNECTING);
    }

    void Tick(long now)
    {
        if (!guilds.IsInGuild || CurrentPhase == WarPhase.UNDEFINED) return;
        if (CurrentPhaseEndTimestamp < now && _phasePatience.IsOver(now)) guilds.GetGuild().Forget();
        if (IsSomethingMissing && _dataPatience.IsOver(now)) LoadWhatIsMissing();
    }

    bool IsSomethingMissing => _currentPhase == WarPhase.WAR ? !_hasWarData : _currentPhase is WarPhase.PREPARATION or WarPhase.PLANNING && !_hasOpponentData;

    void LoadWhatIsMissing()
    {
        if (!IsSomethingMissing || _isLoading) return;
        (_currentPhase == WarPhase.WAR ? RefreshWarData() : RefreshOpponentData()).Forget();
    }

    async Task RefreshWarData()
    {
        if (_isLoading) return;
        (_isLoading, _wasPushedMeanwhile) = (true, false);
        try
        {
            var reply = await messages.CompleteData.SendAsync(new());
            if (!reply.Success || CurrentPhase != WarPhase.WAR) return;
            var war = reply.Response;
            foreach (var info in war.Guilds) Take(info);
            // They are known by the time when somebody looks at them.
            foreach (var player in guild.MembersIds.Concat(_opponentGuildInfo?.Players?.Select(opponent => opponent.UserId) ?? []))
                userDetails.GetUserDetails(player, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
            (_mapConnections, _siegeBoosters, BonusTreasureChests) = (war.MapConnections, war.SiegeBoosters, war.BonusTreasureChestAmount);
            _hasWarData = _hasOpponentData = _mapConnections.Length > 0;
            state.UpdateFrom(war.WarState);
            if (_wasPushedMeanwhile) await messages.State.SendAsync(new());
            OnChange?.Invoke();
        }
        finally { _isLoading = false; }
    }

    async Task RefreshOpponentData()
    {
        _isLoading = true;
        try
        {
            var reply = await messages.OpponentData.SendAsync(new());
            if (!reply.Success || !IsSomethingMissing) return;
            foreach (var info in reply.Response.Guilds) Take(new() { GuildId = info.GuildId, Name = info.Name, Banner = info.Banner });
            _hasOpponentData = true;
            OnChange?.Invoke();
        }
        finally { _isLoading = false; }
    }

    void Take(RequestWarCompleteDataMessage.GuildInfo info)
    {
        if (info.GuildId == gamestate.ClanId) _ourGuildInfo = info;
        else _opponentGuildInfo = info;
    }

    /// <summary>Has the war's state sent anew.</summary>
    public async Task<Result> SendRefreshWarStateRequest() => await messages.State.SendAsync(new());
}
