using System.Numerics;
using SkiaSharp;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Combat.Engine;
using Thornvale.Stage;

namespace Thornvale.Battles.Effects;

/// <summary>Numbers and words that rise from a creature and fade.</summary>
public sealed class FloatingTexts : Component
{
    [Inject] LocalizationManager _texts = null!;
    [Inject] Templates _templates = null!;
    Pool<Text>? _pool;
    int _count;

    public void ShowHealth(Vector2 world, HealthChange change)
    {
        if (change.ChangeValue == 0) return;
        var healed = change.ChangeValue > 0;
        Show(world, _texts.FormatAsNumber(Math.Abs(change.ChangeValue)), healed ? Palette.Positive : change.Critical ? Palette.Halo : Palette.Text, change.Critical ? 76 : 58);
    }

    /// <param name="words">A text, or its key.</param>
    public void Show(Vector2 world, string words, SKColor color, float size = 46)
    {
        _pool ??= new(_templates.Get("FloatingText"), Object);
        var text = _pool.Take(Object);
        (text.Value, text.Color, text.FontSize, text.Alpha) = (_texts.GetText(words), color, size, 1);
        // Neighbours in time stand beside each other.
        text.Rect.Position = world + new Vector2(_count++ % 3 * 46 - 46, 30);
        text.Rect.Scale = new(.6f);
        new Sequence()
            .Append(text.Rect.ScaleTo(1, .15f).Ease(Eases.OutBack))
            .Insert(0, text.Rect.MoveTo(text.Rect.AnchoredPosition + new Vector2(0, 90), .9f))
            .Insert(.6f, text.FadeTo(0, .3f))
            .OnEnd(() => _pool.Return(text));
    }
}
