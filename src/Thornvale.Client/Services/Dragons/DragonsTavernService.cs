using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Dragons;

/// <summary>The tavern, whose guests pay heroes with food for dragons.</summary>
public sealed class DragonsTavernService(Gamestate gamestate, GameConfig config, IServerClock serverClock, RerollTavernMissionMessage rerollMissionMessage,
    StartDragonsTavernMissionMessage startMissionMessage, AbortDragonsTavernMissionMessage abortMissionMessage,
    FinishDragonsTavernMissionsMessage finishMissionsMessage, SpeedUpDragonsTavernMissionMessage speedUpMissionMessage)
{
    /// <summary>The tavern has just grown.</summary>
    public event Action? NewLevelReached;

    DragonsTavern Tavern => gamestate.DragonsTavern;
    DragonsTavernConfig Config => config.DragonsTavernConfig;

    public int AdventureLevel => Tavern.AdventureLevel;
    public int MaxAdventureLevel => Config.Levels.Max(level => level.AdventureLevel);
    public int CompletedMissionsCount => Tavern.CompletedMissionsCount;
    public IReadOnlyList<TavernLevelConfig> TavernLevels => Config.Levels;

    /// <summary>Missions until the tavern grows; none more at its last level.</summary>
    public int RequiredMissionsCountToNextAdventureLevel =>
        AdventureLevel == MaxAdventureLevel ? CompletedMissionsCount
        : Config.Levels.FirstOrDefault(level => level.AdventureLevel == AdventureLevel)?.MissionsToLevelUp ?? 0;

    /// <summary>When other missions take the place of those that wait.</summary>
    public long NextMissionsRefreshTimestamp => Tavern.NextMissionsRerollTimestamp;

    /// <summary>The pass for the tavern, and until when it is valid, in server seconds.</summary>
    public (bool Active, long Expiry) PassStatusAndTime => (Tavern.PassActive, Tavern.PassExpireTimestamp);

    /// <summary>Sells the pass, when anybody does.</summary>
    public CrmPromotion? TavernPassPromotion =>
        gamestate.ActiveCrmPromotions.Find(promotion => promotion.PromotionSeriesId.Contains(TavernRules.Pass, StringComparison.Ordinal));
    public int BonusSlotsFromTavernPassCount => Config.BonusSlotsFromDragonsTavernPass;

    public bool AnyMissionWaitingForClaim => Tavern.Missions.Exists(mission => mission.Active && mission.EndTimestamp <= serverClock.CurrentServerTime);

    /// <summary>With the pass some are free each day.</summary>
    public bool FreeRerollPossible => Tavern is { PassActive: true, FreeRerollsLeftCount: > 0 } && Tavern.PassExpireTimestamp > serverClock.CurrentServerTime;
    public int FreeRerollsCount => Tavern.FreeRerollsLeftCount;
    public int MaxFreeRerollsCount => Config.FreeRerollsFromDragonsTavernPass;
    public Price RerollPrice => Config.RerollPrice;

    public Price CalculateSpeedUpPrice(long secondsLeft) =>
        Config.SpeedUpMissionPricePerHour with { Cost = Config.SpeedUpPrice(Tavern.SkippedMinutes, secondsLeft) };

    /// <summary>The level that brings room for another mission; nothing when there is no more to come.</summary>
    public int? NextSlotUnlockLevel => Config.Levels.FirstOrDefault(level => level.MissionsSlots > Tavern.MissionsSlots)?.AdventureLevel;

    /// <summary>What this version of the game does not know is left out.</summary>
    public IReadOnlyList<TavernMissionData> GetMissions()
    {
        var missions = new List<TavernMissionData>();
        foreach (var mission in Tavern.Missions)
            if (config.DragonsTavernMissionsConfig.GetConfig(mission.Id) is { } known) missions.Add(Describe(mission, known));
        return missions;
    }

    TavernMissionData Describe(TavernMission mission, DragonsTavernMissionConfig known)
    {
        var (pass, bonus) = (Tavern.PassActive, mission.BonusPrizesRequirementsFulfilled || !mission.Active);
        TavernMissionData data = mission.Active
            ? new ActiveTavernMissionData(known, mission.StartTimestamp, mission.EndTimestamp, mission.HeroesIds,
                mission.EndTimestamp <= serverClock.CurrentServerTime)
            : new InactiveTavernMissionData(known,
                gamestate.NotificationCollection.CheckNotification<DragonsTavernMissionNotificationDetails>(news => news.MissionId == mission.Id));
        return data with
        {
            BasePrize = new(known.BasePrize, pass, false, true),
            BaseBonusPrize = new(known.BaseBonusPrize, pass, false, bonus),
            PassPrize = new(known.PassPrize, pass, true, true),
            PassBonusPrize = new(known.BonusPassPrize, pass, true, bonus),
        };
    }

    /// <summary>What missions pay: at once, and with the pass. Equal prizes add up.</summary>
    public static (List<RewardItem> Base, List<RewardItem> Pass) CreatePotentialPrizesForMissions(IEnumerable<TavernMissionData> missions)
    {
        var prizes = missions.SelectMany(mission => mission.Prizes)
            .Where(prize => !prize.IsEmpty && prize.RequirementsFulfilled).ToLookup(prize => prize.PassRequired, prize => prize.Item);
        return (Sum(prizes[false]), Sum(prizes[true]));

        static List<RewardItem> Sum(IEnumerable<RewardItem> items) =>
            [.. items.GroupBy(item => item.Name, (name, same) => new RewardItem { Name = name, Amount = same.Sum(item => item.Amount) })];
    }

    public async Task<Result> RerollMissionAsync(string id) => await rerollMissionMessage.DecideAsync(new() { Id = id });
    public async Task<Result> AbortMissionAsync(string id) => await abortMissionMessage.DecideAsync(new() { Id = id });
    public async Task<Result> SpeedUpMission(string id) =>
        await speedUpMissionMessage.DecideAsync(new() { Id = id, FinishRequestTimestamp = serverClock.CurrentServerTime });

    /// <returns>False when the offer has gone meanwhile.</returns>
    public async Task<Result<bool>> StartTavernMission(string missionId, IEnumerable<int> heroes)
    {
        var answer = await startMissionMessage.SendAsync(new() { Id = missionId, HeroesIds = [.. heroes] });
        return new(answer, answer.Response.StartSucceed);
    }

    public async Task<Result<List<RewardItem>>> ClaimMissions(IEnumerable<string> missionsIds)
    {
        var answer = await finishMissionsMessage.DecideAsync(new() { Ids = [.. missionsIds] });
        if (answer.Success && answer.Response.NewLevelReached) NewLevelReached?.Invoke();
        return new(answer, answer.Response.Prizes);
    }
}
