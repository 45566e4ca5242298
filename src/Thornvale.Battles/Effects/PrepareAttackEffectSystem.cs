using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Effects;

/// <summary>The attacker gathers strength while the board collects tiles for it.</summary>
public sealed class PrepareAttackEffectSystem
{
    public CreatureBattleState? Attacker { get; private set; }

    public void SetAttacker(CreatureBattleState? creature) => Attacker = creature;
    public void SetAttackLoadEffect(TileGrid grid) { }
    public void SetAttackLoadEffect(TileGrid grid, TileGridChanges changes) { }
    public void Dispose(bool animateChange) { }
}
