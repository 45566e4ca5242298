using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class SetTooltipPresenter2 : PanelBase<SetTooltip2>
{
    [SceneField] ColoredIcon _icon = null!;
    [SceneField] LocalizableText _setName = null!, _content = null!;
    [SceneField] Text _ascensionSet = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    protected override void BindModel()
    {
        _icon.Setup(Model.SetId);
        _setName.IDS = LocalizationHelper.GearSetLongName(Model.SetId);
        _content.IDS = LocalizationHelper.GearSetTooltipDescription(Model.SetId);
        _ascensionSet.Value = _localizationManager.FormatAsRange(Model.MinStars, Model.MaxStars);
    }
}
