namespace Thornvale.Core.Net.Routes;

public class GuildDonateCoinsMessage : GamestateWithGuildMessage<GuildDonateCoinsMessage.Request>
{
    public override string Name => "guild_war/DonateGuildCoins";

    public class Request : BaseRequestMsg
    {
        public int Amount { get; set; }
    }
}

public class GuildBuySiegeBoosterMessage : GamestateWithGuildMessage<GuildBuySiegeBoosterMessage.Request>
{
    public override string Name => "guild_war/BuySiegeBooster";

    public class Request : BaseRequestMsg
    {
        public string SiegeBoosterId { get; set; } = "";
        public int Amount { get; set; }
    }
}

public class GuildBuyTrapsMessage : GamestateWithGuildMessage<GuildBuyTrapsMessage.Request>
{
    public override string Name => "guild_war/BuyTraps";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public int Amount { get; set; }
    }
}

public class GuildPlaceTrapMessage : GamestateWithGuildMessage<GuildPlaceTrapMessage.Request>
{
    public override string Name => "guild_war/PlaceTrap";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public string TeamId { get; set; } = "";
    }
}

public class GuildRemoveTrapMessage : GamestateWithGuildMessage<GuildRemoveTrapMessage.Request>
{
    public override string Name => "guild_war/RemoveTrap";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}

public class GuildUnlockSiegeBoosterMessage : GamestateWithGuildMessage<GuildUnlockSiegeBoosterMessage.Request>
{
    public override string Name => "guild_war/UnlockSiegeBooster";

    public class Request : BaseRequestMsg
    {
        public string SiegeBoosterId { get; set; } = "";
    }
}

public class GuildUnlockTrapMessage : GamestateWithGuildMessage<GuildUnlockTrapMessage.Request>
{
    public override string Name => "guild_war/UnlockTrap";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
    }
}

public class WarPlaceTrapMessage : GamestateWithGuildMessage<WarPlaceTrapMessage.Request>
{
    public override string Name => "guild_war/PlaceTrapDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public string TeamId { get; set; } = "";
    }
}

public class WarRemoveTrapMessage : GamestateWithGuildMessage<WarRemoveTrapMessage.Request>
{
    public override string Name => "guild_war/RemoveTrapDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
