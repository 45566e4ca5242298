namespace Thornvale.Core.Shared;

/// <summary>The server's time, which runs on between two replies. All times are in Unix seconds.</summary>
public interface IServerClock
{
    /// <summary>Once for each second, with the server's time.</summary>
    event Action<long>? Tick;
    long CurrentServerTime { get; }
    /// <summary>What the device's own clock says.</summary>
    long CurrentUtc { get; }
    IDisposable Subscribe(Action<long> tick);
    void SetCurrentServerTime(long secondsSinceEpochOnServer);
}
