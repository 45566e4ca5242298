using System.Numerics;

namespace Thornvale.Battles.Board.Tiles;

/// <summary>Arrows that run from one tile to another, to suggest a swap.</summary>
public sealed class ArrowsHintAnimationCreator : Component
{
    const float Duration = .8f, ArrowDelay = .2f, FadeDuration = .2f;
    [SceneField] List<Image> _arrows = null!;
    Sequence? _moveArrowSequence;

    public void Stop() => _moveArrowSequence?.Kill();

    /// <param name="begin">Both are places in the world.</param>
    public Sequence HintAnimation(Vector2 begin, Vector2 end)
    {
        Stop();
        // Within the board, so that they stay on it when the window changes its size.
        (begin, end) = (Rect.ToLocal(begin), Rect.ToLocal(end));
        var angle = MathF.Atan2(end.Y - begin.Y, end.X - begin.X) * 180 / MathF.PI;
        var sequence = new Sequence().Append(() => Place(begin, angle)).OnEnd(() => Object.SetActive(false));
        for (var i = 0; i < _arrows.Count; i++)
            sequence.Insert(i * ArrowDelay, _arrows[i].Rect.MoveTo(end, Duration).Ease(Eases.Linear)).Insert(i * ArrowDelay, _arrows[i].FadeTo(1, FadeDuration));
        // An arrow fades on its last steps, so that none lies on the gem that it points at.
        for (var i = 0; i < _arrows.Count; i++) sequence.Insert(i * ArrowDelay + Duration - FadeDuration, _arrows[i].FadeTo(0, FadeDuration));
        return _moveArrowSequence = sequence;
    }

    void Place(Vector2 begin, float angle)
    {
        Object.SetActive(true);
        foreach (var arrow in _arrows)
        {
            arrow.Alpha = 0;
            arrow.Rect.Rotation = angle;
            arrow.Rect.AnchoredPosition = begin;
        }
    }
}
