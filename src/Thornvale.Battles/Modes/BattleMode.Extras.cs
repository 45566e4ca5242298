using Thornvale.Battles.MultiBattle;

namespace Thornvale.Battles.Modes;

/// <summary>What the screens before and after a battle offer in some modes only. A mode that has it says so here.</summary>
public abstract partial class BattleMode
{
    /// <summary>For battles that the player need not watch, or not each time.</summary>
    public virtual RepeatedBattles? RepeatedBattles => null;

    public virtual bool CanRepeat(BattleRun run) => CanStartBattle(run.Team) && RepeatedBattles?.CanUse(run) == true;

    /// <summary>Leads on to it, or says why it can't be.</summary>
    public virtual Task Repeat()
    {
        if (CanRepeat(Run!)) return PrepareRun(Run!.Team);
        RepeatedBattles?.WarnCannotUse(Run!);
        return Task.CompletedTask;
    }

    /// <summary>Where only the damage of a fight is repeated, how much it was.</summary>
    public virtual long? DamageToRepeat => null;

    /// <summary>For what tired heroes can fight after all. Usually nobody is tired.</summary>
    public virtual Price GetPriceOfWaking(IEnumerable<Creature?> heroes) => default;
    public virtual Task<Result> Wake(IEnumerable<Creature?> heroes) => Task.FromResult(Result.Ok);

    /// <summary>There is still somebody to fight.</summary>
    public virtual bool OffersRetry => true;
    public virtual bool CanFightAgain(BattleRun run) => CanStartBattle(run.Team);

    /// <summary>In events the player can ask who may fight, and what is to be found.</summary>
    public virtual bool HasConditions => false;
    public virtual Task ShowRequirements() => Task.CompletedTask;
    public virtual Task ShowRewards() => Task.CompletedTask;
}
