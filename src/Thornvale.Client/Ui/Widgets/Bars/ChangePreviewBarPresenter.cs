using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A bar from 0 to 1. What was lost stays for a moment as a cream piece behind the fill; what was gained lights up before the fill follows.</summary>
public class ChangePreviewBarPresenter : KitPiece
{
    const float Wait = .3f, Follow = .5f;
    [SceneField] Image _fill = null!, _change = null!;
    [SceneField] Text _text = null!;
    /// <summary>The bright edge where the fill ends.</summary>
    [SceneField] Image _end = null!;
    [SceneField] Sprite _lost = null!;
    /// <summary>Without it a gain fills the bar at once.</summary>
    [SceneField(Optional = true)] Sprite? _gained = null;
    [SceneField(Optional = true)] Sprite? _low = null, _full = null;
    Tween? _tween;
    float _shown = -1;

    public float Value { get; set { field = Math.Clamp(value, 0, 1); Refresh(); } } = 1;
    public string Label { get; set { field = value; Refresh(); } } = "";
    public Sprite? Normal { get; set { field = value; Refresh(); } }
    /// <summary>Below this value the bar takes its "low" picture.</summary>
    public float LowBelow { get; set; } = .4f;

    /// <summary>Begins anew with a value: nothing was lost or gained.</summary>
    public void Reset(float value)
    {
        _shown = -1;
        Value = value;
    }

    protected override void Show()
    {
        _text.SetText(Label);
        _fill.Sprite = Value >= 1 && _full != null ? _full : Value < LowBelow && _low != null ? _low : Normal;
        if (Value == _shown) return;

        _tween?.Kill();
        var gains = _shown >= 0 && Value > _shown && _gained != null;
        if (_shown < 0 || !gains && _change.FillAmount < Value) _change.FillAmount = Value;
        _shown = Value;
        if (gains)
        {
            (_change.Sprite, _change.FillAmount) = (_gained, Value);
            _tween = _fill.FillTo(Value, Follow).Ease(Eases.OutQuad).Delay(Wait).OnUpdate(ShowEnd);
            return;
        }
        _change.Sprite = _lost;
        _fill.FillAmount = Value;
        ShowEnd();
        if (_change.FillAmount > Value) _tween = _change.FillTo(Value, Follow).Ease(Eases.OutQuad).Delay(Wait);
    }

    void ShowEnd()
    {
        var value = _fill.FillAmount;
        _end.Enabled = value is > .03f and < .97f;
        (_end.Rect.AnchorMin, _end.Rect.AnchorMax) = (new(value, 0), new(value, 1));
    }
}

/// <summary>A low one, for mana and time.</summary>
public sealed class ThinBar : ChangePreviewBarPresenter;
