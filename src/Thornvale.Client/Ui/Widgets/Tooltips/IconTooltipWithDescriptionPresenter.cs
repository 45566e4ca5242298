using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class IconTooltipWithDescriptionPresenter : PanelBase<IconTooltipWithDescription>
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _headerLocalizableText = null!, _descriptionLocalizableText = null!;
    [SceneField] Button _closeButton = null!;
    [Inject] ToolTipManager2 _toolTips = null!;

    protected override void BindModel()
    {
        _icon.Setup(AssetPaths.ItemIcon(Model.IconId));
        _headerLocalizableText.IDS = Model.HeaderIDS;
        _descriptionLocalizableText.IDS = Model.DescriptionIDS;
        _closeButton.Clicked += _toolTips.Hide;
    }

    protected override void UnbindModel() => _closeButton.Clicked -= _toolTips.Hide;
}
