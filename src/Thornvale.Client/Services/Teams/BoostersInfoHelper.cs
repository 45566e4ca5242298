namespace Thornvale.Client.Services.Teams;

/// <summary>A booster that the player has.</summary>
public sealed record BoosterInfo(BoosterConfig Config, int Amount)
{
    /// <summary>Where taking one along costs nothing.</summary>
    public const int Endless = int.MaxValue;

    public string Name => Config.BoosterConfigId;
}

/// <summary>The boosters that teams can take along.</summary>
public sealed class BoostersInfoHelper(Gamestate gamestate, GameConfig config) : IBoosterStock
{
    PlayerGameItems Items => gamestate.GameItems;

    public int UnlockedBoostersSlots => Items.GetAmount("booster_slot");

    public List<BoosterInfo> GetAllAvailableBoosters() =>
    [
        .. Items.Where(item => item.Amount > 0 && config.GameItemsConfig.GetCategory(item.Name) == GameItemCategory.BOOSTER)
            .OrderBy(item => config.GameItemsConfig.GetType(item.Name)?.SortValue).Select(item => Find(item.Name)).OfType<BoosterInfo>(),
    ];

    public List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters) => [.. selectedBoosters.Select(Find)];

    BoosterInfo? Find(string name) =>
        Items.GetAmount(name) is > 0 and var amount && config.BoostersConfig.GetBoosterConfig(name) is { } booster ? new(booster, amount) : null;
}
