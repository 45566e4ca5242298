using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Reminders;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.App;

public sealed class ReminderRow : Component
{
    static readonly Dictionary<string, string> Pictures = new()
    {
        ["energy_full"] = "item_default_energy_icon", ["daily_scroll"] = "item_scroll_bronze_icon", ["weekly_scroll"] = "item_scroll_silver_icon",
        ["daily_calendar"] = "feature_calendar", ["training_complete"] = "feature_training", ["tavern_mission_complete"] = "feature_tavern",
    };

    [SceneField] ListRow _row = null!;
    [SceneField] Text _time = null!;
    [Inject] IAssets _assets = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(Reminder reminder)
    {
        (_row.Icon, _row.TitleIds) = (_assets.Get<Sprite>(Pictures[reminder.Text]), reminder.TitleIds);
        _time.Value = _texts.FormatAsTimer(reminder.Timestamp - _clock.CurrentServerTime, 2);
    }
}
