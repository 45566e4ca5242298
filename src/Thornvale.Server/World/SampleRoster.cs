using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>Somebody who owns nothing: enough for battles whose teams are given, with dragons that nobody has to own.</summary>
sealed class SampleRoster(GameConfig config) : IPlayerRoster
{
    const int Unowned = -1;

    public Creature? GetHero(int heroId) => null;
    public int GetItemAmount(string itemId) => 0;
    public DragonData GetOwnedDragon(int dragonId) => default;

    public DragonData BuildDragon(string dragonConfigId, int level)
    {
        if (config.DragonsConfig.GetConfig(dragonConfigId) is not { } dragon)
            return default;
        var stats = dragon.GetStats(level);
        return new DragonData
        {
            DragonId = Unowned,
            DragonConfigId = dragonConfigId,
            AppearanceId = dragon.AppearanceId,
            Color = dragon.Color,
            Level = stats.Level,
            Stars = stats.Stars,
            Attack = stats.Attack,
            CriticalRateFactor = stats.CriticalRateFactor,
            CriticalDamageFactor = stats.CriticalDamageFactor,
            SkillsData =
            [
                new DragonData.SkillData { Id = stats.SkillConfigId, Unlocked = true },
                .. new[] { stats.PassiveConfigId1, stats.PassiveConfigId2 }
                    .Where(id => !string.IsNullOrEmpty(id))
                    .Select(id => new DragonData.SkillData { Id = id, Unlocked = true, IsPassive = true }),
            ],
        };
    }
}
