using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;
using Thornvale.Stage;

namespace Thornvale.Battles.Window.Windows;

public sealed class TitanRageInfoWindowPresenter : BattleWindowPresenter<TitanRageInfoWindow>
{
    [SceneField] WindowFrame _window = null!;
    [SceneField] LocalizableText _description = null!;

    protected override void BindModel()
    {
        base.BindModel();
        (_window.TitleIds, _description.IDS) = (Model.Title, Model.Description);
    }

    protected override void Close() => Model.CloseAction();
}
