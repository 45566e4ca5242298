using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Somebody in a running battle, as he is at this moment.</summary>
public sealed partial class CreatureWindowManager
{
    public Task OpenBattleCreatureWindow(CreatureBattleState creature, BattleType battleType)
    {
        bool enemy = creature.Team == BattleTeam.ENEMIES, duel = battleType is BattleType.PVP_OFFENSE or BattleType.PVP_DEFENSE;
        // Enemies tell only what helps against them, other players' teams not even that. Developers see all.
        bool guarded = enemy && !switches.IsFeatureActive(Features.DEBUG_DISPLAY_ENEMY_STATS),
            secret = guarded && (duel || battleType is BattleType.SPARRING or BattleType.GUILD_WAR);
        return Open(new(windowStack, toolTipManager)
        {
            IsBattle = true,
            BattleId = creature.Id,
            CreatureType = enemy ? CreatureType.ENEMY : CreatureType.HERO,
            Details = Describe(creature.Creature, isDead: !creature.Alive),
            Skills = skills.Of(creature.Creature, showLevels: true),
            Statuses = [.. creature.GetPassiveEffectViews().Where(effect => effect.EffectIcon.Length > 0 && !effect.HideEffect).Select(Describe),
                .. creature.TimedEffects.Select(Describe)],
            Equipment = enemy ? [] : GearOf(creature.Creature.Equipment),
            Vitality = secret ? null : new(creature.Health, creature.MaxHealth, creature.Mana, creature.Shield, creature.MaxShield),
            Stats = secret ? [] : stats.Of(creature, full: !guarded),
        }, new(duel ? CreatureWindowLocation.PVP : CreatureWindowLocation.GAMEPLAY, creature.Creature.CreatureConfigId,
            enemy ? CreatureWindowView.Nobody : creature.Id, enemy ? CreatureWindowOwnership.ENEMY : CreatureWindowOwnership.HERO));
    }

    static CreatureStatus Describe(IPassiveEffectView effect)
    {
        var status = new CreatureStatus(effect.EffectIcon, LocalizationHelper.PassiveSkillNameKey(CreatureSkills.BaseId(effect.PassiveAbilityId)),
            LocalizationHelper.PassiveSkillDescriptionKey(effect.PassiveAbilityId));
        return effect is not ICounterPassiveEffectView counted ? status : status with
        {
            Count = counted.DisplayMethod == DisplayMethodType.RAW ? counted.Counter : Math.Max(0, counted.Threshold - counted.Counter) + 1,
            Progress = counted.Threshold < 1 ? 1 : Math.Clamp((float)counted.Counter / counted.Threshold, 0, 1),
        };
    }

    static CreatureStatus Describe(TimedEffect effect) => new(effect.Icon, LocalizationHelper.TimedEffectNameKey(effect.Config.TimedEffectId),
        LocalizationHelper.TimedEffectDescriptionKey(effect.Config.TimedEffectId), effect.TurnsLeft, effect.Beneficial);
}
