using System.Numerics;
using SkiaSharp;

namespace Thornvale.Battles.Units.Icons;

/// <summary>Announces a new effect over its creature, or tells why it did not come.</summary>
public sealed class TimedEffectBigIcon : Component
{
    /// <summary>Higher up stands the queue of turns.</summary>
    const float Highest = 600;
    [SceneField] SKColor _buffColor = Palette.Positive, _debuffColor = Palette.Negative;
    [SceneField] Image _icon = null!, _glow = null!;
    [SceneField] LocalizableText _descriptionLocalizableText = null!, _bigDescriptionLocalizableText = null!;
    [SceneField] CanvasGroup _sign = null!, _big = null!;
    [Inject] IAssets _assets = null!;
    bool _isBigDescription;

    public void Setup(TimedEffectChange nextEffect)
    {
        var effect = nextEffect.TimedEffect;
        _isBigDescription = nextEffect.ChangeType is TimedEffectChangeType.RESISTED or TimedEffectChangeType.FULL or TimedEffectChangeType.BLOCKED;
        _icon.Sprite = effect.Icon.Length == 0 ? null : _assets.Get<Sprite>(effect.Icon);
        _glow.Color = effect.Beneficial ? _buffColor : _debuffColor;
        if (_isBigDescription) _bigDescriptionLocalizableText.IDS = $"battlefield.text_overlay.{nextEffect.ChangeType.ToString().ToLowerInvariant()}";
        else _descriptionLocalizableText.IDS = LocalizationHelper.TimedEffectNameKey(effect.Config.TimedEffectId);
        (_sign.Alpha, _big.Alpha) = (0, _isBigDescription ? 1 : 0);
        Rect.Scale = default;
    }

    public void AppearAt(Vector2 place)
    {
        Rect.Position = place;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = Math.Min(Rect.AnchoredPosition.Y, Highest) };
    }

    public Sequence AnimateSpawn(float duration, float rise)
    {
        var sequence = new Sequence()
            .Insert(0, Rect.MoveYTo(Rect.AnchoredPosition.Y + rise, duration))
            .Insert(0, Rect.ScaleTo(1, .3f * duration))
            .Insert(.8f * duration, (_isBigDescription ? _big : _sign).FadeTo(0, .2f * duration));
        return _isBigDescription ? sequence : sequence.Insert(0, _sign.FadeTo(1, .25f * duration));
    }
}
