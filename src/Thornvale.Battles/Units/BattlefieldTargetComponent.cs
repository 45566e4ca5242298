namespace Thornvale.Battles.Units;

/// <summary>Rings on the ground around the enemy that the player picked, and around the one that is hit otherwise.</summary>
public sealed class BattlefieldTargetComponent : Component
{
    [SceneField] Image _manual = null!, _auto = null!;
    [Inject] CreaturePresentersManager _creatures = null!;
    CreatureBattleState? _currentManualTarget;
    Tween? _pulse;

    public void RefreshManualTarget(CreatureBattleState? manualTarget)
    {
        var isNew = manualTarget != _currentManualTarget;
        _currentManualTarget = manualTarget;
        Place(_manual, manualTarget);
        if (!isNew) return;
        _pulse?.Kill();
        if (manualTarget == null) return;
        _manual.Rect.ScaleTo(1, .3f).From(new(1.5f)).Ease(Eases.OutBack);
        _pulse = _manual.FadeTo(.5f, .7f).From(1).Ease(Eases.InOutQuad).Loops(-1, LoopKind.Yoyo);
    }

    public void RefreshAutoTarget(CreatureBattleState? target) => Place(_auto, target);

    void Place(Image marker, CreatureBattleState? target)
    {
        var view = target is { Team: BattleTeam.ENEMIES } ? _creatures.GetPresenter(target) : null;
        marker.Object.SetActive(view != null);
        if (view != null) marker.Rect.Position = view.Rect.Position;
    }
}
