namespace Thornvale.Server.World;

/// <summary>All that a world consists of.</summary>
/// <param name="Config">What players' clients know, too.</param>
public sealed record WorldContent(GameConfig Config, Translations Translations)
{
    public Switches Switches { get; init; } = new([], []);
    public Economy Economy { get; init; } = new();
    /// <summary>By id. Players' clients ask for those that they show.</summary>
    public IReadOnlyDictionary<string, HeroSkillTreeConfig> SkillTrees { get; init; } = new Dictionary<string, HeroSkillTreeConfig>();
    /// <summary>What is special about a battle, by its id. Players hear of it when they ask, or when they fight there.</summary>
    public IReadOnlyDictionary<string, List<BattleSpecialRule>> BattleRules { get; init; } = new Dictionary<string, List<BattleSpecialRule>>();
    /// <summary>By the market's id.</summary>
    public IReadOnlyDictionary<string, MarketPlan> Markets { get; init; } = new Dictionary<string, MarketPlan>();
    public CustomMarketPlan CustomMarket { get; init; } = new();
    public SummonWeek SummonWeek { get; init; } = new();
    public IReadOnlyDictionary<string, OfferPlan> Offers { get; init; } = new Dictionary<string, OfferPlan>();
    public CompanyPlan Company { get; init; } = new();
    public MissionsPlan Missions { get; init; } = new();
    public IReadOnlyDictionary<string, EventPlan> Events { get; init; } = new Dictionary<string, EventPlan>();
    public CalendarsPlan Calendars { get; init; } = new();
    /// <summary>By the code in capital letters.</summary>
    public IReadOnlyDictionary<string, CodePlan> Codes { get; init; } = new Dictionary<string, CodePlan>();
    public FirstBattle FirstBattle { get; init; } = new();
    public CreatureBuilder Creatures { get; init; } = new(Config, new Profiles());
}
