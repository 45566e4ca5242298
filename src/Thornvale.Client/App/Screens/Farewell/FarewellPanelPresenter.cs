using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class FarewellPanelPresenter : PanelBase<FarewellPanel>
{
    [SceneField] Button _leave = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;

    public override void Initialize() => _list.SetViews<ReminderRow, Reminder>(_row, (row, reminder) => row.Show(reminder));

    protected override void BindModel()
    {
        DisposeOnUnbind(_leave.Subscribe(Model.Close));
        _list.SetContent(Model.Coming, reminder => reminder);
    }
}
