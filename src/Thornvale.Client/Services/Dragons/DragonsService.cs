using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Dragons;

/// <summary>The player's dragons, and all others, as screens and battles want them. What levels give and cost tells <see cref="DragonConfig"/>.</summary>
public sealed class DragonsService(Gamestate gamestate, GameConfig config, DragonLevelUpMessage dragonLevelUpMessage)
{
    DragonCollection Dragons => gamestate.DragonCollection;

    public DragonConfig? GetDragonConfig(string dragonConfigId) => config.DragonsConfig.GetConfig(dragonConfigId);

    public DragonData BuildDragon(string? dragonConfigId, int level, int dragonId = DragonBuilder.Unowned) => config.BuildDragon(dragonConfigId, level, dragonId);
    public DragonData BuildDragon(SimpleDragon dragon) => BuildDragon(dragon.DragonConfigId, dragon.Level);
    public DragonData BuildDragon(Dragon? dragon) => dragon == null ? default : BuildDragon(dragon.DragonConfigId, dragon.Level, dragon.Id);

    /// <returns>The empty dragon when the player has none such.</returns>
    public DragonData GetOwnedDragon(string dragonConfigId) => BuildDragon(Dragons.DragonWithConfigId(dragonConfigId));
    public DragonData GetOwnedDragon(int dragonId) => BuildDragon(Dragons.GetItem(dragonId));
    public DragonData DefaultOwnedDragon() => BuildDragon(Dragons.AllItemsEnumerable.FirstOrDefault());

    /// <summary>All that there are: those of the player as they are, the others at their first level.</summary>
    public DragonData[] GetAllDragons() =>
        [.. config.DragonsConfig.Select(dragon => GetOwnedDragon(dragon.DragonConfigId) is { Invalid: false } own ? own : BuildDragon(dragon.DragonConfigId, 1))];

    /// <summary>The map whose last chest for stars holds the dragon.</summary>
    public string? FindRegionOf(string dragonConfigId) =>
        config.StarsProgressConfig.Maps.Find(map => map.Tiers.Exists(tier => tier.Rewards.Exists(reward => reward.Name == dragonConfigId)))?.Id;

    /// <summary>The day on which a calendar gives the dragon.</summary>
    public int? FindGiftDayOf(string dragonConfigId) => gamestate.Calendars.Calendars.Where(calendar => !calendar.Completed)
        .SelectMany(calendar => calendar.Config.Days).FirstOrDefault(day => day.Prize.Name == dragonConfigId)?.Id;

    /// <summary>For battles that developers set up.</summary>
    public DragonData[] DebugGetAllUnlockedDragons() =>
        [.. config.DragonsConfig.Select((dragon, index) => BuildDragon(dragon.DragonConfigId, dragon.BaseStats.Level, index + 1))];

    public List<DragonData.SkillData> GetSkillWithUpgradesData(string skillId, string dragonConfigId, int level) =>
        config.GetSkillWithUpgrades(skillId, dragonConfigId, level);

    public Task<ResponseMessageResult<DragonLevelUpMessage.Response>> LevelUpDragon(int dragonId, int desiredLevel, CancellationToken token = default) =>
        dragonLevelUpMessage.DecideAsync(new() { DragonId = dragonId, DesiredLevel = desiredLevel }, token);
}
