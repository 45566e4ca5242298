using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Battles;

/// <summary>Brings what battles need beside energy: with each morning, and with each level.</summary>
sealed class Supplies(GameWorld world, GameClock clock) : Renewal
{
    public const string RunTicket = "multibattle_ticket", BoosterSlot = "booster_slot";

    public override void Renew(PlayerRequest player)
    {
        var (items, commander) = (player.State.GameItems, player.State.Commander);
        foreach (var (item, levels) in world.Economy.Battles.Levels)
        {
            var due = commander.Prestige > 0 ? levels.Length : levels.Count(level => level <= commander.Level);
            if (items.GetAmount(item) < due) player.Change(s => s.GameItems).Add(item, due - items.GetAmount(item));
        }

        if (player.State.Stamps.Stamps.Find(stamp => stamp.Name == SpeedTickets.Stamp) is { } known && clock.IsAhead(known.Timestamp)) return;
        player.Change(s => s.Stamps).Stamps =
            [.. player.State.Stamps.Stamps.Where(stamp => stamp.Name != SpeedTickets.Stamp), new() { Name = SpeedTickets.Stamp, Timestamp = clock.Tomorrow }];
        var missing = world.Economy.Battles.QuickTickets - items.GetAmount(SpeedTickets.Item);
        if (missing > 0) player.Change(s => s.GameItems).Add(SpeedTickets.Item, missing);
    }
}
