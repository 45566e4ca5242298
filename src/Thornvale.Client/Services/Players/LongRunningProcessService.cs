using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Client.Services.Players;

/// <summary>Finds what waits on the server for a decision of the player, so that a screen can go on with it.</summary>
public sealed class LongRunningProcessService(Gamestate gamestate, ILog log)
{
    /// <param name="data">What the process is about. A process without the right data counts as none.</param>
    public bool TryGetRunningProcessOfType<T>(ProcessType processType, [NotNullWhen(true)] out LongRunningProcess? process, [NotNullWhen(true)] out T? data)
        where T : class, ILongRunningProcessData
    {
        process = Find(processType);
        data = process?.Data as T;
        if (process != null && data == null) log.Error($"ProcessId: {process.Id}; ProcessType: {process.ProcessType}; Data type: {process.Data.GetType()}");
        return process != null && data != null;
    }

    LongRunningProcess? Find(ProcessType type) =>
        gamestate.RunningProcesses.AllItemsEnumerable.FirstOrDefault(process => process.ProcessType == type && process.Status == ProcessStatus.CREATED);
}
