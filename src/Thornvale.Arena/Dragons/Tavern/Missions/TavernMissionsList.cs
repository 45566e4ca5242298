using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Refresh;

namespace Thornvale.Arena.Dragons;

/// <summary>The missions of the tavern, and all that the player does with them.</summary>
public sealed class TavernMissionsList(DragonsTavernService tavern, Gamestate gamestate, SignalBus signals, IServerClock clock,
    RefreshTimer refreshTimer, WindowStack windows, TavernPass pass, NotEnoughResources resources, ClaimRewardHelper rewards,
    ItemTooltipHelper items, InGameNotificationsService notifications, LocalizationManager texts, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    const string Place = CreatureWindowLocation.DRAGONS_TAVERN;
    IReadOnlyList<object> _missions = [];

    public event Action? OnChange;
    public event Action<InactiveTavernMissionData>? OnMissionToStartSelected;

    /// <summary>The one that waits for newcomers, until they have done it.</summary>
    public TavernMissionData? First => _missions.OfType<TavernMissionData>().FirstOrDefault(IsFirst);

    /// <summary>A lesson speaks of it: the list stands still.</summary>
    public bool TutorialEnabled { get; set { field = value; Refresh(); } }

    /// <summary>The very first one on top; then those who are back, then those on their way, then what waits for a team.
    /// Only a new day sorts them anew: nothing jumps away under the player's hand.</summary>
    public IReadOnlyList<object> Missions => _missions;
    public int CompletedCount => _missions.Count(mission => mission is ActiveTavernMissionData { ReadyForClaim: true });

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(clock.Subscribe(Follow));
        DisposeOnDeselect(refreshTimer.AddListener(new()
        {
            Name = "TavernTab_missionsReroll", Condition = time => tavern.NextMissionsRefreshTimestamp < time, OnRefresh = _ => Sort(),
        }));
        DisposeOnDeselect(refreshTimer.AddListener(new()
        {
            Name = "TavernPassStateObserver_passEnd", Condition = time => tavern.PassStatusAndTime is (true, var end) && end < time,
        }));
        Sort();
    }

    /// <summary>Whoever leaves has seen what is new.</summary>
    public override void Deselected()
    {
        notifications.ClearNotification<DragonsTavernMissionNotificationDetails>();
        base.Deselected();
    }

    /// <summary>Somebody may have come home.</summary>
    void Follow(long now)
    {
        if (_missions.Any(mission => mission is ActiveTavernMissionData { ReadyForClaim: false } running && running.EndTimestamp <= now)) Refresh();
    }

    void Sort()
    {
        _missions = [];
        Refresh();
    }

    void Refresh()
    {
        var missions = tavern.GetMissions().OrderByDescending(IsFirst).ThenBy(Rank)
            .ThenBy(mission => mission is ActiveTavernMissionData running ? running.EndTimestamp : -mission.Config.Difficulty).ToList();
        var now = new List<object>(KeepPlaces(missions));
        if (!TutorialEnabled && tavern.NextSlotUnlockLevel is { } level) now.Add(new LockedTavernMission(level));
        if (!TutorialEnabled && pass.CanBuy)
            now.AddRange(Enumerable.Range(0, tavern.BonusSlotsFromTavernPassCount).Select(place => new LockedTavernMission(0, place)));
        _missions = now;
        OnChange?.Invoke();
    }

    static bool IsFirst(TavernMissionData mission) => mission.Id == TavernRules.FirstMission;
    static int Rank(TavernMissionData mission) => mission switch { ActiveTavernMissionData { ReadyForClaim: true } => 0, ActiveTavernMissionData => 1, _ => 2 };

    /// <summary>Who was there stays where he was; who is new takes the places of those who have gone.</summary>
    IEnumerable<TavernMissionData> KeepPlaces(IReadOnlyList<TavernMissionData> now)
    {
        string[] before = [.. _missions.OfType<TavernMissionData>().Select(mission => mission.Id)];
        var added = new Queue<TavernMissionData>(now.Where(mission => !before.Contains(mission.Id)));
        var kept = now.Except(added).ToDictionary(mission => mission.Id);
        var placed = new List<TavernMissionData>(now.Count);
        foreach (var id in before)
            if (kept.TryGetValue(id, out var same) || added.TryDequeue(out same)) placed.Add(same);
        return [.. placed, .. added];
    }

    /// <summary>Tells a mission again after a change.</summary>
    public static object KeyOf(object mission) => mission is TavernMissionData { Id: var id } ? id : mission;

    public void SelectTeamForMission(InactiveTavernMissionData mission) => OnMissionToStartSelected?.Invoke(mission);

    /// <summary>What only the pass brings leads to it.</summary>
    public Task ShowReward(TavernReward reward) => reward.IsLocked && pass.CanBuy ? pass.Buy() : items.OpenItemWindowAsync(reward.Item, Place);

    /// <summary>Whether players see what the pass would add.</summary>
    public bool IsPassShown => !TutorialEnabled && pass.IsShown;

    public Task<Result> ClaimAll() => Claim([.. _missions.OfType<ActiveTavernMissionData>().Where(mission => mission.ReadyForClaim)]);
    public Task<Result> ClaimMission(ActiveTavernMissionData mission) => Claim([mission]);

    async Task<Result> Claim(IReadOnlyList<ActiveTavernMissionData> missions)
    {
        if (!TutorialEnabled && pass.CanBuy && missions.Any(mission => !mission.PassPrize.IsEmpty) && !await ShowPrizes(missions)) return Result.Ok;
        var result = await tavern.ClaimMissions(missions.Select(mission => mission.Id));
        if (!result.Success) return result;
        foreach (var mission in missions) ReportEnd(mission, aborted: false, result.Data);
        rewards.ShowClaimRewards(result.Data!, "tavern");
        return Result.Ok;
    }

    Task<bool> ShowPrizes(IReadOnlyList<ActiveTavernMissionData> missions)
    {
        var (now, withPass) = DragonsTavernService.CreatePotentialPrizesForMissions(missions);
        return windows.Ask(new FinishTavernMissionWindow(windows, pass, items, signals, now, withPass));
    }

    public async Task<Result> AbortMission(ActiveTavernMissionData mission)
    {
        if (!await Ask(mission, "tavern.abort_window", ButtonConfigHelper.Quit("tavern.abort_window.abort"))) return Result.Ok;
        ReportEnd(mission, aborted: true, null);
        return await tavern.AbortMissionAsync(mission.Id);
    }

    /// <summary>Their prizes come with them.</summary>
    public async Task<Result> SpeedUpMission(ActiveTavernMissionData mission)
    {
        var price = Price();
        if (!await resources.Covers(price, Place)) return Result.Ok;
        var button = ButtonConfigHelper.Buy(price, "tavern.speed_up_window.speed_up");
        if (!await Ask(mission, "tavern.speed_up_window", button, () => button.Price = Price().Cost)) return Result.Ok;
        Report(mission, price.Cost, DragonsTavernEvents.Action.SPEED_UP, mission.RemainingTime(clock.CurrentServerTime));
        var result = await tavern.SpeedUpMission(mission.Id);
        return result.Success ? await ClaimMission(mission) : result;

        Price Price() => tavern.CalculateSpeedUpPrice(mission.RemainingTime(clock.CurrentServerTime));
    }

    public async Task<Result> RerollMission(InactiveTavernMissionData mission)
    {
        var (free, price) = (tavern.FreeRerollPossible, tavern.RerollPrice);
        if (!free && !await resources.Covers(price, Place)) return Result.Ok;
        var question = ConfirmWindow2.Create(windows, "tavern.reroll_window.header", "tavern.reroll_window.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            free ? ButtonConfigHelper.Default("tavern.reroll_window.reroll_button") : ButtonConfigHelper.Buy(price, "tavern.reroll_window.reroll_button"));
        if (await windows.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        if (free && !tavern.FreeRerollPossible) return await RerollMission(mission); // the pass has ended meanwhile, and now it has a price
        Report(mission, price.Cost, DragonsTavernEvents.Action.REROLL, mission.Config.Duration);
        return await tavern.RerollMissionAsync(mission.Id);
    }

    /// <summary>A question about heroes on their way. When they come home meanwhile, it has no more sense.</summary>
    async Task<bool> Ask(ActiveTavernMissionData mission, string keys, ButtonConfig yes, Action? eachSecond = null)
    {
        var window = new GenericContentWindow(windows)
        {
            Title = $"{keys}.header", Content = new DetailCard(mission.TitleId) { Description = texts.GetText($"{keys}.description") },
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = yes,
            Timer = () =>
            {
                eachSecond?.Invoke();
                return texts.GetText("tavern.remaining_adventure_time", texts.FormatAsTimer(mission.RemainingTime(clock.CurrentServerTime), 3));
            },
        };
        using var end = clock.Subscribe(now =>
        {
            if (mission.EndTimestamp <= now) windows.Close(window).Forget();
        });
        return await windows.Ask(window, CancelOnDeselect()) == ConfirmWindow2.ActionType.OPTION_2;
    }

    void Report(TavernMissionData mission, int cost, string action, long timeLeft) =>
        analytics.Send(analytics.DragonsTavernEvents.MissionActionEvent(mission.Id, mission.Config.Difficulty, cost, action, timeLeft));

    void ReportEnd(ActiveTavernMissionData mission, bool aborted, IReadOnlyList<RewardItem>? won) =>
        analytics.Send(analytics.DragonsTavernEvents.TavernMissionEndEvent(mission.Id, mission.Config.Difficulty, mission.EndTimestamp - mission.StartTimestamp,
            HeroTeamInfoHelper.GetHeroTeamLevelMap(mission.HeroesIds, gamestate.HeroCollection), aborted, won));
}
