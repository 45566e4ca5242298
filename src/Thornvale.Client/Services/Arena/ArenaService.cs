using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Arena;

/// <summary>The places where heroes train.</summary>
public sealed class ArenaService(Gamestate gamestate, GameConfig config, ActiveFeaturesService features,
    ArenaAssignHeroToSlotMessage assign, ArenaCollectHeroMessage collect, ArenaUnlockSlotMessage unlock, ArenaUpgradeSlotMessage upgrade)
{
    /// <summary>The player's prime boost helps.</summary>
    public bool IsFaster => features.IsFeatureActive(Features.FASTER_TRAINING_PRIME) && gamestate.Commander.VipBoost is { Active: true };

    /// <summary>What a hero learns there in an hour.</summary>
    public float GetHourlyGain(ArenaSlot slot, Creature hero) => config.ArenaSlotsConfig.GetHourlyGain(slot.SlotLevel, hero.Ascension, IsFaster);

    /// <summary>How much more everybody learns in a yard of this level than in one of the level before, as a fraction.</summary>
    public float GetGainOf(SlotUpgradeConfig upgrade)
    {
        float GainAt(int level) => config.ArenaSlotsConfig.SlotsLevelConfig.Find(slot => slot.SlotLevel == level)?.ExperienceGain.Sum(gain => gain.Gain) ?? 0;
        return GainAt(upgrade.SlotLevel) / GainAt(upgrade.SlotLevel - 1) - 1;
    }

    /// <summary>How far the hero is on his way to the next level, from 0 to 1.</summary>
    public float GetProgress(ArenaSlot slot, Creature hero, long serverTime)
    {
        var needed = config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level);
        if (needed <= 0) return 1;
        var gained = TrainingRules.GetExperience(GetHourlyGain(slot, hero), serverTime - slot.BeginTimestamp);
        return Math.Clamp((gained + hero.Experience) / (float)needed, 0, 1);
    }

    /// <summary>Whoever trains there leaves with what he has learnt.</summary>
    public async Task<Result> AssignHeroToSlot(int heroId, int slotId) => await assign.SendAsync(new() { HeroId = heroId, SlotId = slotId });

    /// <param name="reassign">He takes his new level and goes on; otherwise he leaves.</param>
    public async Task<Result> CollectHero(int slotId, bool reassign) => await collect.DecideAsync(new() { SlotId = slotId, Reassign = reassign });
    public async Task<Result> UnlockSlot(int slotId) => await unlock.SendAsync(new() { SlotId = slotId });
    public async Task<Result> UpgradeSlot(int slotId) => await upgrade.SendAsync(new() { SlotId = slotId });
}
