using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

public sealed class ToastPresenter2 : PanelBase<Toast>
{
    [SceneField] LocalizableText _description = null!;
    [SceneField] SceneObject _glow = null!;

    protected override void BindModel()
    {
        _glow.SetActive(Model.Type == ToastType.GLOW);
        _description.SetIdsWithParams(Model.Description, Model.DescriptionParameters);
    }
}
