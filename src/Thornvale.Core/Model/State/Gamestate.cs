using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Model.State;

/// <summary>
/// Everything that the server keeps for the player. There is one for the life of the program, and neither it nor its parts are
/// ever replaced: each reply is merged into them, so that whoever holds a part sees the change. Each part is stored under its name, which has to stay.
/// </summary>
public class Gamestate
{
    public string[] ActiveFeatures { get; set; } = [];
    public PlayerGameItems GameItems { get; set; } = new();
    public NormalRegionsMap NormalRegions { get; set; } = new();
    public HardRegionsMap HardRegions { get; set; } = new();
    public BrutalRegionsMap BrutalRegions { get; set; } = new();
    public InfernoRegionsMap InfernoRegions { get; set; } = new();
    public PlayerCommander Commander { get; set; } = new();
    public PlayerTeams Teams { get; set; } = new();
    public GameProperties GameProperties { get; set; } = new();
    public PlayerRegenerators Regenerators { get; set; } = new();
    public DailyMissions DailyMissions { get; set; } = new();
    public WeeklyMissions WeeklyMissions { get; set; } = new();
    public MonthlyMissions MonthlyMissions { get; set; } = new();
    public GameCalendars Calendars { get; set; } = new();
    public PlayerInboxRewardsCollection InboxRewardsCollection { get; set; } = new();
    public PlayerInboxMessages InboxMessages { get; set; } = new();
    public InGameNotifications NotificationCollection { get; set; } = new();
    public Markets Markets { get; set; } = new();
    public CustomMarket CustomMarket { get; set; } = new();
    public Arena Arena { get; set; } = new();
    public GearCollection GearCollection { get; set; } = new();
    public PreparedGearCollection PreparedGearCollection { get; set; } = new();
    public ClaimedPromotionList ClaimedPromotionList { get; set; } = new();
    public MainHeroCollection HeroCollection { get; set; } = new();
    public PackageLimitList PackageLimitList { get; set; } = new();
    public SubscriptionList Subscriptions { get; set; } = new();
    public OnBoardProgress OnBoardProgress { get; set; } = new();
    public SpecialItems SpecialItems { get; set; } = new();
    public EventsCollection EventsCollection { get; set; } = new();
    public PlaytimeRewards PlaytimeRewards { get; set; } = new();
    public Referrals Referrals { get; set; } = new();
    public ShardCollection ShardCollection { get; set; } = new();
    public LexiconRewards LexiconRewards { get; set; } = new();
    public GuildWars Wars { get; set; } = new();
    public BattlePass BattlePass { get; set; } = new();
    public PitySystem PitySystem { get; set; } = new();
    public PathOfDestiny PathOfDestiny { get; set; } = new();
    public Challenges Challenges { get; set; } = new();
    public Wishlist Wishlist { get; set; } = new();
    public RelicsCollection RelicsCollection { get; set; } = new();
    public LongRunningProcessCollection RunningProcesses { get; set; } = new();
    public TemporaryAccountBoostersCollection TemporaryAccountBoosters { get; set; } = new();
    public DragonsTavern DragonsTavern { get; set; } = new();
    public Sparring SparringData { get; set; } = new();
    public int[] BlockedUsers { get; set; } = [];
    public string[] SpecialGachasSeen { get; set; } = [];
    public DragonCollection DragonCollection { get; set; } = new();
    /// <summary>The heroes and relics that the player has discovered.</summary>
    [Replaced] public List<string> HeroesIndex { get; set; } = [];
    [Replaced] public List<string> RelicsIndex { get; set; } = [];
    [Replaced] public CrmPromotionList ActiveCrmPromotions { get; set; } = new();
    public CrystaliumState PvpCrystalium { get; set; } = new();
    public PvpBattlesOffensiveHistory PvpBattlesOffensiveHistory { get; set; } = new();
    public PvpBattlesDefensiveHistory PvpBattlesDefensiveHistory { get; set; } = new();
    public PvpData PvpData { get; set; } = new();
    public RefreshStamps Stamps { get; set; } = new();
    public ServerMaintenance ServerMaintenance { get; set; } = new();
    public DirtableData DirtableData { get; set; } = new();
    public ArenaPvpParticipantData ArenaPvpParticipantData { get; set; } = new();
    public ArenaDailyChestsData ArenaDailyChestsData { get; set; } = new();
    public string[] ScheduledOnboarding { get; set; } = [];
    [JsonProperty("abTests")] public ABTest[] ABTests { get; set; } = [];
    [JsonProperty("clanMembershipStatuses")] public GuildMembershipStatus GuildMembershipStatus { get; set; } = new();
    [JsonProperty("globalChatChannels")] public string[] GlobalChatChannels { get; set; } = [];
    /// <summary>The player's guild.</summary>
    [JsonProperty("clanId")] public string ClanId { get; set; } = "";
    [JsonProperty("heroId")] public int HeroId { get; set; }
    public string[] IndividualChestTypesToClaim { get; set; } = [];

    /// <summary>Forgets what must not pass from one account to the next; all else waits for the server's word.</summary>
    public void Clear()
    {
        GameProperties.SetProperties([]);
        OnBoardProgress.Reset();
        PitySystem.Reset();
        Referrals.ClaimedRewards.Clear();
        NotificationCollection.ForgetRemoved();
    }
}
