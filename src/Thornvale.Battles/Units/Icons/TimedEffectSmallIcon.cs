using System.Numerics;
using SkiaSharp;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Units.Icons;

/// <summary>A buff or debuff with its turns. The icon keeps its place in the row while its picture moves.</summary>
public sealed class TimedEffectSmallIcon : Component
{
    [SceneField] SKColor _buffColor = Palette.Text, _debuffColor = Palette.Text;
    [SceneField] Text _counter = null!;
    [SceneField] Image _icon = null!, _backgroundImage = null!, _leftPart = null!, _rightPart = null!;
    [SceneField] SceneObject _main = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;
    [SceneField] LayoutElement _place = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public int TurnsLeft { get; private set; }
    RectTransform View => _canvasGroup.Rect;

    public void Setup(TimedEffect effect, int turnsLeft)
    {
        _icon.Sprite = _leftPart.Sprite = _rightPart.Sprite = effect.Icon.Length == 0 ? null : _assets.Get<Sprite>(effect.Icon);
        _backgroundImage.Color = effect.Beneficial ? _buffColor : _debuffColor;
        UpdateTurnsCounter(turnsLeft);
        _place.Ignore = false;
        Reset();
    }

    public void SetVisible(bool visible) => _canvasGroup.Alpha = visible ? 1 : 0;

    public void UpdateTurnsCounter(int turnsLeft)
    {
        TurnsLeft = turnsLeft;
        _counter.Value = TimedEffect.IsEndless(turnsLeft) ? "" : _localizationManager.FormatAsRawNumber(turnsLeft);
    }

    public Sequence AnimateSpawn(float duration)
    {
        Reset();
        View.Scale = default;
        return Pop(duration);
    }

    public Sequence AnimateUpdateTurnsCounter(int turnsLeft, float duration)
    {
        TurnsLeft = turnsLeft;
        return Pop(duration).Insert(.7f * duration, () => UpdateTurnsCounter(turnsLeft));
    }

    Sequence Pop(float duration) => new Sequence()
        .Insert(0, View.ScaleTo(1.1f, .8f * duration))
        .Insert(.8f * duration, View.ScaleTo(1, .2f * duration));

    public Sequence AnimateExpire(float duration) => new Sequence()
        .Insert(0, _canvasGroup.FadeTo(0, duration))
        .Insert(0, View.ScaleTo(.5f, duration));

    /// <summary>It breaks in two.</summary>
    public Sequence AnimateStrip(float duration)
    {
        var half = .5f * duration;
        return Split(half)
            .Insert(half, _leftPart.Rect.JumpTo(new(-35, -20), 12, 1, .9f * half)).Insert(half, _rightPart.Rect.JumpTo(new(35, -20), 12, 1, .9f * half))
            .Insert(half, _leftPart.Rect.RotateTo(30, .9f * half)).Insert(half, _rightPart.Rect.RotateTo(-30, .9f * half))
            .Insert(.7f * duration, _canvasGroup.FadeTo(0, .3f * duration).Ease(Eases.Linear));
    }

    /// <summary>It grows light and is gone.</summary>
    public Sequence AnimateCleanse(float duration)
    {
        var half = .5f * duration;
        return Split(half)
            .Insert(half, _leftPart.Rect.ScaleTo(1.2f, half)).Insert(half, _rightPart.Rect.ScaleTo(1.2f, half))
            .Insert(half, _canvasGroup.FadeTo(0, half));
    }

    Sequence Split(float seconds)
    {
        Reset();
        return new Sequence()
            .Insert(0, _leftPart.FadeTo(1, seconds)).Insert(0, _rightPart.FadeTo(1, seconds))
            .Insert(seconds, () => _main.SetActive(false));
    }

    /// <summary>Others may take its place now.</summary>
    public void LeavePlace() => _place.Ignore = true;

    /// <summary>From where it stood to where it belongs; an icon without a place stays.</summary>
    public void MoveTowardsPosition(Vector2 from, float duration)
    {
        if (_place.Ignore) Rect.Position = from;
        else View.MoveTo(default, duration).From(Rect.ToLocal(from));
    }

    void Reset()
    {
        View.KillTweens();
        foreach (var part in new[] { _leftPart, _rightPart })
            (part.Alpha, part.Rect.AnchoredPosition, part.Rect.Rotation, part.Rect.Scale) = (0, default, 0, new(1));
        _main.SetActive(true);
        (View.AnchoredPosition, View.Scale, _canvasGroup.Alpha) = (default, new(1), 1);
    }
}
