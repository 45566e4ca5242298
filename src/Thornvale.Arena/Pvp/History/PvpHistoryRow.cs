namespace Thornvale.Arena.Pvp;

/// <summary>A past fight, how it ended, and what it cost or brought.</summary>
public sealed class PvpHistoryRow : Component
{
    [SceneField] PlayerRow _player = null!;
    [SceneField] LocalizableText _result = null!, _revengeResult = null!;
    [SceneField] Text _resultText = null!, _scoreChange = null!;
    [SceneField] GenericActionButton _revenge = null!;
    [Inject] LocalizationManager _texts = null!;
    Action? _takeRevenge;

    public void Show(BattleReport report, PvpHistoryTab history)
    {
        var isAttack = report.BattleType == PvpBattleType.Offense;
        // The player has met the defence as it was then; his own is attacked by one that others may meet now.
        var opponent = report.OpponentInfo;
        _player.Setup(new()
        {
            ProfileInfo = opponent.ProfileInfo, ArenaPoints = opponent.ArenaPoints, RankPlace = opponent.RankPlace,
            DefenseTeam = isAttack ? report.GetBattleDefenderTeam() : report.GetCurrentOpponentDefenseTeam(),
        }, () => history.OpenProfile(opponent));
        _result.IDS = $"pvp.history.item.{report.BattleResult.ToString().ToLowerInvariant()}";
        _resultText.Color = report.BattleResult switch
        {
            BattleStatus.WON => Palette.Positive,
            BattleStatus.LOSS => Palette.Negative,
            _ => Palette.TextSoft,
        };
        _scoreChange.Value = _texts.FormatAsRawNumber(report.ScoreChange, withSign: report.ScoreChange > 0);
        _scoreChange.Color = report.ScoreChange > 0 ? Palette.Positive : Palette.Text;
        _revenge.Object.SetActive(report.RevengeAvailable);
        _revenge.Setup("pvp.history.item.revenge", history.BattleCost);
        var isRevenged = !isAttack && !report.RevengeAvailable
            && report is { BattleResult: BattleStatus.LOSS, RevengeResult: BattleStatus.WON or BattleStatus.LOSS };
        _revengeResult.Object.SetActive(isRevenged);
        if (isRevenged) _revengeResult.IDS = report.RevengeResult == BattleStatus.WON ? "pvp.history.item.revenge_won" : "pvp.history.item.revenge_lost";
        _takeRevenge = () => history.Revenge(report);
    }

    protected override void Awake() => _revenge.Subscribe(() => _takeRevenge?.Invoke());
}
