using static Thornvale.Client.Ui.Windows.ConfirmWindow2.ActionType;

namespace Thornvale.Guilds.War;

public sealed class RemoveTeamWindowPresenter : WindowPresenter<RemoveTeamWindow>
{
    [SceneField] LocalizableText _message = null!;
    [SceneField] WarSquadRow _squad = null!;
    [SceneField] GenericActionButton _cancel = null!, _confirm = null!;

    protected override void Close() => Model.ConfirmAction(DEFAULT_CLOSE);

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.Title;
        _message.IDS = Model.Message;
        _squad.Show(new(Model.Squad.Id, Model.Squad));
        _cancel.Setup(Model.Option1!);
        _confirm.Setup(Model.Option2!);
        DisposeOnUnbind(_cancel.Subscribe(() => Model.ConfirmAction(OPTION_1)));
        DisposeOnUnbind(_confirm.Subscribe(() => Model.ConfirmAction(OPTION_2)));
    }
}
