using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class IconToastPresenter : PanelBase<IconToast>
{
    [SceneField] LocalizableText _message = null!;
    [SceneField] Image _backgroundImage = null!, _iconImage = null!;

    protected override void BindModel()
    {
        _message.SetIdsWithParams(Model.Description, Model.DescriptionParameters);
        var color = Palette.Find(Model.BackgroundIconColorHex);
        _iconImage.Object.Parent!.SetActive(Model.Icon != null);
        _iconImage.Sprite = Model.Icon;
        _backgroundImage.Object.SetActive(color != null);
        _backgroundImage.Color = color ?? _backgroundImage.Color;
    }
}
