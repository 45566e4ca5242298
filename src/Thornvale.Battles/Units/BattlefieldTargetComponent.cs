namespace Thornvale.Battles.Units;

/// <summary>
/// Rings on the ground around the enemy that the player picked, and around the one that is hit otherwise. A hero at whom an enemy aims has a
/// glowing card.
/// </summary>
public sealed class BattlefieldTargetComponent : Component
{
    [SceneField] Image _manual = null!, _auto = null!;
    [Inject("AttackedHero")] Image _attacked = null!;
    [Inject] CreaturePresentersManager _creatures = null!;
    CreatureBattleState? _currentManualTarget;
    Tween? _pulse;

    public void RefreshManualTarget(CreatureBattleState? manualTarget)
    {
        var isNew = manualTarget != _currentManualTarget;
        _currentManualTarget = manualTarget;
        Place(_manual, manualTarget, BattleTeam.ENEMIES);
        if (!isNew) return;
        _pulse?.Kill();
        if (manualTarget == null) return;
        _manual.Rect.ScaleTo(1, .3f).From(new(1.5f)).Ease(Eases.OutBack);
        _pulse = _manual.FadeTo(.5f, .7f).From(1).Ease(Eases.InOutQuad).Loops(-1, LoopKind.Yoyo);
    }

    public void RefreshAutoTarget(CreatureBattleState? target)
    {
        Place(_auto, target, BattleTeam.ENEMIES);
        Place(_attacked, target, BattleTeam.HEROES);
    }

    void Place(Image marker, CreatureBattleState? target, BattleTeam team)
    {
        var view = target?.Team == team ? _creatures.GetPresenter(target) : null;
        marker.Object.SetActive(view != null);
        if (view != null) marker.Rect.Position = team == BattleTeam.HEROES ? view.GetPosition() : view.Rect.Position;
    }
}
