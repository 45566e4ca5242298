/*
 * Gathers the game's configuration tables under one root, from which callers reach a part by its
 * property. The parts are made together with the root and have no setter here, so a new
 * configuration has to fill the existing objects and cannot swap them. Tables refer to one another
 * by string ids; extension methods such as BuildDragon and GetRelicData take the whole root
 * because they join several tables. Lookups such as GetConfig, GetCost and GetExhaust answer a
 * missing entry with null, 0 and an empty text, so a gap in the data reaches the caller as a value
 * and not as an exception.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>
/// The static configuration of the game. One instance lives as long as the program: each configuration that arrives is read
/// into it after <see cref="ConfigTables.Clear"/>, so that whoever holds one of its parts sees the new content.
/// </summary>
public class GameConfig : ConfigTables
{
    /// <summary>Tells one configuration from the next; null until the first read.</summary>
    public string? VersionHash { get; set; }

    public GameItemsConfig GameItemsConfig { get; } = new();
    public TimedEffectsConfig TimedEffectsConfig { get; } = new();
    public CreaturesConfig CreaturesConfig { get; } = new();
    public BoostersConfig BoostersConfig { get; } = new();
    /// <summary>
    /// CreateSkillData looks here for active skills and in PassiveAbilitiesConfig for passive ones.
    /// An id that the chosen table lacks still gives a skill, with an empty icon and the default
    /// rarity.
    /// </summary>
    public SkillsConfig SkillsConfig { get; } = new();
    /// <summary>
    /// GetRelicData finds a relic's levels here by its PassiveEffectId; without them it returns
    /// nothing, even for a relic that RelicsConfig knows. The level is clamped to the list: with a
    /// MaxLevel of 10, a request for 12 picks the effect at index 9.
    /// </summary>
    public SkillsLevelsConfig SkillsLevelsConfig { get; } = new();
    public SkillsLevelsPricesConfig SkillsLevelsPricesConfig { get; } = new();
    public SkillbooksConfig SkillbooksConfig { get; } = new();
    public HexMapsConfig HexMapsConfig { get; } = new();
    public RegionsMapConfig RegionsMapConfig { get; } = new();
    public BattleActionsConfig BattleActionsConfig { get; } = new();
    public PickItemHexActionsConfig PickItemHexActionsConfig { get; } = new();
    /// <summary>
    /// A sum to the highest level leaves out that level's own entry: from level 3 with a top level
    /// of 5, the costs of 3 and 4 are added.
    /// </summary>
    public UpgradeCostsConfig CreatureUpgradeCostsConfig { get; } = new();
    public AscensionMaxLevelConfig AscensionMaxLevelConfig { get; } = new();
    /// <summary>
    /// Searched by ascension first, then by level; the gain is 0 when either has no entry.
    /// </summary>
    public UpgradeBurnXpPrizeConfig CreatureBurnXpConfig { get; } = new();
    public ScrollsConfig ScrollsConfig { get; } = new();
    public ExperienceItemsConfig ExperienceConfig { get; } = new();
    public HeroesSlotsExtensionConfig HeroesSlotsExtensionsConfig { get; } = new();
    public ArenaSlotsConfig ArenaSlotsConfig { get; } = new();
    /// <summary>
    /// A missing entry gives null here, while GearTakeOffCost answers 0, so callers must tell "no
    /// price" from a price of 0.
    /// </summary>
    public GearPriceConfig GearPriceConfig { get; } = new();
    public GearConfig GearConfig { get; } = new();
    public GearStatsConfig GearStatsConfig { get; } = new();
    public GearTakeOffCostConfigs GearTakeOffCost { get; } = new();
    public GearSetConfigs GearSetConfig { get; } = new();
    public GuildsConfig GuildsConfig { get; } = new();
    public GuildCheckInRewardsConfig GuildCheckInRewardsConfig { get; } = new();
    public TitansConfig TitansConfig { get; } = new();
    public ChatConfig ChatConfig { get; } = new();
    public InAppPurchasePackageConfig PackagesConfig { get; } = new();
    public InAppPurchaseSubscriptionConfig SubscriptionsConfig { get; } = new();
    public MarketPackageConfig MarketPackagesConfig { get; } = new();
    /// <summary>
    /// Levels are stored as changes on top of BaseStats: if level 3 sets Attack to 50 and level 4
    /// leaves it at 0, a dragon of level 4 still has 50.
    /// </summary>
    public DragonsConfig DragonsConfig { get; } = new();
    public StarsProgressConfig StarsProgressConfig { get; } = new();
    public PassiveAbilitiesConfig PassiveAbilitiesConfig { get; } = new();
    public PredefinedPackageIdsConfig PredefinedPackageIdsConfig { get; } = new();
    public AscensionItemsConfig ascensionItemsConfig { get; } = new();
    public PvpBattleConfig PvpBattleConfig { get; } = new();
    public BattlefieldConfig BattlefieldConfig { get; } = new();
    public CrystaliumConfig PvpCrystaliumConfig { get; } = new();
    public PvpLeaguesConfig PvpLeaguesConfig { get; } = new();
    public CreatureModsConfig CreatureMods { get; } = new();
    public InGameNotificationsConfig InGameNotificationsConfig { get; } = new();
    public DefenseBackgroundsConfig DefenseBackgroundsConfig { get; } = new();
    public SystemNotificationsConfig SystemNotificationsConfig { get; } = new();
    public RecipesConfig RecipesConfig { get; } = new();
    public PlaytimeRewardsConfig PlaytimeRewardsConfig { get; } = new();
    public ReferralsConfig ReferralsRewardsConfig { get; } = new();
    public LobbyMapConfig LobbyMapConfig { get; } = new();
    public ShardsConfig ShardsConfig { get; } = new();
    public ShardsConversionFactorsConfig ShardsConversionFactorsConfig { get; } = new();
    public ScrollsBoostsConfig ScrollsBoostsConfig { get; } = new();
    public AutoEquipConfig AutoEquipConfig { get; } = new();
    public AwakeningCostConfig AwakeningCostConfig { get; } = new();
    public LoadingScreensConfig LoadingScreensConfig { get; } = new();
    public LexiconRewardsConfig LexiconRewardsConfig { get; } = new();
    public MercySystemConfig MercySystemConfig { get; } = new();
    /// <summary>
    /// The Exhaust steps must be in rising order of UseCount, because GetExhaust takes the last one
    /// that fits: with steps at 2 and 4, a count of 3 gives the rule of step 2.
    /// </summary>
    public GuildWarConfig GuildWarConfig { get; } = new();
    public GuildWarIndividualChestConfig GuildWarIndividualChestConfig { get; } = new();
    public GuildWarPointsConfig GuildWarPointsConfig { get; } = new();
    public GuildWarTrapsConfig GuildWarTrapConfig { get; } = new();
    public GuildWarSiegeBoostersConfig GuildWarSiegeBoostersConfig { get; } = new();
    public GuildWarLobbyConfig GuildWarLobbyConfig { get; } = new();
    /// <summary>
    /// With 10 points for a claim and a bonus of 5, the first capture from another owner gives 15,
    /// and a later one 10.
    /// </summary>
    public GuildWarInteractiveFieldsConfig GuildWarInteractiveFieldsConfig { get; } = new();
    public ChestsRarityConfig ChestsRarityConfig { get; } = new();
    public NamedRewardsConfig NamedRewardsConfig { get; } = new();
    public PrestigeConfig PrestigeConfig { get; } = new();
    public OnboardingConfig OnboardingConfig { get; } = new();
    public QuestsConfig QuestsConfig { get; } = new();
    public PathOfDestinyConfig PathOfDestinyConfig { get; } = new();
    public ChallengesConfig ChallengesConfig { get; } = new();
    public TitanSwipeConfig TitanSwipeConfig { get; } = new();
    public MultibattleConfig MultibattleConfig { get; } = new();
    public WishlistConfig WishlistConfig { get; } = new();
    public RelicsConfig RelicsConfig { get; } = new();
    public GearRerollConfig GearRerollConfig { get; } = new();
    public RelicsLevelCostConfig RelicsLevelCostConfig { get; } = new();
    public RelicsSellRewardConfig RelicsSellRewardConfig { get; } = new();
    public ResourcesWithStarsConfig ResourcesWithStarsConfig { get; } = new();
    public DragonsTavernConfig DragonsTavernConfig { get; } = new();
    public DragonsTavernMissionsConfig DragonsTavernMissionsConfig { get; } = new();
    public LibraryCategoriesSectionsConfig LibraryCategoriesSectionsConfig { get; } = new();
    public SpecialGachaConfigs SpecialGachaConfigs { get; } = new();
    public MixersConfig MixersConfig { get; } = new();
    public SparringConfig SparringConfig { get; } = new();
    public GlobalHeroSkillTreeConfig GlobalHeroSkillTreeConfig { get; } = new();
    public XpBoostConfig XpBoostConfig { get; } = new();
    public TeamsSelectionConfig TeamsSelectionConfig { get; } = new();
}
