using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Spells the words of a dialog out. The first click shows the rest of them, the next one closes it.</summary>
public sealed class DialogBox : Component
{
    /// <summary>Where the panel ends: below a button or a hint, and below the words alone.</summary>
    const float End = 40, EndOfWords = 120;

    [SceneField] RectTransform _transform = null!, _panel = null!;
    [SceneField] LocalizableText _description = null!, _hint = null!;
    [SceneField] TypewriterTextAnimation _typewriterAnimation = null!;
    [SceneField] Button _fullScreenButton = null!;
    [SceneField] Canvas _backgroundCanvas = null!;
    [SceneField] Image _backgroundImage = null!;
    [SceneField] GenericActionButton _continueButton = null!;

    /// <returns>Ends it.</returns>
    public IDisposable Show(SimpleDialogPanel dialog)
    {
        var hasButton = dialog.ContinueButtonLabel.Length > 0;
        _continueButton.Object.SetActive(hasButton);
        if (hasButton) _continueButton.Setup(ButtonConfigHelper.Default(dialog.ContinueButtonLabel));
        _hint.Object.SetActive(!hasButton && dialog.DefaultCloseAction != null);
        _panel.OffsetMin = _panel.OffsetMin with { Y = dialog.DefaultCloseAction == null && !hasButton ? EndOfWords : End };
        _description.IDS = dialog.Message;
        Place(dialog.Position, dialog.Offset);
        ShowBackground(dialog.Background, dialog.BackgroundDim);

        var clicks = _fullScreenButton.Subscribe(() =>
        {
            if (!_typewriterAnimation.Completed) _typewriterAnimation.Finish();
            else if (!hasButton) dialog.DefaultCloseAction?.Invoke();
        });
        var continues = _continueButton.Subscribe(() => dialog.DefaultCloseAction?.Invoke());
        return new GenericDisposable(() =>
        {
            clicks.Dispose();
            continues.Dispose();
        });
    }

    void Place(PositionType position, float offset)
    {
        var height = position switch { PositionType.TOP => 1, PositionType.BOTTOM => 0, _ => .5f };
        (_transform.AnchorMin, _transform.AnchorMax, _transform.Pivot) = (new(0, height), new(1, height), new(.5f, height));
        _transform.AnchoredPosition = new(0, offset + (position == PositionType.CUSTOM ? _transform.Size.Y / 6 : 0));
    }

    void ShowBackground(BackgroundOptions? options, float dim)
    {
        _backgroundImage.Color = Palette.Ink.WithAlpha((byte)(255 * Math.Clamp(dim, 0, 1)));
        _backgroundImage.Raycast = options?.RaycastTarget ?? true;
        _backgroundCanvas.OverrideSorting = options != null;
        if (options != null) (_backgroundCanvas.SortingLayer, _backgroundCanvas.SortingOrder) = (options.Layer, options.Order);
    }
}
