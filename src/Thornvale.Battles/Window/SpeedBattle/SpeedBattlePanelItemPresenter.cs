using SkiaSharp;

namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>A battle of the series: its number, how far it is, how it ended, and the way to its statistics. Without a battle the row is empty.</summary>
public sealed class SpeedBattlePanelItemPresenter : Component
{
    const string Keys = "skip_ticket.summary_window.";
    [SceneField] Image _background = null!;
    [SceneField] CanvasGroup _content = null!;
    [SceneField] LocalizableText _indexLabel = null!, _statusLabel = null!, _resultLabel = null!;
    [SceneField] Text _statusText = null!, _resultText = null!;
    [SceneField] Button _battleStats = null!;
    [SceneField] Sprite _on = null!, _off = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    SpeedBattleState? _battle;
    Action<int>? _openStats;

    protected override void Awake() => _battleStats.Clicked += () => _openStats?.Invoke(_battle!.Index);

    public void Setup(SpeedBattleState? battle, Action<int> openStats)
    {
        (_battle, _openStats) = (battle, openStats);
        _content.Object.SetActive(battle != null);
        _background.Sprite = battle is { Status: SpeedBattleStatus.RUNNING or SpeedBattleStatus.COMPLETED } ? _on : _off;
        _background.Alpha = battle == null ? .4f : 1;
        if (battle == null) return;
        _indexLabel.SetParameters(_localizationManager.FormatAsRawNumber(battle.Index + 1));
        (_statusLabel.IDS, _statusText.Color) = StatusOf(battle.Status);
        var completed = battle.Status == SpeedBattleStatus.COMPLETED;
        _resultText.Object.SetActive(completed);
        _battleStats.Object.SetActive(completed);
        if (!completed) return;
        var won = battle.Result == BattleStatus.WON;
        _resultText.Color = won ? Palette.Positive : Palette.Negative;
        _resultLabel.SetIdsWithParams(Keys + (won ? "battle_result.win" : battle.ReachEndTurn ? "battle_result.limit" : "battle_result.lost"),
            _localizationManager.FormatAsRawNumber(battle.TurnLimit));
    }

    /// <summary>A running battle counts its seconds.</summary>
    public void SetRunningStatus(long serverTime)
    {
        if (_battle is { Status: SpeedBattleStatus.RUNNING } battle)
            _statusLabel.SetParameters(_localizationManager.FormatAsRawNumber((int)Math.Max(0, serverTime - battle.StartTimestamp)));
    }

    static (string Key, SKColor Color) StatusOf(SpeedBattleStatus status) => status switch
    {
        SpeedBattleStatus.RUNNING => (Keys + "battle_status.running", Palette.TextGold),
        SpeedBattleStatus.COMPLETED => (Keys + "battle_status.completed", Palette.TextSoft),
        SpeedBattleStatus.ERROR => ("Error", Palette.Negative),
        SpeedBattleStatus.CANCELLED => (Keys + "battle_status.aborted", Palette.TextOff),
        _ => (Keys + "battle_status.not_started", Palette.TextOff),
    };
}
