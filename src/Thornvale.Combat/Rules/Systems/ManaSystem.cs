/*
 * Changes mana and records each change for the action. The callers' methods differ in which
 * modifiers and blocks they apply, and all end in one of the two ApplyMana overloads, for
 * creatures or for dragons. These cut the change to the allowed range through Limit and stay
 * silent if nothing is left of it. Collected tiles enter through
 * ApplyDiminishingManaPerCollectedTile for creatures and CollectDragonManaFromTiles for dragons.
 */
namespace Thornvale.Combat.Rules;

/// <summary>The mana of creatures and dragons, from 0 to 100.</summary>
public static class ManaSystem
{
    /// <summary>
    /// Applies the change as given, without modifiers or a check for blocked mana; callers must
    /// have dealt with both.
    /// </summary>
    public static void ApplyMana(
        CreatureBattleState target, int manaChange, int sourceId, ManaChangeType changeType, BattleActionChanges changes, int order = 0)
    {
        var delta = Limit(target.Mana, manaChange);
        if (delta == 0)
            return;
        target.SetMana(target.Mana + delta);
        target.LogManaChange(delta, sourceId, changeType);
        target.LogManaChangeAdvanced(delta, sourceId, changeType);
        // Built after SetMana, so SkillReady tells the state with the new mana.
        changes.ManaChanges.Add(new ManaChange
        {
            Creature = target,
            SourceId = sourceId,
            ChangeValue = delta,
            ChangeType = changeType,
            SkillReady = target.SkillReady,
            Order = order,
        });
    }

    public static void ApplyMana(TeamCommander dragon, int rawManaChange, ManaChangeType changeType, BattleActionChanges changes)
    {
        var delta = Limit(dragon.Mana, rawManaChange);
        if (delta == 0)
            return;
        dragon.SetMana(dragon.Mana + delta);
        changes.DragonManaChanges.Add(new DragonManaChange
        {
            Dragon = dragon,
            SourceId = dragon.Id,
            ChangeValue = delta,
            ChangeType = changeType,
            Value = dragon.Mana,
        });
    }

    /// <summary>
    /// Returns the part of the change that fits: at 90 mana a gain of 25 becomes 10, and at 5 mana
    /// a loss of 20 becomes -5. The sum is taken as long so that a huge change cannot overflow.
    /// </summary>
    static int Limit(int mana, int change) => (int)Math.Clamp((long)mana + change, 0, ManaSkillInvoker.MAX_MANA) - mana;

    public static int CalculateManaValue(CreatureBattleState target, int rawManaChange) => Rounding.ToInt((1 + target.ApplyManaModifier) * rawManaChange);

    /// <summary>
    /// The minimum bounds the combined modifier, not the mana. With modifiers of -0.5 and -0.6 and
    /// a minimum of 0.2, 10 raw mana gives 2.
    /// </summary>
    public static int CalculateManaValueFromCollectTile(CreatureBattleState target, int rawManaChange, float clampManaModMinimumPercentValue)
    {
        var modifier = 1 + target.ApplyManaModifier + target.CollectTileManaModifier;
        return Rounding.ToInt(Math.Max(clampManaModMinimumPercentValue, modifier) * rawManaChange);
    }

    public static void ApplyManaFromSkill(CreatureBattleState target, int rawManaChange, int sourceId, BattleActionChanges changes, int order = 0)
    {
        if (!target.ManaGainBlocked)
            ApplyMana(target, CalculateManaValue(target, rawManaChange), sourceId, ManaChangeType.SKILL, changes, order);
    }

    /// <summary>The defender carries the effect; the target, which may be its attacker, gets the mana.</summary>
    public static void ApplyManaFromTimedEffect(
        CreatureBattleState target, CreatureBattleState defender, int rawManaChange, int sourceId, BattleActionChanges changes, int order = 0)
    {
        // The block is read from the defender, but the modifier from the target that receives the
        // mana.
        if (!defender.ManaGainBlocked)
            ApplyMana(target, CalculateManaValue(target, rawManaChange), sourceId, ManaChangeType.TIMED_EFFECT, changes, order);
    }

    /// <summary>
    /// Does not look at ManaGainBlocked, so the caller has to.
    /// </summary>
    public static void ApplyManaFromCollectTile(
        CreatureBattleState target, int rawManaChange, int sourceId, BattlefieldConfig config, BattleActionChanges changes)
    {
        var mana = CalculateManaValueFromCollectTile(target, rawManaChange, config.ClampTileManaModMinimumPercentValue);
        ApplyMana(target, mana, sourceId, ManaChangeType.COLLECT_TILE, changes);
    }

    /// <summary>
    /// The change keeps its sign, so a cost must come in negative. Modifiers and blocks do not
    /// touch it.
    /// </summary>
    public static void ApplyManaFromCost(CreatureBattleState target, int rawManaChange, BattleActionChanges changes) =>
        ApplyMana(target, rawManaChange, target.Id, ManaChangeType.COST, changes);

    public static void ApplyManaFromTutorial(CreatureBattleState target, int rawManaChange, BattleActionChanges changes) =>
        ApplyMana(target, rawManaChange, target.Id, ManaChangeType.TUTORIAL, changes);

    public static void ApplyManaFromReap(CreatureBattleState target, int rawManaChange, BattleActionChanges changes) =>
        ApplyMana(target, rawManaChange, target.Id, ManaChangeType.REAP, changes);

    /// <summary>
    /// Every living ally gains mana for the collected tiles of its colour: the attacker all of it, the others a share, which shrinks when three or more
    /// allies have the same colour.
    /// </summary>
    public static void ApplyDiminishingManaPerCollectedTile(
        CreatureBattleState attacker, BoardAttackTiles tiles, BattlefieldConfig config, BattleActionChanges changes)
    {
        Span<int> colors = stackalloc int[(int)TileColor.COUNT];
        var allies = attacker.Side.AliveCreatures();
        // Counts the living allies by colour before anyone gains, because each share depends on
        // the full count.
        foreach (var ally in allies)
            colors[(int)ally.Creature.Color]++;
        foreach (var ally in allies)
        {
            // Two of a colour are free of the penalty. With a passive factor of 0.5 and a
            // diminishing factor of 0.1, four of one colour make a crowd of 2 and a share of 0.3
            // for each but the attacker.
            var crowd = Math.Max(0, colors[(int)ally.Creature.Color] - 2);
            var share = ally == attacker ? 1 : config.PassiveManaGainFactor - crowd * config.PassiveManaDiminishingFactor;
            var mana = Rounding.ToInt(share * ally.ManaGainFactor * TilesFor(ally.Creature.Color, tiles));
            // Shares that round below 1, negative ones included, give nothing. The ally's mana
            // modifiers come only after this test.
            if (mana >= 1 && !ally.ManaGainBlocked)
                ApplyManaFromCollectTile(ally, mana, ally.Id, config, changes);
        }
    }

    /// <summary>Neutral creatures live on the tiles of all colours but their own.</summary>
    static int TilesFor(TileColor color, BoardAttackTiles tiles) =>
        color == TileColor.NEUTRAL ? tiles.ColorTiles[..(int)TileColor.NEUTRAL].Sum() : tiles.ColorTiles[(int)color];

    public static void CollectDragonManaFromTiles(TeamCommander? dragon, BoardAttackTiles tiles, BattleActionChanges changes)
    {
        // The pattern also fails for null, so a team without a dragon is passed over.
        if (dragon is { ShouldIgnoreManaGain: false })
            ApplyMana(dragon, dragon.ManaGainMultiplier * tiles.TilesCount, ManaChangeType.COLLECT_TILE, changes);
    }
}
