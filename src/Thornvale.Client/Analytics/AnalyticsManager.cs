namespace Thornvale.Client.Analytics;

/// <summary>
/// The one way to report what happened: <c>analytics.Send(analytics.ShopEvents.TabSwitch(category))</c>. Features know their
/// builder and no tracker, and never notice one that fails.
/// </summary>
public sealed class AnalyticsManager(AnalyticsContext context, IEnumerable<IAnalyticsTracker> trackers, ILog log)
{
    readonly IAnalyticsTracker[] _trackers = [.. trackers];

    public AdEvents AdEvents { get; } = new(context);
    public AwakeningEvents AwakeningEvents { get; } = new(context);
    public ChatEvents ChatEvents { get; } = new(context);
    public CodeEvents CodeEvents { get; } = new(context);
    public ConnectionEvents ConnectionEvents { get; } = new(context);
    public CrmEvents CrmEvents { get; } = new(context);
    public DeepLinkEvents DeepLinkEvents { get; } = new(context);
    public DiscordEvents DiscordEvents { get; } = new(context);
    public DragonsEvents DragonsEvents { get; } = new(context);
    public DragonsTavernEvents DragonsTavernEvents { get; } = new(context);
    public FusionEvents FusionEvents { get; } = new(context);
    public GameEvents GameEvents { get; } = new(context);
    public GamePreparationEvents GamePreparationEvents { get; } = new(context);
    public GuildEvents GuildEvents { get; } = new(context);
    public GuildWarEvents GuildWarEvents { get; } = new(context);
    public HelpEvents HelpEvents { get; } = new(context);
    public HeroSkillTreeEvents HeroSkillTreeEvents { get; } = new(context);
    public IndexEvents IndexEvents { get; } = new(context);
    public MixerEvents MixerEvents { get; } = new(context);
    public NotificationEvents NotificationEvents { get; } = new(context);
    public PortalEvents PortalEvents { get; } = new(context);
    public ProfileEvents ProfileEvents { get; } = new(context);
    public PvpEvents PvpEvents { get; } = new(context);
    public ReferralsEvents ReferralsEvents { get; } = new(context);
    public SettingsEvents SettingsEvents { get; } = new(context);
    public ShopEvents ShopEvents { get; } = new(context);
    public SocialEvents SocialEvents { get; } = new(context);
    public SparringEvents SparringEvents { get; } = new(context);
    public StarsEvents StarsEvents { get; } = new(context);
    public StoryEvents StoryEvents { get; } = new(context);
    public TimerEvents TimerEvents { get; } = new(context);
    public TournamentEvents TournamentEvents { get; } = new(context);

    public void Send(AnalyticsEvent? analyticsEvent)
    {
        // Whoever plays on behalf of another one leaves no trace in that one's figures.
        if (analyticsEvent == null || analyticsEvent.Properties.GetValueOrDefault("Player_ID") is "-1") return;
        analyticsEvent.AddParam("Timestamp_id", context.Now.ToUnixTimeMilliseconds());
        foreach (var tracker in _trackers)
            try { tracker.Send(analyticsEvent); }
            catch (Exception e) { log.Error($"{tracker.GetType().Name} failed with the event {analyticsEvent.Name}", e); }
    }
}
