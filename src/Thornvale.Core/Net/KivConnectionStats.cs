namespace Thornvale.Core.Net;

/// <summary>Times the replies and counts the traffic. The analytics listen; sizes are in characters.</summary>
public sealed class KivConnectionStats(TimeProvider time)
{
    public readonly record struct SlowReply(string Message, double Duration, int SentBytes, int ReceivedBytes);

    public readonly record struct Traffic(int MessagesCount, double MessagesDuration, int BroadcastsCount, int SentBytes, int ReceivedBytes);

    static readonly TimeSpan Slow = TimeSpan.FromSeconds(2), Period = TimeSpan.FromMinutes(5);

    readonly Dictionary<int, (long SentTime, int SentSize)> _sentMessages = [];
    long _periodStart = time.GetTimestamp();
    Traffic _traffic;

    public event Action<SlowReply>? LongMessage;

    /// <summary>Once in about five minutes.</summary>
    public event Action<Traffic>? TrafficStats;

    public void SendMessage(int id, int payloadSize)
    {
        _sentMessages.Add(id, (time.GetTimestamp(), payloadSize));
        _traffic = _traffic with { SentBytes = _traffic.SentBytes + payloadSize };
    }

    public void ReceiveMessage(int id, string msg, int payloadSize)
    {
        if (id == 0)
        {
            ReceiveBroadcast(payloadSize);
            return;
        }
        _traffic = _traffic with { MessagesCount = _traffic.MessagesCount + 1, ReceivedBytes = _traffic.ReceivedBytes + payloadSize };
        if (!_sentMessages.Remove(id, out var sent)) return;
        var duration = time.GetElapsedTime(sent.SentTime);
        _traffic = _traffic with { MessagesDuration = _traffic.MessagesDuration + duration.TotalMilliseconds };
        if (duration > Slow) LongMessage?.Invoke(new(msg, duration.TotalMilliseconds, sent.SentSize, payloadSize));
    }

    public void ReceiveBroadcast(int payloadSize) =>
        _traffic = _traffic with { BroadcastsCount = _traffic.BroadcastsCount + 1, ReceivedBytes = _traffic.ReceivedBytes + payloadSize };

    public void Clear() => _sentMessages.Clear();

    public void Tick()
    {
        if (time.GetElapsedTime(_periodStart) < Period) return;
        var traffic = _traffic;
        (_periodStart, _traffic) = (time.GetTimestamp(), default);
        TrafficStats?.Invoke(traffic);
    }
}
