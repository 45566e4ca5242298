/*
 * Takes one piece or everything off a hero. TakeOff leaves the piece to Wardrobe, while destroying
 * discards it and then empties the slot through HeroRecords.
 */
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Takes a piece of gear off a hero. Who does not want to pay for that can destroy it.</summary>
sealed class RemoveGear(Wardrobe wardrobe, HeroRecords heroes) : Route<GearRemoveMessage.Request>
{
    protected override void Handle(PlayerRequest player, GearRemoveMessage.Request request)
    {
        // An unknown hero gives null here, which does not equal the id, so he is refused as well.
        // The id of an empty slot would match an empty slot, hence the second test.
        if (player.State.HeroCollection.GetItem(request.HeroId)?.Equipment.GearIdInSlot(request.GearSlotType) != request.GearId || request.GearId == Equipment.EMPTY_SLOT)
            throw new RequestRefused(ServerError.BAD_REQUEST, "The hero does not wear this piece.");
        if (!request.Destroy)
        {
            wardrobe.TakeOff(player, request.HeroId, request.GearSlotType);
            return;
        }
        // This must precede Discard, which does not ask whether a reroll is going on.
        Anvil.RefuseWhileRolling(player, request.GearId);
        player.Discard(request.GearId);
        // The slot still names the discarded piece until it is emptied here.
        heroes.Change(player, request.HeroId, hero => Wardrobe.Dress(hero, new Dictionary<Core.Model.Config.GearSlotType, int> { [request.GearSlotType] = Equipment.EMPTY_SLOT }));
    }
}

/// <summary>Takes everything off a hero.</summary>
sealed class TakeOffAllGear(Wardrobe wardrobe) : Route<GearTakeOffAllMessage.Request, GearTakeOffAllMessage.Response>
{
    protected override GearTakeOffAllMessage.Response Handle(PlayerRequest player, GearTakeOffAllMessage.Request request) =>
        new() { Cost = wardrobe.TakeOffAll(player, request.HeroId) };
}
