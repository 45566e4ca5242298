using Autofac;
using Thornvale.Battles.Units;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>A label on every living creature tells how well its side chooses, and whether it is a target of the one that a developer has picked.</summary>
public sealed class DebugTargetScoreOverlayPresenter2 : PanelBase<BattlefieldDebugPanel>, IUpdate
{
    [SceneField] Template _label = null!;
    /// <summary>Seconds between two looks.</summary>
    [SceneField] float _waitTime = .5f;
    readonly Dictionary<CreatureBattleState, DebugScorePresenter> _labels = [];
    TargetScores _scores = null!;
    float _timer;

    protected override void BindModel() => _scores = Model.ScoreTargets();
    protected override void UnbindModel() => Clear();
    protected override void OnEnable() => _timer = _waitTime;
    protected override void OnDisable() => Clear();

    void Clear()
    {
        foreach (var creature in _labels.Keys.ToArray()) Remove(creature);
    }

    void Remove(CreatureBattleState creature)
    {
        if (_labels.Remove(creature, out var label)) label.Object.Destroy();
    }

    public void Update(float dt)
    {
        _timer += Game.Loop.UnscaledDelta;
        if (!HasModel || _timer <= _waitTime) return;
        _timer = 0;
        Refresh();
    }

    void Refresh()
    {
        _scores.Refresh();
        List<CreatureBattleState> alive = [.. Model.Battlefield.EnemyTeam.AliveCreatures(), .. Model.Battlefield.HeroTeam.AliveCreatures()];
        foreach (var gone in _labels.Keys.Except(alive).ToArray()) Remove(gone);
        var views = Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<CreaturePresentersManager>();
        foreach (var creature in alive)
        {
            if (!_labels.TryGetValue(creature, out var label)) _labels[creature] = label = Create(creature);
            label.Rect.Position = views.GetPosition(creature);
            label.Show(creature, _scores, Model.Battlefield.Parameters);
        }
    }

    DebugScorePresenter Create(CreatureBattleState creature)
    {
        var label = _label.Instantiate<DebugScorePresenter>(Object);
        label.ShowSkill.Subscribe(() => Pick(caster: creature));
        label.ShowTile.Subscribe(() => Pick(attacker: creature));
        label.Dismiss.Subscribe(() => Pick());
        return label;
    }

    void Pick(CreatureBattleState? caster = null, CreatureBattleState? attacker = null)
    {
        (_scores.Caster, _scores.Attacker) = (caster, attacker);
        Refresh();
    }
}
