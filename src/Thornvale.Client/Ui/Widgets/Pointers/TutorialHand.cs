namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hand that shows what to do: it makes its move a few times, then rings spread under its finger, and all begins anew.</summary>
public sealed class TutorialHand : Component
{
    const int Moves = 4;
    [SceneField] RectTransform _handAnchor = null!, _hand = null!;
    [SceneField] List<Image> _rings = null!;
    [SceneField] float _ringSpawnDelay = .4f, _ringScaleDuration = .7f, _ringScaleFrom = .4f, _ringScaleTo = 1.7f;
    Sequence? _sequence;

    /// <summary>The moving part. It rests in the middle, and its right is the side that the hand comes from.</summary>
    public RectTransform Hand => _hand;

    /// <summary>The side that the hand comes from, in degrees: 0 is the right, 90 above.</summary>
    public float Rotation { set => _handAnchor.Rotation = value; }

    /// <param name="move">The way there; every second time it leads back.</param>
    public void Play(Tween move)
    {
        Stop();
        _sequence = new Sequence().Append(move.Loops(Moves, LoopKind.Yoyo));
        var at = _sequence.Duration;
        foreach (var ring in _rings)
        {
            ring.Alpha = 0;
            _sequence.Insert(at, ring.Rect.ScaleTo(_ringScaleTo, _ringScaleDuration).From(new(_ringScaleFrom)))
                .Insert(at, ring.FadeTo(1, _ringScaleDuration / 4))
                .Insert(at + _ringScaleDuration / 2, ring.FadeTo(0, _ringScaleDuration / 3));
            at += _ringSpawnDelay;
        }
        _sequence.Loops(-1);
    }

    public void Stop()
    {
        _sequence?.Kill();
        _hand.AnchoredPosition = default;
    }
}
