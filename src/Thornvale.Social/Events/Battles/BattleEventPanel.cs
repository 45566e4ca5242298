using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Events;

/// <summary>The battles of one event.</summary>
public sealed class BattleEventPanel : SelectableModelBase, IChanges
{
    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly ApplicationNavigation _navigation;
    readonly ToastManager2 _toasts;
    readonly WindowStack _windows;
    readonly ItemTooltipHelper _itemWindows;
    readonly CreatureWindowManager _creatureWindows;
    readonly BattleCreatureDetailsMessage _creatureDetails;
    readonly GetBattleSpecialRulesMessage _specialRules;
    readonly EventBattleHelper _helper;
    readonly NotEnoughSpaceHelper _space;
    readonly SignalBus _signals;
    readonly LocalizationManager _texts;
    int _eventId;
    string? _tabId;

    public BattleEventPanel(Gamestate gamestate, GameConfig config, ApplicationNavigation navigation, ToastManager2 toasts, WindowStack windows, ItemTooltipHelper itemWindows,
        CreatureWindowManager creatureWindows, BattleCreatureDetailsMessage creatureDetails, GetBattleSpecialRulesMessage specialRules, EventBattleHelper helper, NotEnoughSpaceHelper space,
        SignalBus signals, LocalizationManager texts, WebContent help)
    {
        (_gamestate, _config, _navigation, _toasts, _windows, _itemWindows, _creatureWindows) = (gamestate, config, navigation, toasts, windows, itemWindows, creatureWindows);
        (_creatureDetails, _specialRules, _helper, _space, _signals, _texts, WebContent) = (creatureDetails, specialRules, helper, space, signals, texts, help);
        help.SetTargetContent(WebViewHelpContent.TEAM_SELECTION);
    }

    public event Action? OnChange;

    public WebContent WebContent { get; }
    public EventBattlesList BattleList { get; private set; } = null!;
    public Difficulty CurrentDifficulty { get; private set; }
    public string EventTitle { get; private set; } = "";
    public long EventEndTimestamp { get; private set; }
    public string BannerUrl { get; private set; } = "";

    /// <summary>Opens the hardest battles that the player has reached, unless he comes back to others.</summary>
    public void Setup(Event battleEvent, string? tabId)
    {
        var isBack = _eventId == battleEvent.Id;
        (_eventId, _tabId) = (battleEvent.Id, tabId);
        (EventTitle, EventEndTimestamp, BannerUrl) = (_texts.GetTextOrWords(battleEvent.Data.Name), battleEvent.Data.EndTimestamp, battleEvent.Data.BannerUrl);
        Refresh(battleEvent);
        if (!isBack || !BattleList.IsOpen(CurrentDifficulty)) CurrentDifficulty = BattleList.Difficulties.LastOrDefault(BattleList.IsOpen);
    }

    public override void Selected() => DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(() =>
    {
        if (_gamestate.EventsCollection.GetItem(_eventId) is not { } running) return;
        Refresh(running);
        OnChange?.Invoke();
    }));

    public void TabClicked(Difficulty difficulty)
    {
        if (!BattleList.IsOpen(difficulty))
        {
            _toasts.Show(new Toast { Description = "battle_event.difficulty_locked.toast" });
            return;
        }
        CurrentDifficulty = difficulty;
        OnChange?.Invoke();
    }

    public async Task StartBattle(EventBattleListItem battle)
    {
        if (_space.IsGearCollectionFull())
        {
            var answer = await _space.ShowFullGearCollectionWindowAsync(new(battle.Config.Cost.Amount, battle.Config.Cost.Name));
            if (answer == ConfirmWindow2.ActionType.OPTION_1) _navigation.OpenHeroes(new HeroesSceneParameters { OpenMode = HeroesSceneParameters.Mode.LIST });
            if (answer != ConfirmWindow2.ActionType.OPTION_2) return;
        }
        if (_gamestate.EventsCollection.GetItem(_eventId) is { } running) _navigation.StartEventBattle(new() { BattleConfig = battle.Config, EventId = running.Data.EventId });
    }

    public void ShowLockedToast() => _toasts.Show(new Toast { Description = "battle_events.battle.toast" });
    public Task ShowRewards(EventBattleListItem battle) => _windows.Push(new BattleRewardsWindow(_windows, _itemWindows, [.. battle.Config.PotentialRewards.Select(name => new RewardItem { Name = name })]));
    public Task ShowRequirements(EventBattleListItem battle) => _windows.Push(new BattleRequirementsWindow(_windows, _specialRules, _helper, battle.Config.BattleKey));

    public async Task<Result> ShowEnemy(EventBattleListItem battle, CreatureDescription enemy)
    {
        var answer = await _creatureDetails.SendAsync(new()
        {
            CreatureConfigId = enemy.CreatureConfigId, BattleId = battle.Id, Difficulty = battle.Config.BattleKey.Difficulty, Level = enemy.Level, Ascension = enemy.Ascension,
        });
        if (!answer.Success) return new(answer);
        await _creatureWindows.OpenBasicEnemyWindow(answer.Response.Creature, CreatureWindowLocation.EVENT_BATTLE_LIST);
        return Result.Ok;
    }

    /// <summary>An event can have its battles on tabs of its page.</summary>
    void Refresh(Event running) => BattleList = new(running,
        running.Data.Battles.Length > 0 ? running.Data.Battles : running.Data.BattlesInTabs.Find(tab => tab.Id == _tabId)?.Battles ?? [], _config.BattleActionsConfig);
}
