namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>A word of its own, such as a turn that is skipped.</summary>
public sealed class BigFloatingText : BaseFloatingText
{
    [SceneField] Text _text = null!;
    [SceneField] CanvasGroup _canvasGroup = null!;

    public void Setup(string text)
    {
        _text.Value = text;
        _canvasGroup.Alpha = 1;
        Rect.Scale = default;
    }

    protected override Sequence AnimateShow() => FadeAtEnd(RiseAndPop(1.1f, 1), _canvasGroup);
}
