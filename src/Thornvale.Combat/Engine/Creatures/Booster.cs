namespace Thornvale.Combat.Engine;

/// <summary>A potion that a side brings, with a number of charges.</summary>
public sealed class Booster(BoosterConfig config, int charges, BattleTeam team) : SkillInvoker
{
    /// <summary>All boosters share one id.</summary>
    public const int BOOSTER_ID = 2000000;

    public string BoosterId => Config.BoosterConfigId;
    public BoosterConfig Config { get; } = config;
    public int Charges { get; set; } = charges;

    public override int Id => BOOSTER_ID;
    public override BattleTeam Team { get; } = team;
    public override int TotalAttack => 100;
    public bool IgnoreTaunt => true;
    public override bool SkillReady => Skill != null && Charges > 0;

    /// <summary>A booster always finds the best target.</summary>
    public override IReadOnlyList<SkillTarget> InvokeSkill(SkillAim aim, BattleActionChanges changes)
    {
        BoosterSystem.ChangeCharges(this, Charges - 1, changes);
        return Skill?.Activate(aim with { OptimalTargetChance = 1, IgnoreTaunts = IgnoreTaunt }, changes) ?? [];
    }
}
