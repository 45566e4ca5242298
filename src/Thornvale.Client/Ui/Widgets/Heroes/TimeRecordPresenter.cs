using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A battle's time, or the best one so far with a sign when it was beaten.</summary>
public sealed class TimeRecordPresenter : Component
{
    public enum RecordType { CURRENT, BEST }

    [SceneField] RecordType _recordType = RecordType.CURRENT;
    [SceneField] LocalizableText _timerText = null!;
    [SceneField] Text _text = null!;
    [SceneField] RectTransform _newRecordLabel = null!;
    bool _newRecord;

    protected override void Awake()
    {
        _timerText.IDS = _recordType == RecordType.BEST ? "timer.best" : "timer.current";
        _text.Color = _recordType == RecordType.BEST ? Palette.TextGold : Palette.Text;
    }

    /// <param name="currentTime">Seconds.</param>
    public void Setup(int currentTime) => Show(currentTime, newRecord: false);

    /// <param name="savedTime">The best one until now; 0 when there is none.</param>
    public void Setup(int currentTime, int savedTime)
    {
        bool newRecord = currentTime < savedTime || savedTime == 0;
        Show(newRecord ? currentTime : savedTime, newRecord);
    }

    public void ShowNewRecordLabel(bool value) => _newRecordLabel.Object.SetActive(value);

    /// <summary>Celebrates a new record; without one it does nothing.</summary>
    public void PlayParticle()
    {
        if (_newRecord) _newRecordLabel.PunchScale(.3f, .5f, swings: 3);
    }

    void Show(int seconds, bool newRecord)
    {
        _newRecord = newRecord;
        _timerText.SetParameters([seconds.ToDigitalTimer()]);
        ShowNewRecordLabel(newRecord);
    }
}
