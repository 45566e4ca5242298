namespace Thornvale.Battles.Effects.Visual;

/// <summary>A hero's skill has become ready.</summary>
public sealed class FullManaHeroEffect : ColorEffect;

/// <summary>An enemy's skill has become ready.</summary>
public sealed class FullManaEnemyEffect : ColorEffect;

/// <summary>A hero gathers strength for an attack.</summary>
public sealed class HeroStartAttackEffect : ColorEffect
{
    /// <summary>Goes back to the pool when nothing of it is to be seen any more.</summary>
    public async Task DisposeAsync()
    {
        await Game.Loop.Until(() => !ParticleEmitter.AnyAlive(Object), Lifetime);
        Dispose();
    }
}
