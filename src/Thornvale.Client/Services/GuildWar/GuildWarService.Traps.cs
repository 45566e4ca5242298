namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    /// <summary>Traps are sold by so many.</summary>
    public const int TRAPS_PURCHASE_AMOUNT_STEP = 5;

    /// <summary>What the guild has by now: in the war those of the war, otherwise those in its castle.</summary>
    public TrapData? GetTrapData(string trapId) =>
        state.WarState.GuildTrapsStateCollection.GetItem(gamestate.ClanId) is { } live ? live.Traps.GetValueOrDefault(trapId)
        : _ourGuildInfo?.Traps is { } inWar ? inWar.GetValueOrDefault(trapId)
        : Details.TrapsCollection.GetItem(trapId);

    public List<Trap> GetTraps() => config.GuildWarTrapConfig.ConvertAll(GetTrap);
    public Trap GetTrap(GuildWarTrapConfig trap) => new(trap.Id, trap.Icon, GetTrapData(trap.Id)?.Total ?? 0, trap.CostToBuy, trap.CostToUnlock);
    public Trap? GetTrap(string trapId) => config.GuildWarTrapConfig.GetConfig(trapId) is { } trap ? GetTrap(trap) : null;

    public int GetTrapsCount() => config.GuildWarTrapConfig.Sum(trap => GetTrapsCountPerType(trap.Id));
    public int GetTrapsCountPerType(string trapId) => GetTrapData(trapId)?.Total ?? 0;

    /// <summary>Those that lie under a squad.</summary>
    public int GetUsedTrapsCount() => config.GuildWarTrapConfig.Sum(trap => GetTrapData(trap.Id)?.Used ?? 0);
    public int GetPossibleToUseTrapCount() => GetTrapsCount() - GetUsedTrapsCount();

    /// <summary>How many of them the squad may choose from, its own one included.</summary>
    public int GetPossibleToUseTrapCount(Trap trap, string teamId)
    {
        var current = GetTeamData(teamId) is { } team ? GetTrapId(team, GetTeamState(teamId)) : "";
        return trap.Amount - (GetTrapData(trap.Name)?.Used ?? 0) + (current == trap.Name ? 1 : 0);
    }

    /// <summary>Empty when the squad has none.</summary>
    public string GetTrapId(TeamData team, TeamState? live) => CurrentPhase < WarPhase.WAR ? team.TrapId : live?.TrapId ?? "";

    public int GetTotalTrapsLimit() => config.GuildWarConfig.MaxTrapsCount;
    public int GetTrapsLimitPerType() => config.GuildWarConfig.MaxTrapsPerType;
    public bool IsTotalTrapsLimitReached() => GetTrapsCount() >= GetTotalTrapsLimit();
    public bool IsTrapsLimitPerTypeReached(string trapId) => GetTrapsCountPerType(trapId) >= GetTrapsLimitPerType();
    public bool IsAnyTrapsLimitReached(string trapId) => IsTotalTrapsLimitReached() || IsTrapsLimitPerTypeReached(trapId);
    public bool IsTrapLocked(string trapId) => Details.IsTrapLocked(trapId);

    /// <summary>The castle's shop is open until the squads are placed for the last time.</summary>
    public bool IsShopOpen => CurrentPhase is >= WarPhase.UNAVAILABLE and <= WarPhase.PREPARATION;
    public bool HasBuyTrapPermission() => guilds.IsActionPossible(GuildAction.BUY_TRAPS);
    public bool IsBuyTrapActionAvailable() => IsShopOpen && HasBuyTrapPermission();

    public BuyAvailability CanBuyTrap(string trapId, int amount) => amount switch
    {
        0 => IsAnyTrapsLimitReached(trapId) ? BuyAvailability.LIMIT_REACHED : BuyAvailability.WRONG,
        < 0 => BuyAvailability.WRONG,
        _ when amount + GetTrapsCount() > GetTotalTrapsLimit() || amount + GetTrapsCountPerType(trapId) > GetTrapsLimitPerType() => BuyAvailability.LIMIT_REACHED,
        _ => CanPay(config.GuildWarTrapConfig.GetConfig(trapId)?.CostToBuy, amount),
    };

    public UnlockAvailability CanUnlockTrap(string trapId) => config.GuildWarTrapConfig.GetConfig(trapId) is not { } trap ? UnlockAvailability.NOT_AVAILABLE
        : IsTrapLocked(trapId) && HasCurrency(trap.CostToUnlock) ? UnlockAvailability.AVAILABLE : UnlockAvailability.NOT_ENOUGH_CURRENCY;

    BuyAvailability CanPay(Price? price, int amount) => price is not { } each ? BuyAvailability.WRONG
        : HasCurrency(each with { Cost = each.Cost * amount }) ? BuyAvailability.AVAILABLE : BuyAvailability.NOT_ENOUGH_CURRENCY;

    bool HasCurrency(Price price) => guilds.GetItemAmount(price.CurrencyItem) >= price.Cost;

    public async Task<Result> UnlockTrapAsync(string trapId) => await shopMessages.UnlockTrap.DecideAsync(new() { TrapId = trapId });
    public async Task<Result> BuyTraps(string trapId, int amount) =>
        await shopMessages.BuyTraps.DecideAsync(new() { TrapId = trapId, Amount = amount });

    /// <summary>Whether the player may lay traps under squads and take them up.</summary>
    public WarActionResult CanManageTraps() => CurrentPhase is WarPhase.UNDEFINED or WarPhase.FINISHED ? WarActionResult.WRONG_PHASE
        : !IsParticipating() ? WarActionResult.NOT_PARTICIPATING
        : guilds.IsActionPossible(GuildAction.MANAGE_TRAPS_PLACEMENT) ? WarActionResult.OK : WarActionResult.LACK_OF_PERMISSIONS;

    /// <summary>It takes the place of the one that the squad has.</summary>
    public async Task<Result> PlaceTrap(string trapId, string teamId) => IsWar
        ? await shopMessages.PlaceTrapDuring.DecideAsync(new() { TrapId = trapId, TeamId = teamId })
        : await shopMessages.PlaceTrapBefore.DecideAsync(new() { TrapId = trapId, TeamId = teamId });

    public async Task<Result> RemoveTrap(string teamId) => IsWar
        ? await shopMessages.RemoveTrapDuring.DecideAsync(new() { TeamId = teamId })
        : await shopMessages.RemoveTrapBefore.DecideAsync(new() { TeamId = teamId });
}
