using SkiaSharp;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

public sealed class InformationWindowPresenter : WindowPresenter<InformationWindow>
{
    [SceneField] SKColor _success = new(26, 212, 112, 192), _failure = new(192, 42, 74, 192);
    [SceneField] Image _glow = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] GenericActionButton _confirmButton = null!;

    protected override void Close() => Model.ConfirmAction();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.TitleIds;
        _description.IDS = Model.DescriptionIds;
        _glow.Color = Model.Type == InformationWindow.WindowType.SUCCESS ? _success : _failure;
        _confirmButton.Setup(ButtonConfigHelper.Default(Model.ConfirmIds));
        DisposeOnUnbind(_confirmButton.Subscribe(Close));
    }
}
