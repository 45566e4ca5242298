using Thornvale.Server.Chat;
using Thornvale.Server.Guilds;
using Thornvale.Server.War;

namespace Thornvale.Server.Routes.War;

/// <summary>A member gives the guild coins of his own.</summary>
sealed class DonateGuildCoins(WarBook wars, WarPoints points, GuildBook guilds, ChatBook chat, Purse purse) : Route<GuildDonateCoinsMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildDonateCoinsMessage.Request request)
    {
        if (request.Amount <= 0) throw new RequestRefused(ServerError.BAD_REQUEST, "That is no gift.");
        var guild = wars.Guild(player);
        purse.Pay(player, WarShop.OwnCoin, request.Amount);
        WarShop.Give(guild, player.PlayerId, request.Amount, player.Now);
        chat.Tell(player, guild, chat.Sign(player, TextMessageType.InfoGuildCoinsDonation, new() { Amount = request.Amount }));
        if (wars.Find(guild) is { Phase: WarPhase.WAR } war)
        {
            points.Thank(player, war, guild, player.PlayerId);
            wars.Save(player, war);
        }
        guilds.Save(player, guild);
    }
}

/// <summary>What members may buy for their guild.</summary>
abstract class Purchase<TRequest>(WarBook wars, GuildBook guilds, GuildAction permission) : Route<TRequest>, ISharing where TRequest : BaseRequestMsg
{
    protected override void Handle(PlayerRequest player, TRequest request)
    {
        var guild = wars.Guild(player, permission);
        Buy(guild, request);
        guilds.Save(player, guild);
    }

    protected abstract void Buy(GuildRecord guild, TRequest request);
}

sealed class BuyTraps(WarBook wars, GuildBook guilds, WarShop shop)
    : Purchase<GuildBuyTrapsMessage.Request>(wars, guilds, GuildAction.BUY_TRAPS)
{
    protected override void Buy(GuildRecord guild, GuildBuyTrapsMessage.Request request) => shop.BuyTraps(guild, request.TrapId, request.Amount);
}

sealed class UnlockTrap(WarBook wars, GuildBook guilds, WarShop shop)
    : Purchase<GuildUnlockTrapMessage.Request>(wars, guilds, GuildAction.BUY_TRAPS)
{
    protected override void Buy(GuildRecord guild, GuildUnlockTrapMessage.Request request) => shop.UnlockTrap(guild, request.TrapId);
}

sealed class BuySiegeBooster(WarBook wars, GuildBook guilds, WarShop shop)
    : Purchase<GuildBuySiegeBoosterMessage.Request>(wars, guilds, GuildAction.BUY_SIEGE_BOOSTERS)
{
    protected override void Buy(GuildRecord guild, GuildBuySiegeBoosterMessage.Request request) =>
        shop.BuyMachines(guild, request.SiegeBoosterId, request.Amount);
}

sealed class UnlockSiegeBooster(WarBook wars, GuildBook guilds, WarShop shop)
    : Purchase<GuildUnlockSiegeBoosterMessage.Request>(wars, guilds, GuildAction.BUY_SIEGE_BOOSTERS)
{
    protected override void Buy(GuildRecord guild, GuildUnlockSiegeBoosterMessage.Request request) => shop.UnlockMachine(guild, request.SiegeBoosterId);
}

/// <summary>Lays a trap under a squad, in place of the one that it has.</summary>
abstract class PlaceTrap(bool inWar, WarBook wars, GuildBook guilds) : Route<GuildPlaceTrapMessage.Request>, ISharing
{
    public override string Name => inWar ? NameOf<WarPlaceTrapMessage>() : base.Name;

    protected override void Handle(PlayerRequest player, GuildPlaceTrapMessage.Request request) =>
        Traps.Lay(player, wars, guilds, inWar, request.TeamId, request.TrapId);
}

sealed class PlaceTrapBeforeWar(WarBook wars, GuildBook guilds) : PlaceTrap(false, wars, guilds);
sealed class PlaceTrapInWar(WarBook wars, GuildBook guilds) : PlaceTrap(true, wars, guilds);

abstract class RemoveTrap(bool inWar, WarBook wars, GuildBook guilds) : Route<GuildRemoveTrapMessage.Request>, ISharing
{
    public override string Name => inWar ? NameOf<WarRemoveTrapMessage>() : base.Name;

    protected override void Handle(PlayerRequest player, GuildRemoveTrapMessage.Request request) => Traps.Lay(player, wars, guilds, inWar, request.TeamId, "");
}

sealed class RemoveTrapBeforeWar(WarBook wars, GuildBook guilds) : RemoveTrap(false, wars, guilds);
sealed class RemoveTrapInWar(WarBook wars, GuildBook guilds) : RemoveTrap(true, wars, guilds);

static class Traps
{
    /// <param name="trapId">Empty to take up the one that lies there.</param>
    public static void Lay(PlayerRequest player, WarBook wars, GuildBook guilds, bool inWar, string squadId, string trapId)
    {
        var guild = wars.Guild(player, GuildAction.MANAGE_TRAPS_PLACEMENT);
        if (inWar)
        {
            var (war, side) = wars.Fought(player, guild);
            var state = WarBook.SquadOf(war, side, squadId);
            WarBook.Require(war.Attacks.GetValueOrDefault(squadId) is not { BattleId.Length: > 0 }, "This squad is fighting.");
            state.TrapId = Exchange(state.TrapId, trapId, war.State.WarState.GuildTrapsStateCollection.GetItem(side.GuildId)!.Traps.GetValueOrDefault);
            wars.Save(player, war);
            return;
        }
        WarBook.RequireBeforeWar(player, guild);
        var squad = WarBook.SquadOf(guild, squadId);
        squad.TrapId = Exchange(squad.TrapId, trapId, guild.Details.WarData.TrapsCollection.GetItem);
        guilds.Save(player, guild);
    }

    static string Exchange(string old, string trapId, Func<string, TrapData?> find)
    {
        if (old == trapId) return old;
        if (trapId.Length > 0)
        {
            WarBook.Require(find(trapId) is { } trap && trap.Used < trap.Total, "Your guild has no such trap left.");
            find(trapId)!.Used++;
        }
        if (old.Length > 0 && find(old) is { } before) before.Used--;
        return trapId;
    }
}
