namespace Thornvale.Combat.Engine;

/// <summary>What a creature did in one wave.</summary>
public sealed class CreatureFightStats
{
    internal CauseCounter Damage, DamageTaken, Healing, HealingTaken, Mana;

    public bool Dead { get; set; }

    public uint DealtDamage => Damage.Total;
    public uint DealtDamageByBlock => Damage.ByBlock;
    public uint DealtDamageBySkill => Damage.BySkill;
    public uint DealtDamageByStatus => Damage.ByStatus;

    public uint ReceiveDamage => DamageTaken.Total;
    public uint ReceiveDamageByBlock => DamageTaken.ByBlock;
    public uint ReceiveDamageBySkill => DamageTaken.BySkill;
    public uint ReceiveDamageByStatus => DamageTaken.ByStatus;

    public uint HealApplied => Healing.Total;
    public uint HealAppliedByBlock => Healing.ByBlock;
    public uint HealAppliedBySkill => Healing.BySkill;
    public uint HealAppliedByStatus => Healing.ByStatus;

    public uint ReceiveHeal => HealingTaken.Total;
    public uint ReceiveHealByBlock => HealingTaken.ByBlock;
    public uint ReceiveHealBySkill => HealingTaken.BySkill;
    public uint ReceiveHealByStatus => HealingTaken.ByStatus;

    public uint ManaGained => Mana.Total;
    public uint ManaGainedByBlock => Mana.ByBlock;
    public uint ManaGainedBySkill => Mana.BySkill;
    public uint ManaGainedByStatus => Mana.ByStatus;
}

/// <summary>A total, and how much of it came from what. All counters stop at their limit.</summary>
struct CauseCounter
{
    const uint Limit = 858_993_459;

    public uint Total { get; private set; }
    public uint ByBlock { get; private set; }
    public uint BySkill { get; private set; }
    public uint ByStatus { get; private set; }

    public void Add(uint amount, BattleStatsHealthChangeType cause)
    {
        Total = Grow(Total, amount);
        switch (cause)
        {
            case BattleStatsHealthChangeType.BLOCK:
                ByBlock = Grow(ByBlock, amount);
                break;
            case BattleStatsHealthChangeType.SKILL:
                BySkill = Grow(BySkill, amount);
                break;
            case BattleStatsHealthChangeType.STATUS:
                ByStatus = Grow(ByStatus, amount);
                break;
        }
    }

    static uint Grow(uint counter, uint amount) => counter + Math.Min(Limit - counter, amount);
}
