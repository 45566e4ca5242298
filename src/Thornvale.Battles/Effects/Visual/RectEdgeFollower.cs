using System.Numerics;

namespace Thornvale.Battles.Effects.Visual;

/// <summary>A light that runs along the edge of a rectangle on every beat of the effects.</summary>
public sealed class RectEdgeFollower : Component
{
    public enum Corner { BOTTOM_LEFT, TOP_LEFT, TOP_RIGHT, BOTTOM_RIGHT }

    const float Pause = .1f, ClosedPass = EffectOrchestrator.Duration - Pause, OpenPass = 1.25f;
    [SceneField] RectTransform _follower = null!, _followed = null!;
    [SceneField] Corner _startFrom = Corner.BOTTOM_LEFT;
    [SceneField] bool _closePath = true;
    [Inject] EffectOrchestrator _effectOrchestrator = null!;
    Sequence? _followTween;

    protected override void OnEnable()
    {
        _follower.Object.SetActive(false);
        _effectOrchestrator.NextEffect += Follow;
    }

    protected override void OnDisable()
    {
        _effectOrchestrator.NextEffect -= Follow;
        _followTween?.Kill();
        _follower.Object.SetActive(false);
    }

    void Follow()
    {
        var box = _followed.Local;
        Vector2[] corners = [new(box.X, box.Y), new(box.X, box.Y + box.H), new(box.X + box.W, box.Y + box.H), new(box.X + box.W, box.Y)];
        var path = Enumerable.Range((int)_startFrom, _closePath ? 5 : 4).Select(i => _followed.ToWorld(corners[i % 4]))
            .Select(_follower.Parent!.ToLocal).ToArray();
        var length = path.Zip(path.Skip(1), Vector2.Distance).Sum();
        var at = Pause;
        _follower.LocalPosition = path[0];
        _followTween = new Sequence().Insert(Pause, () => _follower.Object.SetActive(true));
        for (var i = 1; i < path.Length; i++)
        {
            var seconds = (_closePath ? ClosedPass : OpenPass) * Vector2.Distance(path[i - 1], path[i]) / length;
            var (from, to) = (path[i - 1], path[i]);
            _followTween.Insert(at, Tween.Value(0, 1, seconds, t => _follower.LocalPosition = Vector2.Lerp(from, to, t)).For(_follower).Ease(Eases.Linear));
            at += seconds;
        }
        _followTween.Append(() => _follower.Object.SetActive(false));
    }
}
