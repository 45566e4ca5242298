/*
 * Works out which slots would change and what that costs, then either dresses a copy of the hero
 * or the hero himself.
 */
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Puts gear on a hero, or tells what that would cost and make of him.</summary>
sealed class EquipGear(Wardrobe wardrobe, HeroRecords heroes) : Route<GearEquipMessage.Request, GearEquipMessage.Response>
{
    protected override GearEquipMessage.Response Handle(PlayerRequest player, GearEquipMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var changes = Wardrobe.GetChanges(player, hero, request.Gear);
        // The cost is taken from the hero as he is now, so it must be computed before PutOn
        // changes what he wears. The answer carries it for a prediction too.
        int cost = Wardrobe.GetCost(player, hero, changes.Keys);
        return new()
        {
            Cost = cost,
            Creature = request.PredictOnly ? heroes.Predict(player, hero, copy => Wardrobe.Dress(copy, changes)) : wardrobe.PutOn(player, request.HeroId, changes),
        };
    }
}
