using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>A bar from 0 to 1. It fills at once; what was lost stays for a moment as a cream piece.</summary>
public class ValueBar : KitPiece
{
    const float Wait = .3f, Follow = .5f;
    [SceneField] Image _fill = null!, _lost = null!;
    [SceneField] Text _text = null!;
    /// <summary>The bright edge where the fill ends.</summary>
    [SceneField] Image _end = null!;
    [SceneField] Sprite _normal = null!;
    [SceneField(Optional = true)] Sprite? _low = null, _full = null;
    Tween? _tween;
    bool _shown;

    public float Value { get; set { field = Math.Clamp(value, 0, 1); Refresh(); } } = 1;
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>Below this value the bar takes its "low" picture.</summary>
    public float LowBelow { get; set; } = .4f;

    /// <summary>Begins anew with a value: nothing was lost.</summary>
    public void Reset(float value)
    {
        _shown = false;
        Value = value;
    }

    protected override void Show()
    {
        _fill.Sprite = Value >= 1 && _full != null ? _full : Value < LowBelow && _low != null ? _low : _normal;
        _fill.FillAmount = Value;
        _end.Enabled = Value is > .03f and < .97f;
        (_end.Rect.AnchorMin, _end.Rect.AnchorMax) = (new(Value, 0), new(Value, 1));
        _text.SetText(Label);
        _tween?.Kill();
        if (_shown && _lost.FillAmount > Value) _tween = _lost.FillTo(Value, Follow).Ease(Eases.OutQuad).Delay(Wait);
        else _lost.FillAmount = Value;
        _shown = true;
    }
}

/// <summary>A low one, for mana and time.</summary>
public sealed class ThinBar : ValueBar;
