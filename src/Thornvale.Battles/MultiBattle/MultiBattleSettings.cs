using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Before a run of battles: how many, when it is enough, what is sold, and who learns next.</summary>
public sealed class MultiBattleSettings : SelectableModelBase, IChanges
{
    readonly HexBattleMode _mode;
    readonly RepeatedBattles _battles;
    readonly BattleInput _input;
    readonly SettingsManager _settings;
    readonly SavedRunSettings _saved;
    readonly HeroesSorter _sorter;
    readonly HeroCollectionService _heroes;
    readonly GameConfig _config;
    readonly WindowStack _windowStack;
    readonly SignalBus _signals;
    readonly List<int> _heroesChosen;

    public MultiBattleSettings(HexBattleMode mode, BattleRun battle, RepeatedBattles battles, BattleInput input, SettingsManager settings, SavedRunSettings saved,
        HeroesSorter sorter, HeroCollectionService heroes, StorageChoice storage, GameConfig config, ActiveFeaturesService features,
        WindowStack windowStack, WebContent help, SignalBus signals)
    {
        (_mode, Battle, _battles, _input, _settings, _saved) = (mode, battle, battles, input, settings, saved);
        (_sorter, _heroes, Storage, _config, _windowStack, Help, _signals) = (sorter, heroes, storage, config, windowStack, help, signals);
        IsAdvanced = features.IsFeatureActive(Features.ADVANCED_MULTI_BATTLE_SELL_SETTINGS);
        AutoSell = saved.LoadAutoSell(IsAdvanced);
        ContinueAfterAllHeroesLevelsMaxed = settings.GetBool(SettingsManager.MULTI_BATTLE_CONTINUE_AFTER_ALL_HEROES_LEVELS_MAXED, false);
        ContinueAfterLoseBattle = settings.GetBool(SettingsManager.MULTI_BATTLE_CONTINUE_AFTER_LOSE_BATTLE, false);
        AutoRefillEnergy = settings.GetBool(SettingsManager.MULTI_BATTLE_AUTO_REFILL_ENERGY, false);
        _heroesChosen = [.. battle.LastRun?.HeroesChosen ?? []];
        BattlesCount = new(1, battles.GetMaxBattleCount(battle));
        BattlesCount.SetValue(battle.LastRun?.MaxBattles ?? BattlesCount.MaxValue);
        help.SetTargetContent(WebViewHelpContent.MULTI_BATTLE);
    }

    public event Action? OnChange;

    public BattleRun Battle { get; }
    public WebContent Help { get; }
    public ValueSelector BattlesCount { get; }
    public StorageChoice Storage { get; }
    public SortHeroesBy Sort => (SortHeroesBy)_settings.MultiBattleHeroesSorting;
    public QuickBattles QuickBattles => _battles.QuickBattles;

    /// <summary>Gear can be chosen by rarity, too.</summary>
    public bool IsAdvanced { get; }
    public MultiBattleAdvancedAutoSellSettingsFilter AutoSell { get; }

    public bool ContinueAfterAllHeroesLevelsMaxed { get; private set; }
    public bool ContinueAfterLoseBattle { get; private set; }
    public bool AutoRefillEnergy { get; private set; }
    public bool CanStart => BattlesCount.MaxValue > 0;

    /// <summary>Those who can relieve somebody of the team.</summary>
    public IReadOnlyList<Creature> Heroes => _sorter.SortHeroes(Storage.Heroes.Where(CanLearn), Sort);

    bool CanLearn(Creature hero) => !_config.AscensionMaxLevelConfig.IsMaxed(hero) && !Battle.Team.Heroes.Contains(hero.Id);

    /// <summary>Everybody in the team has learnt all he can, and they stay.</summary>
    public bool NoAvailableSlots =>
        _heroes.GetCreatures(Battle.Team.Heroes) is { Count: Team.HERO_SLOTS } team && team.TrueForAll(_config.AscensionMaxLevelConfig.IsMaxed);

