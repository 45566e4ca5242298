/*
 * Keeps the tavern's missions as a list that JSON can fill, and finds one by its id through a
 * TableIndex, which checks on each lookup whether its dictionary still fits the list.
 */
namespace Thornvale.Core.Model.Config;

public class DragonsTavernMissionsConfig : List<DragonsTavernMissionConfig>
{
    readonly TableIndex<string, DragonsTavernMissionConfig> _byId = new(mission => mission.Id);

    /// <summary>
    /// Null for a null or unknown id; of two missions with the same id the first wins.
    /// </summary>
    public DragonsTavernMissionConfig? GetConfig(string? missionId) => _byId.Find(this, missionId);
}

public class DragonsTavernMissionConfig
{
    public string Id { get; set; } = "";
    public int Difficulty { get; set; }

    /// <summary>In seconds.</summary>
    public long Duration { get; set; }
    public int RequiredHeroesCount { get; set; }
    public RewardItem BasePrize { get; set; } = new();
    public RewardItem BaseBonusPrize { get; set; } = new();
    public RewardItem PassPrize { get; set; } = new();
    public RewardItem BonusPassPrize { get; set; } = new();

    [JsonConverter(typeof(TavernMissionsRequirementsConfigsConverter))]
    public IReadOnlyList<ITavernMissionRequirementConfig> Requirements { get; set; } = [];
}
