using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

public abstract class BaseConfirmWindowPresenter<T> : WindowPresenter<T> where T : ConfirmWindow2
{
    [SceneField] LocalizableText _message = null!;
    [SceneField] GenericActionButton _option1Button = null!, _option2Button = null!;
    [SceneField] SceneObject _separator = null!;

    public override bool CanDefaultClose => !HasModel || !Model.DisableDefaultClose;

    protected override void Close() => Model.ConfirmAction(ConfirmWindow2.ActionType.DEFAULT_CLOSE);

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.Title;
        Frame.Closeable = !Model.DisableDefaultClose;
        _message.Object.SetActive(Model.Message.Length > 0);
        if (Model.Message.Length > 0) _message.SetIdsWithParams(Model.Message, Model.MessageParameters ?? []);
        _separator.SetActive(Model.WithSeparator);
        Setup(_option1Button, Model.Option1, ConfirmWindow2.ActionType.OPTION_1);
        Setup(_option2Button, Model.Option2, ConfirmWindow2.ActionType.OPTION_2);
    }

    /// <summary>Something about the second option has changed.</summary>
    protected void ShowOption2(ButtonConfig option) => Show(_option2Button, option);

    void Setup(GenericActionButton button, ButtonConfig? config, ConfirmWindow2.ActionType action)
    {
        Show(button, config);
        DisposeOnUnbind(button.Subscribe(() => Model.ConfirmAction(action)));
    }

    static void Show(GenericActionButton button, ButtonConfig? config)
    {
        button.Object.SetActive(config is { Visible: true });
        if (config != null) button.Setup(config);
    }
}

public sealed class ConfirmWindowPresenter : BaseConfirmWindowPresenter<ConfirmWindow2>;