    /// <summary>From 1; 0 for whoever was not chosen.</summary>
    public int PlaceInQueue(Creature hero) => _heroesChosen.IndexOf(hero.Id) + 1;

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(Follow));
        Follow();
    }

    /// <summary>Somebody chosen may have gone or begun to train, and there may be tickets for more battles.</summary>
    void Follow()
    {
        _heroesChosen.RemoveAll(id => _heroes.GetCreature(id) is not { } hero || !CanLearn(hero) || !IsFree(hero));
        FollowBattleCount();
    }

    public override void Deselected()
    {
        _settings.SetPreference(SettingsManager.MULTI_BATTLE_CONTINUE_AFTER_ALL_HEROES_LEVELS_MAXED, ContinueAfterAllHeroesLevelsMaxed);
        _settings.SetPreference(SettingsManager.MULTI_BATTLE_CONTINUE_AFTER_LOSE_BATTLE, ContinueAfterLoseBattle);
        _settings.SetPreference(SettingsManager.MULTI_BATTLE_AUTO_REFILL_ENERGY, AutoRefillEnergy);
        _saved.SaveAutoSell(AutoSell, IsAdvanced);
        base.Deselected();
    }

    static bool IsFree(Creature hero) => !hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA);

    public void SelectHero(int id)
    {
        if (!_heroesChosen.Remove(id) && _heroes.GetCreature(id) is { } hero && IsFree(hero)) _heroesChosen.Add(id);
        OnChange?.Invoke();
    }

    public void ClickSettingsAllHeroesLevelsMaxed(bool on) => ContinueAfterAllHeroesLevelsMaxed = on;
    public void ClickSettingsLoseBattle(bool on) => ContinueAfterLoseBattle = on;
    public void ClickSettingsRefillEnergy(bool on) => AutoRefillEnergy = on;

    /// <summary>In all rarities, or in none.</summary>
    public void ClickSellGears(int stars)
    {
        AutoSell.Select(stars, !AutoSell.GetSelectedRaritiesForStar(stars).Any());
        OnChange?.Invoke();
    }

    public void ClickSellGearsAll()
    {
        AutoSell.SelectAll(!AutoSell.IsAllStarsSelected);
        OnChange?.Invoke();
    }

    public async Task OpenAdvancedAutoSellSettingsWindow()
    {
        if (await _windowStack.Ask(new MultiBattleAdvancedAutoSellSettingsWindow(_windowStack, AutoSell))) OnChange?.Invoke();
    }

    /// <summary>Tickets may not last for as many battles.</summary>
    public void ToggleSpeedBattle()
    {
        QuickBattles.Toggle(Battle);
        FollowBattleCount();
    }

    void FollowBattleCount()
    {
        var chosen = BattlesCount.CurrentValue;
        BattlesCount.SetNewMaxValue(_battles.GetMaxBattleCount(Battle));
        BattlesCount.SetValue(chosen);
        OnChange?.Invoke();
    }

    public void SortBy(SortHeroesBy sort)
    {
        _sorter.Report(sort, GamePreparationEvents.SortSource.MULTIBATTLE);
        _settings.SetPreference(SettingsManager.MULTI_BATTLE_HEROES_SORTING, (int)sort);
        OnChange?.Invoke();
    }

    public async Task ToggleStorage()
    {
        if (await Storage.Ask()) OnChange?.Invoke();
    }

    public Task OpenHeroDetails(Creature hero) => _input.ShowHero(hero, CreatureWindowLocation.MULTIBATTLE);
    public void Back() => _mode.GoBack();

    public Task StartMultiBattleAction() => _mode.StartRun(new(BattlesCount.CurrentValue, [.. _heroesChosen], AutoSell)
    {
        ContinueAfterAllHeroesLevelsMaxed = ContinueAfterAllHeroesLevelsMaxed,
        ContinueAfterLoseBattle = ContinueAfterLoseBattle,
        AutoRefillEnergy = AutoRefillEnergy,
    });
}
