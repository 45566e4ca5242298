using SkiaSharp;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class ToastPresenter2 : PanelBase<Toast>
{
    [SceneField] LocalizableText _message = null!;
    [SceneField] Image _glow = null!;
    [SceneField] ItemRow _items = null!;
    SKColor _usualGlow;

    public override void Initialize() => _usualGlow = _glow.Color;

    protected override void BindModel()
    {
        _glow.Object.SetActive(Model is ColoredToast || Model.Type == ToastType.GLOW);
        _glow.Color = Model is ColoredToast colored && Palette.Find(colored.ColorHex) is { } color ? color.WithAlpha(_usualGlow.Alpha) : _usualGlow;
        _message.SetIdsWithParams(Model.Description, Model.DescriptionParameters);
        _items.Setup(Model.Items);
    }

    protected override void UnbindModel() => _items.Clear();
}
