using Thornvale.Client.App;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Switches;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Services.Guilds;

/// <summary>
/// The player's guild: it keeps the live <see cref="GuildDetails"/> current, answers who may do what, and sends all requests about guilds. Each returns its
/// <see cref="Result"/>: hand it to the button.
/// </summary>
public sealed partial class GuildsService(
    GuildDetails guild,
    Gamestate gamestate,
    GameConfig config,
    IUserAccount account,
    ActiveFeaturesService features,
    UserDetailsService userDetails,
    GuildMessages messages,
    GetGuildStateBroadcast guildState,
    ConnectionLifeCycle connection,
    IServerClock clock,
    SignalBus signals) : IInitialize, IDisposable
{
    readonly List<IDisposable> _subscriptions = [];
    bool _isGetGuildInProgress, _fullGuildReceived;
    string _lastGuild = "";

    /// <summary>The loaded guild has changed. Who leaves his guild hears of it by the gamestate.</summary>
    public event Action? OnGuildDataChanged;

    public void Initialize()
    {
        connection.OnConnectionInitialized += FetchGuild;
        guildState.OnResponse += GuildPushed;
        _subscriptions.Add(signals.Subscribe<OnFullGuildChangedSignal>(() =>
        {
            _fullGuildReceived = true;
            Announce();
        }));
        _subscriptions.Add(signals.Subscribe<OnGuildChangedSignal>(Announce));
        _subscriptions.Add(signals.Subscribe<OnGamestateChangedSignal>(() =>
        {
            // The guild comes before the player's own state says that it is his.
            if (_lastGuild == gamestate.ClanId) return;
            _lastGuild = gamestate.ClanId;
            Announce();
        }));
        _subscriptions.Add(clock.Subscribe(FetchWhenOutdated));
    }

    public void Dispose()
    {
        connection.OnConnectionInitialized -= FetchGuild;
        guildState.OnResponse -= GuildPushed;
        foreach (var subscription in _subscriptions) subscription.Dispose();
    }

    /// <summary>The player's guild is here.</summary>
    public bool IsInGuild => gamestate.ClanId.Length > 0 && gamestate.ClanId == guild.Id;

    /// <summary>The guild has arrived with its titan, or the player has none.</summary>
    public bool IsGuildSynchronized => gamestate.ClanId.Length == 0 || gamestate.ClanId == guild.Id && guild.RaidBoss != null;

    public bool IsGuildUnlocked => gamestate.OnBoardProgress.IsUnlocked(ContentType.GUILD);
    public bool BetterTitansRewardsInfoEnabled => features.IsFeatureActive(Features.BETTER_TITANS_REWARDS_INFO);

    /// <summary>A titan's reward, a reward for checking in, or the day's check-in waits for the player.</summary>
    public bool HasSomethingToCollect => IsInGuild && (CanCheckIn || IsCheckInRewardReady || IsRaidBossRewardReady);

    public int GetItemAmount(string itemName) => guild.GameItems.Find(item => item.Name == itemName)?.Amount ?? 0;

    /// <summary>What each member has done for an event of the guild, by user id.</summary>
    public IReadOnlyDictionary<int, int> GetGuildMembersContribution(string eventId) =>
        guild.Events.GetValueOrDefault(eventId)?.UsersContributionPoints ?? [];

    void FetchGuild()
    {
        if (!_isGetGuildInProgress) GetGuild().Forget();
    }

    /// <summary>What ends by the clock begins anew on the server, and another guild than the loaded one is the player's by now.</summary>
    void FetchWhenOutdated(long now)
    {
        if (gamestate.ClanId.Length == 0) return;
        if (gamestate.ClanId != guild.Id || now >= guild.RaidBoss?.EndTimestamp || now >= guild.CheckInRewards.NextRewardTimestamp) FetchGuild();
    }

    void GuildPushed(GetGuildStateBroadcast.ResponseType push) => Announce();

    void Announce()
    {
        if (IsInGuild && _fullGuildReceived) OnGuildDataChanged?.Invoke();
    }
}
