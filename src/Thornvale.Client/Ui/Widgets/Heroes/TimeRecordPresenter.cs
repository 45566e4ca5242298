namespace Thornvale.Client.Ui.Widgets;

/// <summary>In how few turns a battle was won, with a sign when that is new.</summary>
public sealed class TimeRecordPresenter : Component
{
    [SceneField] LocalizableText _turns = null!;
    [SceneField] RectTransform _newRecordLabel = null!;
    bool _newRecord;

    /// <param name="savedTime">The best <see cref="BattleTime"/>.</param>
    public void Setup(int savedTime) => Show(BattleTime.TurnsIn(savedTime), newRecord: false);

    /// <param name="savedTime">The best <see cref="BattleTime"/> until now; 0 when there is none.</param>
    public void Setup(int turns, int savedTime)
    {
        var best = BattleTime.TurnsIn(savedTime);
        var newRecord = turns < best || best == 0;
        Show(newRecord ? turns : best, newRecord);
    }

    public void ShowNewRecordLabel(bool value) => _newRecordLabel.Object.SetActive(value);

    /// <summary>Celebrates a new record; without one it does nothing.</summary>
    public void PlayParticle()
    {
        if (_newRecord) _newRecordLabel.PunchScale(.3f, .5f, swings: 3);
    }

    void Show(int turns, bool newRecord)
    {
        _newRecord = newRecord;
        _turns.SetParameters([$"{turns}"]);
        ShowNewRecordLabel(newRecord);
    }
}
