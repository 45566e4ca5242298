namespace Thornvale.Client.Ui.Widgets;

/// <summary>Shows a line that is longer than its place by sliding it to its end and back. A line that fits stands still.</summary>
public sealed class TextAutoScroll : Component, IUpdate
{
    /// <summary>Units that a line may stick out before it slides.</summary>
    const float Tolerance = 5;

    [SceneField] Text _text = null!;
    [SceneField] float _speed = 20;
    /// <summary>Seconds at each end.</summary>
    [SceneField] float _pause = 1;
    string? _measured;
    float _length, _direction = -1, _rest;

    public Text Text => _text;

    protected override void OnEnable() => Begin();

    public void Update(float dt)
    {
        if (_measured != _text.Value)
        {
            (_measured, _length) = (_text.Value, _text.PreferredSize().X);
            Begin();
        }
        var over = _length - Rect.Local.W;
        if (over <= Tolerance)
        {
            _text.Rect.AnchoredPosition = default;
            return;
        }
        if ((_rest -= dt) > 0) return;
        var x = Math.Clamp(_text.Rect.AnchoredPosition.X + _direction * _speed * dt, -over, 0);
        _text.Rect.AnchoredPosition = new(x, 0);
        if (x == (_direction < 0 ? -over : 0)) (_direction, _rest) = (-_direction, _pause);
    }

    void Begin() => (_text.Rect.AnchoredPosition, _direction, _rest) = (default, -1, _pause);
}
