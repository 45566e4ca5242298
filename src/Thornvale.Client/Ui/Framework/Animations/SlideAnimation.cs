using System.Numerics;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Slides the panel in and out; a direction names the way it moves.</summary>
public sealed class SlideAnimation : TweenAnimation
{
    public enum Direction { LEFT, RIGHT, UP, DOWN }

    /// <summary>Panels with a place in an order slide the other way when they come from behind.</summary>
    public interface IOrdinal { int Ordinal { get; } }

    /// <summary>What slides, when it is not the object of the animation.</summary>
    [SceneField(Optional = true)] RectTransform? _rectTransform = null;
    /// <summary>Milliseconds.</summary>
    [SceneField] int _slideTime = 200;
    [SceneField] bool _resetPosition = true;
    [SceneField] Direction _showGreaterDirection = Direction.LEFT, _showDefaultDirection = Direction.LEFT;
    [SceneField] Direction _hideGreaterDirection = Direction.LEFT, _hideDefaultDirection = Direction.LEFT;

    protected override void Settle(bool visible) => Panel.AnchoredPosition = visible ? default : -Way(_showDefaultDirection);

    protected override Tween StartShow(IPresenter self, IPresenter? previous)
    {
        var direction = Ordinal(previous) < Ordinal(self) ? _showGreaterDirection : _showDefaultDirection;
        if (_resetPosition) Panel.AnchoredPosition = -Way(direction);
        return Slide(direction, default);
    }

    protected override Tween StartHide(IPresenter self, IPresenter? next)
    {
        var direction = Ordinal(next) < Ordinal(self) ? _hideGreaterDirection : _hideDefaultDirection;
        if (_resetPosition) Panel.AnchoredPosition = default;
        return Slide(direction, Way(direction));
    }

    Tween Slide(Direction direction, Vector2 to) => direction is Direction.LEFT or Direction.RIGHT
        ? Panel.MoveXTo(to.X, _slideTime / 1000f)
        : Panel.MoveYTo(to.Y, _slideTime / 1000f);

    Vector2 Way(Direction direction) => direction switch
    {
        Direction.LEFT => new(-Panel.Size.X, 0),
        Direction.RIGHT => new(Panel.Size.X, 0),
        Direction.UP => new(0, -Panel.Size.Y),
        _ => new(0, Panel.Size.Y),
    };

    static int Ordinal(IPresenter? panel) => panel == null ? -1 : (panel as IOrdinal)?.Ordinal ?? 0;

    RectTransform Panel => _rectTransform ?? Rect;
}
