namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    /// <summary>What the guild has by now: in the war those of the war, otherwise those in its castle.</summary>
    public TrapData? GetTrapData(string trapId) => state.WarState.GuildTrapsStateCollection.GetItem(gamestate.ClanId) is { } live ? live.Traps.GetValueOrDefault(trapId)
        : _ourGuildInfo?.Traps is { } inWar ? inWar.GetValueOrDefault(trapId)
        : Details.TrapsCollection.GetItem(trapId);

    public List<Trap> GetTraps() => config.GuildWarTrapConfig.ConvertAll(GetTrap);
    public Trap GetTrap(GuildWarTrapConfig trap) => new(trap.Id, trap.Icon, GetTrapData(trap.Id)?.Total ?? 0, trap.CostToBuy, trap.CostToUnlock);
    public Trap? GetTrap(string trapId) => config.GuildWarTrapConfig.GetConfig(trapId) is { } trap ? GetTrap(trap) : null;

    public int GetTrapsCount() => config.GuildWarTrapConfig.Sum(trap => GetTrapData(trap.Id)?.Total ?? 0);
    public int GetTotalTrapsLimit() => config.GuildWarConfig.MaxTrapsCount;

    /// <summary>Those that lie under a squad.</summary>
    public int GetUsedTrapsCount() => config.GuildWarTrapConfig.Sum(trap => GetTrapData(trap.Id)?.Used ?? 0);
    public int GetPossibleToUseTrapCount() => GetTrapsCount() - GetUsedTrapsCount();

    /// <summary>How many of them the squad may choose from, its own one included.</summary>
    public int GetPossibleToUseTrapCount(Trap trap, string teamId)
    {
        var current = GetTeamState(teamId)?.TrapId is { Length: > 0 } live ? live : GetTeamData(teamId)?.TrapId;
        return trap.Amount - (GetTrapData(trap.Name)?.Used ?? 0) + (current == trap.Name ? 1 : 0);
    }

    /// <summary>Empty when the squad has none.</summary>
    public string GetTrapId(TeamData team, TeamState? live) => CurrentPhase < WarPhase.WAR ? team.TrapId : live?.TrapId ?? "";

    /// <summary>Whether the player may lay traps under squads and take them up.</summary>
    public WarActionResult CanManageTraps() => CurrentPhase is WarPhase.UNDEFINED or WarPhase.FINISHED ? WarActionResult.WRONG_PHASE
        : !IsParticipating() ? WarActionResult.NOT_PARTICIPATING
        : guilds.IsActionPossible(GuildAction.MANAGE_TRAPS_PLACEMENT) ? WarActionResult.OK : WarActionResult.LACK_OF_PERMISSIONS;

    /// <summary>It takes the place of the one that the squad has.</summary>
    public async Task<Result> PlaceTrap(string trapId, string teamId) => IsWar
        ? await trapMessages.PlaceDuring.SendAsync(new() { TrapId = trapId, TeamId = teamId })
        : await trapMessages.PlaceBefore.SendAsync(new() { TrapId = trapId, TeamId = teamId });

    public async Task<Result> RemoveTrap(string teamId) =>
        IsWar ? await trapMessages.RemoveDuring.SendAsync(new() { TeamId = teamId }) : await trapMessages.RemoveBefore.SendAsync(new() { TeamId = teamId });
}
