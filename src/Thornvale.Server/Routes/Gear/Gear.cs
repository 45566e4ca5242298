/*
 * Serves what a player does with gear: wearing it, taking it off, raising it, rerolling its
 * statistics and selling it. Wardrobe handles what a hero wears, Anvil the work on a piece, and
 * the routes check the request and shape the answer. A reroll takes two requests: the first yields
 * a process id, which the second needs to settle the choice. Destroying and selling both end in
 * Discard, after Anvil has been asked whether the piece is being rolled.
 */
namespace Thornvale.Server.Routes.Gear;

/// <summary>Puts gear on a hero, or tells what that would cost and make of him.</summary>
sealed class EquipGear(Wardrobe wardrobe, HeroRecords heroes) : Route<GearEquipMessage.Request, GearEquipMessage.Response>
{
    protected override GearEquipMessage.Response Handle(PlayerRequest player, GearEquipMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        // The changes are worked out once and serve the cost, the prediction and the real change
        // alike, so a prediction shows what PutOn is asked to do.
        var changes = Wardrobe.GetChanges(player, hero, request.Gear);
        // This has to run before PutOn, as it compares the changes with what the hero wears now.
        int cost = Wardrobe.GetCost(player, hero, changes.Keys);
        return new()
        {
            Cost = cost,
            Creature = request.PredictOnly ? heroes.Predict(player, hero, copy => Wardrobe.Dress(copy, changes)) : wardrobe.PutOn(player, request.HeroId, changes),
        };
    }
}

/// <summary>Takes a piece of gear off a hero. Who does not want to pay for that can destroy it.</summary>
sealed class RemoveGear(Wardrobe wardrobe, HeroRecords heroes) : Route<GearRemoveMessage.Request>
{
    protected override void Handle(PlayerRequest player, GearRemoveMessage.Request request)
    {
        // For a hero who is not the player's this becomes null, which differs from the id asked
        // for, so the check below refuses that too.
        var worn = player.State.HeroCollection.GetItem(request.HeroId)?.Equipment.GearIdInSlot(request.GearSlotType);
        // An empty slot holds EMPTY_SLOT, so a request naming that id would match it. The second
        // test keeps this from passing as a worn piece.
        if (worn != request.GearId || request.GearId == Equipment.EMPTY_SLOT)
            throw new RequestRefused(ServerError.BAD_REQUEST, "The hero does not wear this piece.");
        if (!request.Destroy)
        {
            wardrobe.TakeOff(player, request.HeroId, request.GearSlotType);
            return;
        }
        // A piece in the middle of a reroll must be refused before Discard removes it.
        Anvil.RefuseWhileRolling(player, request.GearId);
        player.Discard(request.GearId);
        // Discard does not touch the hero, so his slot is emptied here. Otherwise he would go on
        // wearing the id of a piece that is gone.
        heroes.Change(player, request.HeroId, hero => Wardrobe.Dress(hero, new Dictionary<GearSlotType, int> { [request.GearSlotType] = Equipment.EMPTY_SLOT }));
    }
}

/// <summary>Takes everything off a hero.</summary>
sealed class TakeOffAllGear(Wardrobe wardrobe) : Route<GearTakeOffAllMessage.Request, GearTakeOffAllMessage.Response>
{
    protected override GearTakeOffAllMessage.Response Handle(PlayerRequest player, GearTakeOffAllMessage.Request request) =>
        new() { Cost = wardrobe.TakeOffAll(player, request.HeroId) };
}

