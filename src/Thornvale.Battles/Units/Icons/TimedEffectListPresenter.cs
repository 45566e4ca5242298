using Thornvale.Battles.Effects.FloatingTexts;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Units.Icons;

/// <summary>
/// The buffs and debuffs of a creature. New ones are announced one after the other, the most important first; those that end go together.
/// </summary>
public sealed class TimedEffectListPresenter : Component, IUpdate
{
    const float InitialDelay = .5f, Removal = .8f, GapDelay = .2f, GapDuration = .2f, Announcement = 1;
    readonly Dictionary<TimedEffect, TimedEffectSmallIcon> _smallIcons = [];
    readonly List<TimedEffectBigIcon> _bigIcons = [];
    readonly List<(TimedEffectChange Change, int TurnsLeft, int Order)> _pendingAnimations = [];
    readonly List<TimedEffectChange> _effectsToRemove = [];
    [SceneField] GridGroup _icons = null!;
    /// <summary>More icons than these begin a new column; 0: the columns are fixed.</summary>
    [SceneField] int _rows = 0;
    /// <summary>How far an announcement rises; those of heroes stay on the card, for nobody could read them over the gems.</summary>
    [SceneField] float _rise = 100;
    [SceneField] FloatingTextComponent _texts = null!;
    [Inject] FloatingTextInstaller _announcements = null!;
    [Inject] Pool<TimedEffectSmallIcon> _smallIconPool = null!;
    [Inject] Pool<TimedEffectBigIcon> _bigIconPool = null!;
    double _nextEffectPossibleStamp;

    /// <summary>Where they hardly rise, the next one waits until this one fades.</summary>
    float Interval => _rise < 100 ? .8f * Announcement : InitialDelay;

    /// <param name="effects">Those that the creature brings along.</param>
    public void Setup(IEnumerable<TimedEffect> effects)
    {
        foreach (var effect in effects) SpawnSmallIcon(effect, effect.TurnsLeft).SetVisible(true);
        UpdateTransformSize();
    }

    public void OnUpdateTimedEffect(IReadOnlyList<TimedEffectChange> changes)
    {
        foreach (var change in changes) Apply(change);
    }

