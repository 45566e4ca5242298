namespace Thornvale.Client.Services.Dragons;

/// <summary>A mission as screens show it.</summary>
public abstract record TavernMissionData(DragonsTavernMissionConfig Config)
{
    public string Id => Config.Id;

    /// <summary>Keys of texts.</summary>
    public string TitleId => $"tavern.{TavernRules.StoryOf(Id)}.name";
    public string DescriptionId => $"tavern.{Id}.description";

    public TavernReward BasePrize { get; init; }
    public TavernReward BaseBonusPrize { get; init; }
    public TavernReward PassPrize { get; init; }
    public TavernReward PassBonusPrize { get; init; }

    public IEnumerable<TavernReward> Prizes => [BasePrize, BaseBonusPrize, PassPrize, PassBonusPrize];
}

/// <summary>Somebody is on his way, or back again.</summary>
/// <param name="ReadyForClaim">It has ended.</param>
public sealed record ActiveTavernMissionData(DragonsTavernMissionConfig Config, long StartTimestamp, long EndTimestamp,
    IReadOnlyList<int> HeroesIds, bool ReadyForClaim) : TavernMissionData(Config)
{
    public long RemainingTime(long now) => Math.Max(0, EndTimestamp - now);
    public float Progress(long now) => EndTimestamp <= StartTimestamp ? 1 : Math.Clamp((now - StartTimestamp) / (float)(EndTimestamp - StartTimestamp), 0, 1);
}

/// <summary>It waits for a team.</summary>
/// <param name="IsNew">The player has not seen it yet.</param>
public sealed record InactiveTavernMissionData(DragonsTavernMissionConfig Config, bool IsNew) : TavernMissionData(Config);
