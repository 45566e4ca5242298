using Thornvale.Battles.MultiBattle;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Contracts.Battles;

namespace Thornvale.Battles.Modes.Hex;

/// <summary>Battles on the maps.</summary>
public abstract partial class HexBattleMode(string feature, BattleType battleType, BattleModeServices services, HexBattleServices hex)
    : BattleMode(feature, battleType, services)
{
    protected override Currency[] TeamCurrencies => [CurrencyType.DEFAULT_ENERGY, CurrencyType.SPEEDBATTLE_TICKET];
    QuickBattles QuickBattles => hex.RepeatedBattles.QuickBattles;

    protected override Currency[] SummaryCurrencies => [CurrencyType.SPEEDBATTLE_TICKET, CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY];

    protected override BattleRun? Prepare(object? parameters)
    {
        if (parameters is not HexBattleParameters battle) return null;
        var tile = Services.Config.HexMapsConfig.GetHexMapConfig(battle.HexMapId)?.GetHexTileConfig(battle.HexTileName)
            ?? throw new KeyNotFoundException($"There is no place {battle.HexTileName} in {battle.HexMapId}");
        var config = Services.Config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, battle.MapDifficulty)
            ?? throw new KeyNotFoundException($"There is no battle {tile.ActionId} in the difficulty {battle.MapDifficulty}");
        var lastUsed = Services.Teams.GetLastUsedTeamIdForBattleType(config.BattleType, battle.HexMapId);
        return new(config)
        {
            Title = LocalizationHelper.HexMapTileName(tile.Name),
            HexMapId = battle.HexMapId,
            Tile = tile,
            Team = Services.Teams.GetTeamByIndex(config.BattleType, lastUsed, battle.HexMapId).Clone(),
            FirstGame = battle.FirstGame,
            Stars = battle.Stars,
            EnemyHealth = battle.EnemyHealth,
        };
    }

    public override RepeatedBattles? RepeatedBattles => hex.RepeatedBattles;
    protected override object CreateSummary(BattleRun run, BattleResults results) =>
        new BattleSummaryPanel(this, run, results, Services.Summary, hex.CreateOverlay(this));

    protected sealed override Task<bool> MayStart(BattleRun run) => MayStart(run, battles: 1);

    /// <summary>The same before a run of so many.</summary>
    protected virtual async Task<bool> MayStart(BattleRun run, int battles)
    {
        if (Services.Gamestate.GameItems.CanPay(run.Cost)) return await HasRoom(run, battles);
        await OfferEnergy(run, hex.EnergyRefill);
        return false;
    }

    protected override BattleFight CreateFight(BattleRun run)
    {
        if (Repetition.IsActive) Repetition.UpdatePlayerTeam(run.Team);
        Editing.Validate();
        return new HexFight(run, Services, hex, CreateScript(run));
    }

    /// <summary>For a battle that explains something.</summary>
    protected virtual BaseInBattleOnboarding? CreateScript(BattleRun run) => null;
}

/// <summary>What battles on the maps need beside the rest.</summary>
public sealed class HexBattleServices(StartBattleMessage start, FinishBattleMessage finish, EnergyRefillPurchaseHelper energyRefill,
    ABTestService tests, HexBattleAnalyticsHelper reports, RepeatedBattles repeatedBattles, Func<ISpeedBattleRunner, int, SpeedBattleSession> createSeries,
    Func<SpeedBattleSession, SpeedBattlePanel> createSeriesPanel, Func<HexBattleMode, BattleRun, MultiBattleSettings> createRunSettings,
    Func<HexBattleMode, MBBattleSummaryOverlay> createOverlay)
{
    public StartBattleMessage Start => start;
    public FinishBattleMessage Finish => finish;
    public EnergyRefillPurchaseHelper EnergyRefill => energyRefill;
    public ABTestService Tests => tests;
    public HexBattleAnalyticsHelper Reports => reports;
    public RepeatedBattles RepeatedBattles => repeatedBattles;
    public Func<ISpeedBattleRunner, int, SpeedBattleSession> CreateSeries => createSeries;
    public Func<SpeedBattleSession, SpeedBattlePanel> CreateSeriesPanel => createSeriesPanel;
    public Func<HexBattleMode, BattleRun, MultiBattleSettings> CreateRunSettings => createRunSettings;
    public Func<HexBattleMode, MBBattleSummaryOverlay> CreateOverlay => createOverlay;
}