/// <summary>Tells what the next level of a piece costs and gives.</summary>
sealed class GetGearUpgradeInfo(Anvil anvil) : Route<GetGearUpgradeInfoMessage.Request, GearUpgradeInfo>
{
    protected override GearUpgradeInfo Handle(PlayerRequest player, GetGearUpgradeInfoMessage.Request request) =>
        anvil.GetInfo(player, player.State.GearCollection.GetItem(request.Id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This piece is not yours."));
}

/// <summary>Tries to raise a piece by one level.</summary>
sealed class UpgradeGear(Anvil anvil) : Route<GearUpgradeMessage.Request, GearUpgradeMessage.Response>
{
    protected override GearUpgradeMessage.Response Handle(PlayerRequest player, GearUpgradeMessage.Request request)
    {
        // A failed try gives false and still gets a full answer.
        bool success = anvil.Upgrade(player, request.Id, request.IsGuaranteeUpgradeAvailable, request.IsBoosterActive);
        // Read after the try, so that the values below describe the piece as it now stands. The
        // code counts on Upgrade leaving it in the collection, even when the try fails.
        var gear = player.State.GearCollection.GetItem(request.Id)!;
        var next = anvil.GetInfo(player, gear);
        return new()
        {
            Gear = gear,
            Success = success,
            UpgradeStatus = next.UpgradeStatus,
            MaxLevel = next.MaxLevel,
            MainValueNext = next.MainValueNext,
            MainValueMax = next.MainValueMax,
            SuccessRate = next.SuccessRate,
            Cost = next.Cost,
        };
    }
}

/// <summary>Offers other statistics for a piece, and waits for the player's choice.</summary>
sealed class RerollGear(Anvil anvil) : Route<GearRerollSubStatsMessage.Request, GearRerollSubStatsMessage.Response>
{
    protected override GearRerollSubStatsMessage.Response Handle(PlayerRequest player, GearRerollSubStatsMessage.Request request)
    {
        var process = anvil.Roll(player, request.GearId);
        // The cast expects Roll to return a process with reroll data; other data would throw.
        // SelectRerolledGear later needs the process id.
        return new() { ProcessId = process.Id, PreparedGearId = ((GearRerollLongRunningProcessData)process.Data).LinkedGearId };
    }
}

/// <summary>The player keeps the old statistics, or takes the new ones.</summary>
sealed class SelectRerolledGear(Anvil anvil) : Route<GearSelectRerolledStatsMessage.Request, GearSelectRerolledStatsMessage.Response>
{
    protected override GearSelectRerolledStatsMessage.Response Handle(PlayerRequest player, GearSelectRerolledStatsMessage.Request request) =>
        new() { GearId = anvil.Choose(player, request.ProcessId, request.SaveRerolledSubStats).Id };
}

/// <summary>Buys gear that nobody wears from the player.</summary>
sealed class SellGear(Prizes prizes) : Route<GearSellMessage.Request>
{
    protected override void Handle(PlayerRequest player, GearSellMessage.Request request)
    {
        var (bag, prices) = (player.State.GearCollection, player.Config.GearPriceConfig);
        int coins = 0;
        // This pass only checks and adds up, so a refusal at the third piece leaves the first two
        // in the bag. Distinct pays once for an id sent twice: 7, 7, 9 sells two pieces.
        foreach (int id in request.Ids.Distinct().ToArray())
        {
            // The pattern fails both for an id the player does not own and for a piece that a hero
            // wears.
            if (bag.GetItem(id) is not { UsedBy: Core.Model.State.Gear.FREE } gear)
                throw new RequestRefused(ServerError.BAD_REQUEST, "This piece is not in your bag.");
            Anvil.RefuseWhileRolling(player, id);
            // A piece without a price in the config adds 0 coins and is sold all the same.
            coins += prices.GetPrice(gear.Rarity, gear.Stars) ?? 0;
        }
        foreach (int id in request.Ids.Distinct()) player.Discard(id);
        // A sum of 0 skips the prize, but the pieces are gone by then.
        if (coins > 0) prizes.Give(player, [new() { Name = "coin", Amount = coins }]);
    }
}

/// <summary>
/// Removes a piece for RemoveGear and SellGear. It checks neither who wears the piece nor whether
/// it is being rolled, so callers must do so first.
/// </summary>
static class DiscardedGear
{
    /// <summary>A piece of gear goes, and with it the news of it.</summary>
    public static void Discard(this PlayerRequest player, int gearId)
    {
        player.RemoveItem(s => s.GearCollection, gearId);
        // Notices about the piece go too, or they would point to gear that no longer exists.
        player.Withdraw<GearListNotificationDetails>(notice => notice.GearId == gearId);
    }
}
