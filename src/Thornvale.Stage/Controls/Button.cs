using System.Numerics;

namespace Thornvale.Stage;

/// <summary>A button: any object with this component. It gives way a little while it is pressed.</summary>
public class Button : Control, IClickable, IPointerDown, IPointerUp, IPointerClick
{
    Vector2 _scale;
    Tween? _press;
    bool _down;

    /// <summary>How small it becomes while it is pressed; 1 leaves it alone.</summary>
    public float PressScale { get; set; } = .95f;
    public event Action? Clicked;
    Button IClickable.Button => this;

    /// <summary>As if the player had clicked it.</summary>
    public void Click()
    {
        if (Reacts && !Busy) OnClick();
    }

    protected virtual void OnClick() => Clicked?.Invoke();

    public void OnPointerDown(PointerEvent e)
    {
        if (!Reacts || PressScale == 1) return;
        if (_press is not { Running: true }) _scale = Rect.Scale;
        _down = true;
        Play(Rect.ScaleTo(_scale * PressScale, .08f));
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!_down) return;
        _down = false;
        Play(Rect.ScaleTo(_scale, .16f).Ease(Eases.OutBack));
    }

    public void OnPointerClick(PointerEvent e) => Click();

    protected override void OnDisable()
    {
        if (_press is not { Running: true } && !_down) return;
        _press?.Kill();
        _down = false;
        Rect.Scale = _scale;
    }

    void Play(Tween tween)
    {
        _press?.Kill();
        _press = tween.Unscaled();
    }
}
