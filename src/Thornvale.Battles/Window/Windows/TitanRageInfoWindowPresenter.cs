namespace Thornvale.Battles.Window.Windows;

public sealed class TitanRageInfoWindowPresenter : WindowPresenter<TitanRageInfoWindow>
{
    [SceneField] LocalizableText _description = null!;

    protected override void BindModel()
    {
        base.BindModel();
        (Frame.TitleIds, _description.IDS) = (Model.Title, Model.Description);
    }

    protected override void Close() => Model.CloseAction();
}