    void Apply(TimedEffectChange change)
    {
        var icon = _smallIcons.GetValueOrDefault(change.TimedEffect);
        switch (change.ChangeType)
        {
            case TimedEffectChangeType.NEW when icon == null:
                SpawnSmallIcon(change.TimedEffect, change.TurnsLeft);
                Announce(change, 2);
                break;
            case TimedEffectChangeType.NEW when icon.TurnsLeft < change.TurnsLeft:
                Announce(change, 1);
                break;
            case TimedEffectChangeType.NEW when change.TurnsLeft > 0:
                Count(icon, change);
                break;
            case TimedEffectChangeType.NEW:
                Announce(change, 0);
                break;
            case TimedEffectChangeType.NEW_REPLACE when change.Replaced is { } replaced && _smallIcons.Remove(replaced, out var old):
                _smallIcons[change.TimedEffect] = old;
                old.UpdateTurnsCounter(change.TurnsLeft);
                _pendingAnimations.RemoveAll(pending => pending.Change.TimedEffect == replaced);
                Announce(change, 2);
                break;
            case TimedEffectChangeType.NEW_REPLACE:
                break;
            case TimedEffectChangeType.UPDATE:
                if (icon != null) Count(icon, change);
                break;
            case TimedEffectChangeType.EXPIRED or TimedEffectChangeType.STRIPED or TimedEffectChangeType.CLEANSE:
                if (icon == null) break;
                _effectsToRemove.Add(change);
                Hold();
                break;
            case TimedEffectChangeType.FULL when _pendingAnimations.Exists(pending => pending.Change.ChangeType == TimedEffectChangeType.FULL):
                break;
            case TimedEffectChangeType.RESISTED or TimedEffectChangeType.FULL or TimedEffectChangeType.BLOCKED:
                Announce(change, -1);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(change), change.ChangeType, "no change of a timed effect");
        }
    }

    /// <summary>An announcement that still waits must not bring back the old number.</summary>
    void Count(TimedEffectSmallIcon icon, TimedEffectChange change)
    {
        icon.AnimateUpdateTurnsCounter(change.TurnsLeft, Removal);
        var waiting = _pendingAnimations.FindIndex(pending => pending.Change.TimedEffect == change.TimedEffect);
        if (waiting >= 0) _pendingAnimations[waiting] = _pendingAnimations[waiting] with { TurnsLeft = change.TurnsLeft };
    }

    TimedEffectSmallIcon SpawnSmallIcon(TimedEffect effect, int turnsLeft)
    {
        var icon = _smallIconPool.Take(_icons.Object);
        if (effect.Beneficial) icon.Object.SiblingIndex = _smallIcons.Where(other => !other.Key.Beneficial).Select(other => other.Value.Object.SiblingIndex)
            .DefaultIfEmpty(int.MaxValue).Min();
        icon.Setup(effect, turnsLeft);
        icon.SetVisible(false);
        _smallIcons[effect] = icon;
        UpdateTransformSize();
        return icon;
    }

    void UpdateTransformSize()
    {
        if (_rows == 0) return;
        var shown = _icons.Object.Children.Count(icon => icon.ActiveSelf && icon.Get<LayoutElement>() is not { Ignore: true });
        _icons.Columns = Math.Max(1, (shown + _rows - 1) / _rows);
    }

    void Announce(TimedEffectChange change, int order)
    {
        var place = _pendingAnimations.FindIndex(pending => pending.Order < order);
        _pendingAnimations.Insert(place < 0 ? _pendingAnimations.Count : place, (change, change.TurnsLeft, order));
        Hold();
    }

    /// <summary>What comes while nothing plays waits a moment for the rest, so that it moves together.</summary>
    void Hold()
    {
        if (Game.Loop.Time >= _nextEffectPossibleStamp) _nextEffectPossibleStamp = Game.Loop.Time + InitialDelay;
    }

    public void Update(float dt)
    {
        if (_effectsToRemove.Count + _pendingAnimations.Count == 0 || Game.Loop.Time < _nextEffectPossibleStamp) return;
        if (_effectsToRemove.Count > 0) RemoveIcons();
        if (_pendingAnimations.Count == 0) return;
        var (next, turnsLeft, _) = _pendingAnimations[0];
        _pendingAnimations.RemoveAt(0);
        _nextEffectPossibleStamp = Game.Loop.Time + Interval;
        AnimateNewEffect(next, turnsLeft);
    }

    void RemoveIcons()
    {
        var leaving = new List<TimedEffectSmallIcon>();
        foreach (var change in _effectsToRemove)
        {
            if (!_smallIcons.Remove(change.TimedEffect, out var icon)) continue;
            leaving.Add(icon);
            var removal = change.ChangeType switch
            {
                TimedEffectChangeType.EXPIRED => icon.AnimateExpire(Removal),
                TimedEffectChangeType.STRIPED => icon.AnimateStrip(Removal),
                _ => icon.AnimateCleanse(Removal),
            };
            removal.OnEnd(() => _smallIconPool.Return(icon));
        }
        _effectsToRemove.Clear();
        new Sequence().For(this).Interval(GapDelay).OnComplete(() => CloseGaps(leaving));
    }

    /// <summary>Those that stay move up, while those that leave fade where they were.</summary>
    void CloseGaps(List<TimedEffectSmallIcon> leaving)
    {
        var before = leaving.Concat(_smallIcons.Values).Select(icon => (Icon: icon, Place: icon.Rect.Position)).ToArray();
        foreach (var icon in leaving) icon.LeavePlace();
        UpdateTransformSize();
        _icons.Object.LayoutNow();
        foreach (var (icon, place) in before) icon.MoveTowardsPosition(place, GapDuration);
    }

    void AnimateNewEffect(TimedEffectChange change, int turnsLeft)
    {
        var big = _bigIconPool.Take(_announcements.Object);
        big.Setup(change);
        big.AppearAt(_texts.Top);
        _bigIcons.Add(big);
        big.AnimateSpawn(Announcement, _rise).OnEnd(() =>
        {
            if (_bigIcons.Remove(big)) _bigIconPool.Return(big);
        });
        if (!_smallIcons.TryGetValue(change.TimedEffect, out var small)) return;
        if (change.ChangeType == TimedEffectChangeType.NEW_REPLACE && small.TurnsLeft < turnsLeft)
            small.AnimateUpdateTurnsCounter(turnsLeft, .5f);
        else
        {
            small.UpdateTurnsCounter(turnsLeft);
            small.AnimateSpawn(.5f);
        }
    }

    public void Cleanup()
    {
        foreach (var icon in _smallIcons.Values) _smallIconPool.Return(icon);
        foreach (var icon in _bigIcons) _bigIconPool.Return(icon);
        _smallIcons.Clear();
        _bigIcons.Clear();
        _pendingAnimations.Clear();
    }
}
