using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.App;

public sealed class ReminderRow : Component
{
    [SceneField] ListRow _row = null!;
    [SceneField] Text _time = null!;
    [Inject] IAssets _assets = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(Reminder reminder)
    {
        (_row.Icon, _row.TitleIds) = (_assets.Get<Sprite>(reminder.Picture), reminder.TitleIds);
        _time.Value = _texts.FormatAsTimer(reminder.Timestamp - _clock.CurrentServerTime, 2);
    }
}
