namespace Thornvale.Combat.Engine;

/// <summary>A side's dragon.</summary>
public sealed class TeamCommander(DragonData dragonData, bool playerDragon) : ManaSkillInvoker
{
    public const int PLAYER_COMMANDER_ID = 1000000;
    public const int ENEMY_COMMANDER_ID = -1000000;

    /// <summary>Make the dragon's passive effects for a creature.</summary>
    public List<Func<CreatureBattleState, IPassiveEffect>> DragonPassiveProviders { get; } = [];

    public DragonData DragonData { get; } = dragonData;
    public bool PlayerDragon { get; } = playerDragon;

    public override int Id => PlayerDragon ? PLAYER_COMMANDER_ID : ENEMY_COMMANDER_ID;
    public override BattleTeam Team => PlayerDragon ? BattleTeam.HEROES : BattleTeam.ENEMIES;
    public override int TotalAttack => DragonData.Attack;
    public float CriticalRateFactor => DragonData.CriticalRateFactor;
    public float CriticalDamageFactor => DragonData.CriticalDamageFactor;

    /// <summary>The mana for each tile that its side collects.</summary>
    public int ManaGainMultiplier => 2;

    /// <summary>Without a skill there is nothing to save mana for.</summary>
    public bool ShouldIgnoreManaGain => Skill == null;

    /// <summary>A dragon always finds the best target.</summary>
    public override IReadOnlyList<SkillTarget> InvokeSkill(SkillAim aim, BattleActionChanges changes)
    {
        ManaSystem.ApplyMana(this, -MAX_MANA, ManaChangeType.COST, changes);
        return Skill?.Activate(aim with { OptimalTargetChance = 1, IgnoreTaunts = true }, changes) ?? [];
    }
}
