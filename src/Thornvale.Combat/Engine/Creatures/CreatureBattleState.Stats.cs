using System.Runtime.InteropServices;

namespace Thornvale.Combat.Engine;

/// <summary>
/// The statistics of a creature. A recomputation sets them back to the record's values, lets passive and timed effects change them, and applies the
/// modifiers that these collected. What anybody else writes here is gone at the next recomputation.
/// </summary>
public sealed partial class CreatureBattleState
{
    readonly List<(int Priority, ICreatureMod Mod)> _mods = [];
    int _totalAttack;
    float _speedGainFactor;

    public int MaxHealth => Creature.Health + BonusMaxHealth;
    public int BonusMaxHealth { get; set; }

    /// <summary>The attack of skills and board attacks.</summary>
    public override int TotalAttack => _totalAttack;

    /// <summary>The attack in the basic part of a hero's board attack.</summary>
    public int BaseAttack { get; set; }
    public int Defense { get; set; }
    public float CriticalChance { get; set; }
    public float CriticalDamageFactor { get; set; }
    public int Accuracy { get; set; }
    public int Resistance { get; set; }
    public float ManaGainFactor { get; set; }

    /// <summary>A scripted battle may provide the speed; then modifiers have no say in it.</summary>
    public float SpeedGainFactor
    {
        get => _speedGainProvider?.Invoke() ?? _speedGainFactor;
        set => _speedGainFactor = value;
    }

    /// <summary>Extra moves in the creature's turn.</summary>
    public int MovesLimit { get; set; }

    /// <summary>The colour of the creature's board attacks; any means that of the tiles.</summary>
    public TileColor AttackTileColor { get; set; }

    /// <summary>Makes board attacks count as a stronger or weaker colour.</summary>
    public int AttackTileMod { get; set; }
    public TileColor DefenseFromTileColor { get; set; }
    public TileColor CreatureColor { get; set; }

    public bool Awake { get; set; }
    public bool Muted { get; set; }
    public bool Taunt { get; set; }

    /// <summary>The creature must attack this one.</summary>
    public CreatureBattleState? ProvokedBy { get; set; }
    public bool IgnoreTauntAndProvoke { get; set; }
    public bool Unrecoverable { get; set; }
    public bool Unkillable { get; set; }
    public bool Indestructible { get; set; }
    public bool Overkillable { get; set; }
    public bool BlockResurrection { get; set; }
    public bool ShareDamage { get; set; }
    public bool LifeBalanceResistance { get; set; }
    public bool ManaGainBlocked { get; set; }
    public bool RestrainAttackCriticalHits { get; set; }
    public bool RestrainAbilityCriticalHits { get; set; }

    /// <summary>No debuff can land.</summary>
    public bool Immune { get; set; }
    public bool BlockPositiveTimedEffects { get; set; }
    public HashSet<TimedEffectCategory> StatusResistance { get; } = [];
    public HashSet<string> StatusResistanceId { get; } = [];

    public float StatusDamageResistance { get; set; }
    public float ReflectDamage { get; set; }
    public float ShieldTakenFactor { get; set; }
    public float AttackDamageDealModifier { get; set; }
    public float AbilityDamageDealModifier { get; set; }
    public float AttackDamageTakenModifier { get; set; }
    public float AbilityDamageTakenModifier { get; set; }
    public float AttackArmorPiercing { get; set; }
    public float AbilityArmorPiercing { get; set; }
    public float MaxHealthStatusDamageModifier { get; set; }
    public float MaxHealthSkillDamageModifier { get; set; }
    public float ApplyManaModifier { get; set; }
    public float CollectTileManaModifier { get; set; }
    public float HealDealModifier { get; set; }
    public float HealReceivedModifier { get; set; }
    public float ResurrectHealDealModifier { get; set; }
    public float ResurrectHealReceivedModifier { get; set; }

    public List<CreatureLife> AdditionalLifes { get; } = [];

    public void StatusRate(int statusRate) => _totalAttack = statusRate;

    public void ModsRate(int modsRate) => BaseAttack = modsRate;

    /// <summary>The colour of an attack with tiles of the given one.</summary>
    public TileColor AttackWithTile(TileColor color) => AttackTileColor == TileColor.ANY ? color : AttackTileColor;

    /// <summary>Adds a modifier to the running recomputation.</summary>
    public void AddMod(ICreatureMod mod) => _mods.Add((mod.Priority, mod));

    /// <summary>Recomputes the statistics.</summary>
    public void ApplyEffects()
    {
        ResetStats();
        foreach (var modifier in _triggers.StatsModifiers)
            modifier.ModifyStats(this);
        foreach (var effect in TimedEffects)
            effect.ModifyStats(this);
        BonusMaxHealth = 0;
        SortMods();
        foreach (var (_, mod) in _mods)
            mod.ModifyStats(this);
    }

    /// <summary>Few and nearly sorted, and equals keep their order.</summary>
    void SortMods()
    {
        var mods = CollectionsMarshal.AsSpan(_mods);
        for (var i = 1; i < mods.Length; i++)
        {
            var mod = mods[i];
            var place = i;
            for (; place > 0 && mods[place - 1].Priority > mod.Priority; place--)
                mods[place] = mods[place - 1];
            mods[place] = mod;
        }
    }

    public void ResetStats()
    {
        _totalAttack = BaseAttack = _extraPriority;
        Defense = Creature.Defense;
        CriticalChance = Creature.CriticalChanceFactor;
        CriticalDamageFactor = Creature.CriticalDamageFactor;
        Accuracy = Creature.Accuracy;
        Resistance = Creature.Resistance;
        ManaGainFactor = Creature.ManaGainFactor;
        _speedGainFactor = Creature.SpeedGainFactor;
        MovesLimit = 0;
        AttackTileColor = TileColor.ANY;
        AttackTileMod = 0;
        DefenseFromTileColor = CreatureColor = Creature.Color;

        Awake = true;
        ProvokedBy = null;
        Muted = Taunt = IgnoreTauntAndProvoke = Unrecoverable = Unkillable = Indestructible = Overkillable = BlockResurrection = ShareDamage = false;
        LifeBalanceResistance = ManaGainBlocked = RestrainAttackCriticalHits = RestrainAbilityCriticalHits = false;
        Immune = BlockPositiveTimedEffects = false;
        StatusResistance.Clear();
        StatusResistanceId.Clear();

        StatusDamageResistance = ReflectDamage = ShieldTakenFactor = 0;
        AttackDamageDealModifier = AbilityDamageDealModifier = AttackDamageTakenModifier = AbilityDamageTakenModifier = 0;
        AttackArmorPiercing = AbilityArmorPiercing = MaxHealthStatusDamageModifier = MaxHealthSkillDamageModifier = 0;
        ApplyManaModifier = CollectTileManaModifier = 0;
        HealDealModifier = HealReceivedModifier = ResurrectHealDealModifier = ResurrectHealReceivedModifier = 0;
        AdditionalLifes.Clear();
        _mods.Clear();
    }
}
