namespace Thornvale.Battles.Units.Passives;

/// <summary>
/// The own look of a passive effect on the battle screen. The layout file has the name of the effect's category; effects without such a file have no look.
/// </summary>
public abstract class PassiveEffectsPresenter : Component
{
    public string Category { get; private set; } = "";
    public CreatureBattleState Target { get; private set; } = null!;

    /// <summary>One for the whole battle, however many creatures have the effect.</summary>
    public bool Unique { get; set; }

    public virtual void Setup(CreatureBattleState target, IPassiveEffectModel passiveEffect) => (Target, Category) = (target, passiveEffect.Category);
    public virtual void Cleanup() { }

    public virtual Task PassiveEffectAction(PassiveEffectAction action, CancellationToken cancel) => Task.CompletedTask;

    /// <param name="onRise">Shows the creature alive again.</param>
    public virtual Task OnLifeChangedEffectAsync(CreatureView creature, Action onRise, CancellationToken cancel)
    {
        onRise();
        return Task.CompletedTask;
    }
}
