namespace Thornvale.Client.Ui.Widgets;

/// <summary>A bar that can flash, as mana does when there is enough of it.</summary>
public sealed class HighlightBarPresenter : Component
{
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] Image _highlight = null!;
    Tween? _flash;

    /// <param name="value">In percent.</param>
    public void SetFill(int value)
    {
        _bar.Reset(value / 100f);
        _highlight.FillAmount = _bar.Value;
    }

    public void PlayHighlight(float duration)
    {
        _flash?.Kill();
        _flash = _highlight.FadeTo(1, duration / 2).From(0).Loops(2, LoopKind.Yoyo);
    }
}
