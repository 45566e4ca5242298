using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Server.Battles;

/// <summary>Brings what battles need beside energy: with each morning, and with each level.</summary>
sealed class Supplies(GameWorld world, GameClock clock) : Renewal
{
    const string PvpTickets = "REFRESH_PVP_TICKETS", TitanRepeats = "REFRESH_TITAN_REPEATS";
    public const string RunTicket = "multibattle_ticket", BoosterSlot = "booster_slot";

    public override void Renew(PlayerRequest player)
    {
        var (items, commander) = (player.State.GameItems, player.State.Commander);
        foreach (var (item, levels) in world.Economy.Battles.Levels)
        {
            var due = levels.Count(level => level <= commander.HighestLevel);
            if (items.GetAmount(item) < due) player.Change(s => s.GameItems).Add(item, due - items.GetAmount(item));
        }

        var (battles, hasPrime) = (world.Economy.Battles, commander.VipBoost is { Active: true });
        Refill(player, SpeedTickets.Stamp, SpeedTickets.Item, battles.QuickTickets + (hasPrime ? battles.PrimeTickets : 0));
        if (commander.VipBoost is { Active: true } prime)
            Refill(player, TitanRepeats, GuildTitanDuplicationDetails.FreeItem, prime.FreeTitanDuplicationBonus);
        Refill(player, PvpTickets, world.Config.PvpBattleConfig.BattleConfig.GetPrice().CurrencyItem, world.Config.PvpBattleConfig.MaxTicketsAmount);
    }

    /// <summary>Whoever has more keeps them.</summary>
    void Refill(PlayerRequest player, string stamp, string item, int amount)
    {
        var stamps = player.State.Stamps.Stamps;
        if (stamps.Find(known => known.Name == stamp) is { } last && clock.IsAhead(last.Timestamp)) return;
        player.Change(s => s.Stamps).Stamps = [.. stamps.Where(known => known.Name != stamp), new() { Name = stamp, Timestamp = clock.Tomorrow }];
        var missing = amount - player.State.GameItems.GetAmount(item);
        if (missing > 0) player.Change(s => s.GameItems).Add(item, missing);
    }
}
