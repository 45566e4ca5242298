namespace Thornvale.Combat.Engine;

/// <summary>A trigger that a creature's card can show.</summary>
public interface IPassiveEffectView
{
    bool HideEffect { get; }

    /// <summary>Nothing is shown when it is empty.</summary>
    string EffectIcon { get; }
    string PassiveAbilityId { get; }
}

public interface ICounterPassiveEffectView : IPassiveEffectView
{
    DisplayMethodType DisplayMethod { get; }
    int Counter { get; }

    /// <summary>The count at which the effect works.</summary>
    int Threshold { get; }
    TileColor InvokerColor { get; }
}

public enum DisplayMethodType
{
    RAW,
    COUNTDOWN,
}

/// <summary>A passive effect with a look of its own, which the category names.</summary>
public interface IPassiveEffectModel
{
    string Category { get; }

    bool TryResolveValue(string name, out int value);
}

public static class PassiveEffectViewExtensions
{
    public static IEnumerable<IPassiveEffectView> GetPassiveEffectViews(this CreatureBattleState creature) =>
        creature.PassiveEffects.SelectMany(effect => effect.Triggers).OfType<IPassiveEffectView>();
}
