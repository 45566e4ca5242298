using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Social.Events;

/// <summary>The battles of one event.</summary>
public sealed class BattleEventPanel(Gamestate gamestate, GameConfig config, ApplicationNavigation navigation, ToastManager2 toasts, WindowStack windows,
    ItemTooltipHelper itemWindows, BattleInput input, GetBattleSpecialRulesMessage specialRules,
    EventBattleHelper helper, NotEnoughSpaceHelper space, ActiveFeaturesService features, SignalBus signals, LocalizationManager texts, AnalyticsManager analytics,
    WebContent help)
    : SelectableModelBase, IChanges
{
    int _eventId;
    string? _tabId;

    /// <summary>Where the player was last, and how many battles were open then.</summary>
    (string? Battle, int Open) _last;

    public event Action? OnChange;

    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.TEAM_SELECTION);
    public EventBattlesList BattleList { get; private set; } = null!;
    public Difficulty CurrentDifficulty { get; private set; }
    public string EventTitle { get; private set; } = "";
    public long EventEndTimestamp { get; private set; }
    public string BannerUrl { get; private set; } = "";
    public float CollectedPoints { get; private set; }
    public float MaxPoints { get; private set; }

    /// <summary>What waits at the end of the points.</summary>
    public RewardItem? MainReward { get; private set; }

    /// <summary>Each has a tab, and its battles tell more of themselves.</summary>
    public bool HasDifficulties => features.IsFeatureActive(Features.BATTLE_EVENTS_IMPROVEMENTS);

    /// <summary>What the shown battles may bring.</summary>
    public IReadOnlyList<RewardItem> CommonRewards =>
        [.. BattleList.Of(CurrentDifficulty).SelectMany(battle => battle.Config.GetFinds(config.GameItemsConfig)).DistinctBy(find => find.Name)];

    /// <summary>The battle that the player comes back to, or else the newest one that is open.</summary>
    public string? BattleToShow => BattleList.Of(CurrentDifficulty).FirstOrDefault(battle => battle.Id == _last.Battle)?.Id
        ?? BattleList.Of(CurrentDifficulty).LastOrDefault(battle => battle.IsUnlocked)?.Id;

    /// <summary>What battles cost. There is room for four.</summary>
    public Currency[] Currencies =>
        [.. BattleList.Difficulties.SelectMany(BattleList.Of).Select(battle => battle.Config.GetPrice().CurrencyItem)
            .Where(item => item.Length > 0).Distinct().Take(4)];

    /// <summary>Opens the hardest battles that the player has reached, unless he comes back to others and nothing new is open.</summary>
    public void Setup(Event battleEvent, string? tabId)
    {
        (_eventId, _tabId) = (battleEvent.Id, tabId);
        (EventTitle, EventEndTimestamp, BannerUrl) = (texts.GetTextOrWords(battleEvent.Data.Name), battleEvent.Data.EndTimestamp, battleEvent.Data.BannerUrl);
        Refresh(battleEvent);
        if (_last.Open != BattleList.OpenCount) _last = default;
        CurrentDifficulty = BattleList.DifficultyOf(_last.Battle) ?? BattleList.Difficulties.LastOrDefault(BattleList.IsOpen);
    }

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() =>
    {
        if (gamestate.EventsCollection.GetItem(_eventId) is not { } running) return;
        Refresh(running);
        OnChange?.Invoke();
    }));

    public void TabClicked(Difficulty difficulty)
    {
        if (!BattleList.IsOpen(difficulty))
        {
            toasts.Show(new Toast { Description = "battle_event.difficulty_locked.toast" });
            return;
        }
        CurrentDifficulty = difficulty;
        OnChange?.Invoke();
    }

    public async Task StartBattle(EventBattleListItem battle)
    {
        Remember(battle);
        if (!await space.MayFight(battle.Config.GetPrice(), makeRoom: OpenBag)) return;
        if (gamestate.EventsCollection.GetItem(_eventId) is { } running)
            navigation.StartEventBattle(new() { BattleConfig = battle.Config, EventId = running.Data.EventId });
        else navigation.OpenBattleEvent(new()); // which is over, and leads back
    }

    /// <summary>It stands open beside whoever tries things on.</summary>
    void OpenBag() => navigation.OpenHeroes(new()
    {
        OpenMode = HeroesSceneParameters.Mode.EQUIPMENT, HeroId = gamestate.HeroCollection.AllItems.MaxBy(hero => hero.Power)?.Id ?? 0,
    });

    public void ShowLockedToast() => toasts.Show(new Toast { Description = "battle_events.battle.toast" });
    public Task ShowRewards(EventBattleListItem battle) =>
        Show(battle, new BattleRewardsWindow(windows, itemWindows, battle.Config.GetFinds(config.GameItemsConfig)));
    public Task ShowRules(EventBattleListItem battle) =>
        Show(battle, new BattleRulesWindow(windows, specialRules, config, battle.Config.BattleKey, BattleTime.TurnsIn(battle.Config.StarTime3)));
    public Task ShowRequirements(EventBattleListItem battle) => Show(battle, new BattleRequirementsWindow(windows, specialRules, helper, battle.Config.BattleKey));

    Task Show(EventBattleListItem of, object window)
    {
        Remember(of);
        return windows.Push(window);
    }

    void Remember(EventBattleListItem battle) => _last = (battle.Id, BattleList.OpenCount);

    /// <summary>One of those that the shown battles may bring.</summary>
    public void ShowReward(RewardItem reward)
    {
        itemWindows.OpenItemWindowAsync(reward, CreatureWindowLocation.HEX_MAP).Forget();
        analytics.Send(analytics.GamePreparationEvents.PossibleDropClicked(CurrentDifficulty, BattleType.EVENT));
    }

    public Task<Result> ShowEnemy(EventBattleListItem battle, CreatureDescription enemy)
    {
        Remember(battle);
        return input.ShowEnemy(enemy, battle.Config, CreatureWindowLocation.EVENT_BATTLE_LIST);
    }

    /// <summary>An event can have its battles on tabs of its page.</summary>
    void Refresh(Event running)
    {
        var data = running.Data;
        IReadOnlyList<string> battles = data.Battles.Length > 0 ? data.Battles : data.BattlesInTabs.Find(tab => tab.Id == _tabId)?.Battles ?? [];
        BattleList = new(running, battles, config.BattleActionsConfig, HasDifficulties);
        (CollectedPoints, MaxPoints, MainReward) = (running.CurrentPoints, data.MainRewardMaxPoints, data.Prizes.LastOrDefault()?.Reward);
    }
}
