using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Statistics;

/// <summary>Who did what: all that both sides dealt, took and healed, in the whole battle or in one of its waves.</summary>
/// <param name="battles">The battles to choose from; there is at least one.</param>
/// <param name="first">The battle that is shown first.</param>
/// <param name="series">Where nobody has watched these battles. The next ones may still be fought.</param>
public sealed class BattleStatsPanel(IReadOnlyList<BattleStatsData> battles, int first, SpeedBattleSession? series, BattleInput input,
    SettingsManager settings, AnalyticsManager analytics, Action back) : SelectableModelBase, IChanges
{
    const int MostListed = 15;
    public const string LOCATION = "HEX_INFO";

    public event Action? OnChange;
    /// <summary>Another one may be over.</summary>
    public event Action? OnBattlesChanged;

    public WebContent Help { get; } = input.CreateHelp(WebViewHelpContent.HEROES_STATS);

    /// <summary>The last ones, with their places in the run.</summary>
    public IReadOnlyList<(int Index, BattleStatsData Battle)> Battles => [.. battles.Index().TakeLast(MostListed)];
    public int SelectedBattle { get; private set; } = Math.Clamp(first, 0, battles.Count - 1);

    /// <summary>From 0, or the whole battle.</summary>
    public int Wave { get; private set; } = BattleStatsData.WHOLE_BATTLE;

    /// <summary>Shows what part skills, tiles and lasting effects have in each number.</summary>
    public bool IsDetailed => settings.GetBool(SettingsManager.BATTLE_STATS_ADVANCED_VIEW, false);
    public BattleStatsData Battle => battles[SelectedBattle];
    public IReadOnlyList<StatsEntry> Heroes => StatsEntry.Of(Battle.GetHeroes(Wave), Battle.HeroBattleStatsTeam);
    public IReadOnlyList<StatsEntry> Enemies => StatsEntry.Of(Battle.GetEnemies(Wave), Battle.EnemyBattleStatsTeam);

    public override void Selected()
    {
        base.Selected();
        Report();
        if (series == null) return;
        series.OnBattleStageChanged += Follow;
        DisposeOnDeselect(new GenericDisposable(() => series.OnBattleStageChanged -= Follow));
    }

    void Follow() => OnBattlesChanged?.Invoke();

    public void ChooseWave(int wave)
    {
        if (wave == Wave) return;
        Wave = wave;
        Changed();
    }

    public void ChooseBattle(int battle)
    {
        if (battle == SelectedBattle) return;
        (SelectedBattle, Wave) = (battle, BattleStatsData.WHOLE_BATTLE);
        Changed(GamePreparationEvents.BattleStatsSource.DROPDOWN);
    }

    public void ShowDetails(bool detailed)
    {
        if (detailed == IsDetailed) return;
        settings.SetPreference(SettingsManager.BATTLE_STATS_ADVANCED_VIEW, detailed);
        Changed();
    }

    public void Back() => back();

    /// <summary>Tells more about somebody. Boosters have nothing to tell.</summary>
    public Task Show(StatsEntry entry) => entry switch
    {
        { Dragon: { } dragon } => input.ShowDragon(dragon),
        { Creature: { } hero } when Battle.HeroBattleStatsTeam.Creatures.Contains(hero) => input.ShowHero(hero, LOCATION),
        { Creature: { } enemy } => input.ShowFoughtEnemy(enemy, LOCATION),
        _ => Task.CompletedTask,
    };

    void Changed(string? source = null)
    {
        Report(source);
        OnChange?.Invoke();
    }

    void Report(string? source = null)
    {
        source ??= series != null ? GamePreparationEvents.BattleStatsSource.SPEED_BATTLE : GamePreparationEvents.BattleStatsSource.SUMMARY;
        analytics.Send(analytics.GamePreparationEvents.BattleStatsClicked(Wave, IsDetailed, Battle.BattleId ?? "", source, SelectedBattle + 1));
    }
}
