namespace Thornvale.Combat.Rules;

/// <summary>Changes what a creature's colour counts as.</summary>
sealed class ModColorTimedEffect(ModColorTimedEffectConfig config, int turnsLeft, SkillInvoker source) : TimedEffect(config, turnsLeft, source)
{
    public override void ModifyStats(CreatureBattleState target)
    {
        switch (config.Category)
        {
            case TimedEffectCategory.DEFENSE_FROM_TILE_COLOR:
                target.DefenseFromTileColor = config.Color;
                break;
            case TimedEffectCategory.CREATURE_COLOR:
                target.CreatureColor = config.Color;
                break;
            case TimedEffectCategory.ATTACK_TILE_COLOR when config.Color == TileColor.STRONGER:
                target.AttackTileMod++;
                break;
            case TimedEffectCategory.ATTACK_TILE_COLOR when config.Color == TileColor.WEAKER:
                target.AttackTileMod--;
                break;
        }
    }
}
