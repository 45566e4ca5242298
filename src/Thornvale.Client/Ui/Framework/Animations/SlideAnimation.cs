using System.Numerics;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Slides the panel in and out; a direction names the way it moves.</summary>
public sealed class SlideAnimation : PanelAnimationBase
{
    public enum Direction { LEFT, RIGHT, UP, DOWN }

    /// <summary>Panels with a place in an order slide the other way when they come from behind.</summary>
    public interface IOrdinal { int Ordinal { get; } }

    [SceneField] RectTransform _rectTransform = null!;
    /// <summary>Milliseconds.</summary>
    [SceneField] int _slideTime = 200;
    [SceneField] bool _resetPosition = true;
    [SceneField] Direction _showGreaterDirection = Direction.LEFT, _showDefaultDirection = Direction.LEFT;
    [SceneField] Direction _hideGreaterDirection = Direction.LEFT, _hideDefaultDirection = Direction.LEFT;

    protected override void Settle(bool visible) => _rectTransform.AnchoredPosition = visible ? default : -Way(_showDefaultDirection);

    protected override Tween StartShow(IPresenter self, IPresenter? previous)
    {
        var direction = Ordinal(previous) < Ordinal(self) ? _showGreaterDirection : _showDefaultDirection;
        if (_resetPosition) _rectTransform.AnchoredPosition = -Way(direction);
        return Slide(direction, default);
    }

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        var direction = Ordinal(next) < Ordinal(self) ? _hideGreaterDirection : _hideDefaultDirection;
        if (_resetPosition) _rectTransform.AnchoredPosition = default;
        return Slide(direction, Way(direction));
    }

    Tween Slide(Direction direction, Vector2 to) => direction is Direction.LEFT or Direction.RIGHT
        ? _rectTransform.MoveXTo(to.X, _slideTime / 1000f)
        : _rectTransform.MoveYTo(to.Y, _slideTime / 1000f);

    Vector2 Way(Direction direction) => direction switch
    {
        Direction.LEFT => new(-_rectTransform.Size.X, 0),
        Direction.RIGHT => new(_rectTransform.Size.X, 0),
        Direction.UP => new(0, -_rectTransform.Size.Y),
        _ => new(0, _rectTransform.Size.Y),
    };

    static int Ordinal(IPresenter? panel) => panel == null ? -1 : (panel as IOrdinal)?.Ordinal ?? 0;
}
