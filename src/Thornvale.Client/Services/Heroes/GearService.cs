namespace Thornvale.Client.Services.Heroes;

/// <summary>What players do with their gear, and what it would make of their heroes. The server decides by the same arithmetic.</summary>
public sealed class GearService(GameConfig config, Gamestate gamestate, GearEquipMessage gearEquipMessage, GearRemoveMessage gearRemoveMessage,
    GearTakeOffAllMessage gearTakeOffAllMessage, GetGearUpgradeInfoMessage gearUpgradeInfoMessage, GearUpgradeMessage gearUpgradeMessage,
    GearSellMessage gearSellMessage)
{
    /// <summary>What a merchant pays; nothing when he does not want it.</summary>
    public Price? GetSellPrice(Gear gear) =>
        config.GearPriceConfig.GetPrice(gear.Rarity, gear.Stars) is { } price ? new(price, "coin") : null;

    /// <summary>What it costs to take a piece off a hero, unless that is free now; 0 for no piece.</summary>
    public int GetTakeOffCost(int gearId) => gamestate.GearCollection.GetItem(gearId) is { } gear ? config.GearTakeOffCost.GetCost(gear.Stars) : 0;

    /// <summary>The hero as he would be with the piece in its slot.</summary>
    public Creature Predict(Creature hero, Gear gear)
    {
        var (predicted, equipment) = (hero.Clone(), hero.Equipment);
        var before = CalculateGearStats(hero);
        equipment.SetGearIdInSlot(gear.SlotType, gear.Id);
        predicted.Equipment = equipment;
        var after = CalculateGearStats(predicted);
        RemoveStats(predicted, before);
        AddStats(predicted, after);
        return predicted;
    }

    /// <summary>Everything that a hero's gear gives him, by statistic.</summary>
    public IReadOnlyDictionary<Statistics, float> CalculateGearStats(Creature hero) =>
        hero.Sum(HeroBonuses.OfGear([.. hero.Equipment.GetEquippedGearCollection().Select(gamestate.GearCollection.GetItem).OfType<Gear>()], config.GearSetConfig));

    public void AddStats(Creature hero, IReadOnlyDictionary<Statistics, float> stats) => hero.Add(stats.ToStats());
    public void RemoveStats(Creature hero, IReadOnlyDictionary<Statistics, float> stats) => hero.Add(stats.ToStats(), times: -1);

    /// <param name="predictOnly">Asks only what it would cost, and what would become of the hero.</param>
    public async Task<Result<GearEquipMessage.Response>> GearEquip(int heroId, Dictionary<GearSlotType, int> gear, bool predictOnly,
        CancellationToken cancel = default)
    {
        var request = new GearEquipMessage.Request { HeroId = heroId, Gear = gear, PredictOnly = predictOnly };
        var reply = await (predictOnly ? gearEquipMessage.SendAsync(request, cancel) : gearEquipMessage.DecideAsync(request, cancel));
        return new(reply, reply.Response);
    }

    /// <param name="destroy">Costs nothing, and the piece is gone.</param>
    public async Task<Result> GearRemove(int heroId, Gear gear, bool destroy) =>
        await gearRemoveMessage.DecideAsync(new() { HeroId = heroId, GearId = gear.Id, GearSlotType = gear.SlotType, Destroy = destroy });

    public async Task<Result> GearTakeOff(int heroId) => await gearTakeOffAllMessage.DecideAsync(new() { HeroId = heroId });

    public async Task<Result> GearSell(List<int> gearIds) => await gearSellMessage.DecideAsync(new() { Ids = gearIds });

    public async Task<Result<GearUpgradeInfo>> GetGearUpgradeInfo(int gearId, CancellationToken cancel = default)
    {
        var reply = await gearUpgradeInfoMessage.SendAsync(new() { Id = gearId }, cancel);
        return new(reply, reply.Response);
    }

    /// <summary>While the hammer goes on by itself, the player's hands stay free to stop it.</summary>
    /// <param name="doubleChance">Takes a booster, and rolls twice.</param>
    /// <param name="isGuaranteed">Costs more, and can't fail.</param>
    public async Task<Result<GearUpgradeMessage.Response>> UpgradeGear(int gearId, bool doubleChance, bool isGuaranteed)
    {
        var reply = await gearUpgradeMessage.SendAsync(new() { Id = gearId, IsBoosterActive = doubleChance, IsGuaranteeUpgradeAvailable = isGuaranteed });
        return new(reply, reply.Response);
    }
}
