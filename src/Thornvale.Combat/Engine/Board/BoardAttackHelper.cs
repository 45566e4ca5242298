namespace Thornvale.Combat.Engine;

/// <summary>The rules of attacks with collected tiles: whom they may hit and how hard.</summary>
public static class BoardAttackHelper
{
    /// <summary>A strike of more tiles than this is a power attack, unless its colour is weak.</summary>
    const int PowerAttackTiles = 7;

    /// <summary>Whoever provoked the attacker, else those who taunt, else everybody alive.</summary>
    public static IReadOnlyList<CreatureBattleState> GetAllowedTargets(CreatureBattleState attacker, CreatureTeam defenders)
    {
        var alive = defenders.AliveCreatures();
        if (attacker.IgnoreTauntAndProvoke)
            return alive;
        if (attacker.ProvokedBy is { Alive: true } provoker)
            return [provoker];
        return alive.Exists(defender => defender.Taunt) ? alive.FindAll(defender => defender.Taunt) : alive;
    }

    /// <summary>What one state of the board yields. The combo level goes on from the one given.</summary>
    public static BoardAttackTiles CalculateCollectedTiles(TileGrid grid, int comboLevel)
    {
        var tiles = new BoardAttackTiles { ComboLevel = comboLevel };
        var collected = false;
        for (var x = 0; x < grid.Width; x++)
        {
            for (var y = 0; y < grid.Height; y++)
            {
                if (!grid.IsTileReadyToDestroy(x, y))
                    continue;
                var tile = grid.GetTile(x, y)!;
                tiles.ColorTiles[(int)tile.Color]++;
                collected = true;
                if (tile is BattleComboTile combo)
                    tiles.ComboLevel += combo.Power + 1;
            }
        }
        if (collected)
            tiles.ComboLevel++;
        return tiles;
    }

    public static float CalculateComboAttackBonus(int comboLevel, float damagePerComboLevel) => Math.Max(0, comboLevel - 1) * damagePerComboLevel;

    /// <summary>How strong tiles of a colour are against the target: their colour, those of the creatures and the attacker's modifier decide.</summary>
    public static HealthChangePower Classify(CreatureBattleState attacker, CreatureBattleState target, TileColor tileColor)
    {
        var sum = attacker.AttackWithTile(tileColor).AffinityTo(target.DefenseFromTileColor) +
            attacker.CreatureColor.AffinityTo(target.CreatureColor) + Math.Sign(attacker.AttackTileMod);
        return (HealthChangePower)Math.Clamp(sum, -2, 2);
    }

    /// <summary>One strike. A player's creatures add a part that depends on their level and ascension.</summary>
    public static AttackAccumulator CalculateDamage(
        CreatureBattleState attacker,
        CreatureBattleState target,
        TileColor color,
        int blocksCount,
        int comboLevel,
        bool criticalHit,
        BoardAttackMod mod,
        BattlefieldConfig config)
    {
        var multiplier = Math.Max(0, 1 + target.AttackDamageTakenModifier + mod.DamageMultiplier + attacker.AttackDamageDealModifier);
        var combo = CalculateComboAttackBonus(comboLevel, config.DamagePerComboLevel) + 1;
        var power = Classify(attacker, target, color);
        var affinity = 1 + power switch
        {
            HealthChangePower.VERY_STRONG => config.VeryStrongTileColorFactor,
            HealthChangePower.STRONG => config.StrongTileColorFactor,
            HealthChangePower.WEAK => config.WeakTileColorFactor,
            HealthChangePower.VERY_WEAK => config.VeryWeakTileColorFactor,
            _ => 0,
        };
        var critical = criticalHit ? CriticalHitSystem.CalculateCriticalDamageFactor(attacker, target, config) + 1 : 1;
        var armor = DamageSystem.GetArmorDamageReduction(attacker.AttackArmorPiercing + mod.ArmorPiercing, target.Defense, config);
        var attack = attacker.TotalAttack * blocksCount;
        float raw;
        if (attacker.Side.IsMonstersTeam)
        {
            raw = affinity * (critical * (combo * Rounding.ToInt(config.TileAttackFactor * attack)));
        }
        else
        {
            var baseAttack = attacker.BaseAttack * blocksCount;
            var tiles = Rounding.ToInt(config.TileAttackHeroFactor * attack + config.TileAttackBaseHeroFactor * baseAttack);
            raw = affinity * (critical * (combo * tiles)) +
                config.AttackAscensionBlocksScaleFactor * blocksCount * (affinity * LevelDamage(attacker, config));
        }
        return new AttackAccumulator
        {
            Color = color,
            PowerAttack = blocksCount > PowerAttackTiles && (power >= HealthChangePower.NORMAL || criticalHit),
            Damage = Rounding.ToInt(multiplier * (armor * raw)),
            AttackPower = power,
        };
    }

    static int LevelDamage(CreatureBattleState attacker, BattlefieldConfig config) =>
        Rounding.ToInt(Math.Pow(config.TileBaseDamage * GetLevelMod(attacker, config.AttackAscensionFactor), config.TileBaseDamagePower));

    /// <summary>The creature's level, raised by each ascension more than by the last.</summary>
    public static float GetLevelMod(CreatureBattleState attacker, float ascensionFactor)
    {
        var ascension = attacker.Creature.Ascension;
        var steps = ascension >= 2 ? ascension * (ascension - 1) / 2 : 0;
        return ascensionFactor * steps + attacker.Creature.Level;
    }

    /// <summary>Lets the effects react that wait for a hit from the board.</summary>
    public static void AttackHitEffects(CreatureBattleState attacker, CreatureBattleState target, BattleActionChanges changes)
    {
        foreach (var trigger in EffectTrigger.GetTriggers<IAttackerBoardHitEffect>(attacker))
            trigger.AttackerBoardHitEffect(attacker, changes);
        foreach (var trigger in EffectTrigger.GetTriggers<ITargetBoardHitEffect>(target))
        {
            if (!changes.HitIndestructible(target))
                trigger.TargetBoardHitEffect(target, attacker, changes);
        }
    }
}
