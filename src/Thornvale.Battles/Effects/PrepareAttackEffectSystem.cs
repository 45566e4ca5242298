using Thornvale.Battles.Effects.Visual;
using Thornvale.Battles.Units;

namespace Thornvale.Battles.Effects;

/// <summary>The attacker gathers strength while the board collects tiles for it. More tiles make the effect grow.</summary>
public sealed class PrepareAttackEffectSystem(CreaturePresentersManager creaturePresentersManager,
    Spawner<PrepareAttackEffect, BattleTeam> prepareAttackEffectFactory, BattlefieldVisualEffectsInstaller home)
{
    /// <summary>The effect grows when there are more tiles than these.</summary>
    static readonly int[] ActivationThresholds = [3, 6, 9];
    PrepareAttackEffect? _prepareAttackEffect;
    TileGridChanges.ChangeReason? _lastChangeReason;
    int _currentActiveTiles;

    public CreatureBattleState? CurrentAttacker { get; private set; }

    public void SetAttacker(CreatureBattleState? creature)
    {
        if (creature != CurrentAttacker) Dispose(animateChange: true);
        CurrentAttacker = creature;
    }

    public void SetAttackLoadEffect(TileGrid grid) => Show(grid.CountActivatedTiles());

    /// <summary>The tiles of a cascade add up.</summary>
    public void SetAttackLoadEffect(TileGrid grid, TileGridChanges changes)
    {
        var cascade = _lastChangeReason == TileGridChanges.ChangeReason.CollectTiles && changes.Reason == TileGridChanges.ChangeReason.CollectTiles;
        _lastChangeReason = changes.Reason;
        Show(grid.CountActivatedTiles() + (cascade ? _currentActiveTiles : 0));
    }

    void Show(int activeTiles)
    {
        _currentActiveTiles = activeTiles;
        if (activeTiles == 0 || CurrentAttacker == null) return;
        _prepareAttackEffect ??= prepareAttackEffectFactory.Spawn(CurrentAttacker.Team, home.Object);
        _prepareAttackEffect.Rect.Position = creaturePresentersManager.GetStartAttackPosition(CurrentAttacker);
        _prepareAttackEffect.SetStage(1 + ActivationThresholds.TakeWhile(threshold => threshold < activeTiles).Count());
    }

    public void Dispose(bool animateChange)
    {
        var effect = _prepareAttackEffect;
        (_prepareAttackEffect, CurrentAttacker, _currentActiveTiles, _lastChangeReason) = (null, null, 0, null);
        if (animateChange) effect?.FadeEffect().Forget();
        else effect?.Dispose();
    }
}
