using Thornvale.Client.Services.Players;

namespace Thornvale.Heroes;

/// <summary>A piece with other lesser statistics on offer.</summary>
public readonly record struct GearRerollData(int ProcessId, Gear OriginalGear, IReadOnlyList<StatisticsModification> RerolledStats);

/// <summary>Rolls anew what gear gives beside its main statistic. The server keeps the offer until the player has chosen.</summary>
public sealed class GearRerollService(GameConfig config, Gamestate gamestate, LongRunningProcessService processes, GearRerollSubStatsMessage rerollMessage,
    GearSelectRerolledStatsMessage selectMessage, ILog log)
{
    public enum RerollActionStatus { OK, INVALID_GEAR_LEVEL, INSUFFICIENT_FUNDS }

    public int MinimalLevel => config.GearRerollConfig.MinimalGearLevelToSubStatReroll;
    public Price GetRerollPrice() => config.GearRerollConfig.SubStatRerollCost;

    public RerollActionStatus CanRerollGear(Gear gear) =>
        gear.Level < MinimalLevel ? RerollActionStatus.INVALID_GEAR_LEVEL
        : !gamestate.GameItems.CanPay(GetRerollPrice()) ? RerollActionStatus.INSUFFICIENT_FUNDS
        : RerollActionStatus.OK;

    /// <summary>An offer about which the player has not decided yet.</summary>
    public bool TryGetRunningRerollProcess(out GearRerollData data)
    {
        data = default;
        if (!processes.TryGetRunningProcessOfType<GearRerollLongRunningProcessData>(ProcessType.GEAR_SUBSTATS_REROLL, out var process, out var roll)) return false;
        if (gamestate.GearCollection.GetItem(roll.GearId) is not { } gear || gamestate.PreparedGearCollection.GetItem(roll.LinkedGearId) is not { } offer)
        {
            log.Error($"ProcessId: {process.Id}; Original Gear id: {roll.GearId}; LinkedId: {roll.LinkedGearId}");
            return false;
        }
        data = new(process.Id, gear, offer.AdditionalStats);
        return true;
    }

    public async Task<Result<GearRerollData>> RerollGear(Gear gear)
    {
        var reply = await rerollMessage.DecideAsync(new() { GearId = gear.Id });
        if (!reply.Success) return reply;
        return gamestate.PreparedGearCollection.GetItem(reply.Response.PreparedGearId) is { } offer
            ? new(new GearRerollData(reply.Response.ProcessId, gear, offer.AdditionalStats))
            : new(Missing(reply.Response.PreparedGearId));
    }

    public async Task<Result<Gear>> SelectRerolledStats(int processId, bool saveRerolledStats)
    {
        var reply = await selectMessage.DecideAsync(new() { ProcessId = processId, SaveRerolledSubStats = saveRerolledStats });
        if (!reply.Success) return reply;
        return gamestate.GearCollection.GetItem(reply.Response.GearId) is { } gear ? new(gear) : new(Missing(reply.Response.GearId));
    }

    static ErrorData Missing(int gearId) => new("Missing gear", $"Missing gear for id: {gearId}", -1);
}
