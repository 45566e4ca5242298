namespace Thornvale.Arena.Pvp;

/// <summary>Past fights: those of the player's defence, and his own. A lost defence can be revenged for a day.</summary>
public sealed class PvpHistoryTab(Gamestate gamestate, GameConfig config, SignalBus signals, ApplicationNavigation navigation, PlayerInfoOpener players)
    : SelectableModelBase, IPvpTab, IChanges
{
    public event Action? OnChange;

    public PvpTab Tab => PvpTab.HISTORY;
    public bool HasNews => gamestate.PvpBattlesDefensiveHistory.AllItemsEnumerable.Any(report => report.RevengeAvailable);
    public bool ShowAttacks { get; private set; }
    public Price BattleCost => config.PvpBattleConfig.BattleConfig.GetPrice();

    /// <summary>The latest first.</summary>
    public IReadOnlyList<BattleReport> Items =>
        [.. (ShowAttacks ? gamestate.PvpBattlesOffensiveHistory.AllItemsEnumerable : gamestate.PvpBattlesDefensiveHistory.AllItemsEnumerable)
        .OrderByDescending(report => report.BattleDetails.BattleTimestamp)];

    public override void Selected()
    {
        ShowAttacks = false;
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
    }

    public void Display(bool attacks)
    {
        ShowAttacks = attacks;
        OnChange?.Invoke();
    }

    public void OpenProfile(SimpleOpponentInfo opponent) => players.Open(opponent, "History");

    public void Revenge(BattleReport report) => navigation.StartPvpBattle(new() { Enemy = report.OpponentInfo, RevengedBattleId = report.BattleDetails.BattleId });
}
