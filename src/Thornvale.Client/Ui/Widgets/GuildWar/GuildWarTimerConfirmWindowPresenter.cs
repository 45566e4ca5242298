using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Ui.Windows.ConfirmWindow2.ActionType;

namespace Thornvale.Client.Ui.Widgets;

public sealed class GuildWarTimerConfirmWindowPresenter : WindowPresenter<GuildWarTimerConfirmWindow>
{
    [SceneField] LocalizableText _message = null!;
    [SceneField] Text _timer = null!;
    [SceneField] GenericActionButton _cancel = null!, _confirm = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.ConfirmAction(DEFAULT_CLOSE);

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.Title;
        _message.IDS = Model.Message;
        _cancel.Setup(Model.Option1!);
        _confirm.Setup(Model.Option2!);
        DisposeOnUnbind(_cancel.Subscribe(() => Model.ConfirmAction(OPTION_1)));
        DisposeOnUnbind(_confirm.Subscribe(() => Model.ConfirmAction(OPTION_2)));
        DisposeOnUnbind(_clock.Subscribe(Refresh));
        Refresh(_clock.CurrentServerTime);
    }

    void Refresh(long now) => _timer.Value = _texts.GetText(Model.TimerMessage, _texts.FormatAsTimer(Math.Max(0, Model.Timestamp - now), 2));
}
