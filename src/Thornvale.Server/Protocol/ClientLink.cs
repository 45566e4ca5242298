using Microsoft.AspNetCore.Connections;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.Protocol;

/// <summary>The way to one connected client. Any thread may send.</summary>
public sealed class ClientLink(ConnectionContext connection)
{
    /// <summary>From here on a frame travels compressed.</summary>
    const int CompressFrom = 8 << 10;

    /// <summary>Who takes nothing for so long is gone, or asleep: nobody else may wait for him.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly Lock _order = new();
    Task _last = Task.CompletedTask;

    /// <summary>0 until the handshake is done.</summary>
    public int PlayerId { get; set; }
    public string Session { get; set; } = "";

    /// <summary>As it travels. The same bytes may go to many.</summary>
    public static byte[] Write(MessageBase message)
    {
        var frame = message.ToBytes();
        return frame.Length >= CompressFrom && message is not CompressedMessage ? CompressedMessage.Pack(new PackedBytes(frame)).ToBytes() : frame;
    }

    /// <summary>Messages arrive in the order of these calls, whether or not anybody waits for their end.</summary>
    public Task Send(MessageBase message) => SendFrame(Write(message));

    /// <inheritdoc cref="Send(MessageBase)"/>
    public Task SendFrame(byte[] frame)
    {
        lock (_order) return _last = Send(frame, _last);
    }

    async Task Send(byte[] frame, Task before)
    {
        using var patience = new CancellationTokenSource(Patience);
        await before; // its patience ends earlier
        try { await connection.Transport.Output.WriteAsync(frame, patience.Token); }
        catch (Exception e) when (e is OperationCanceledException or InvalidOperationException or IOException)
        {
            connection.Abort(); // too slow, or closed meanwhile
        }
    }

    /// <summary>What was sent before still arrives.</summary>
    public async Task Close(MessageBase? farewell = null)
    {
        if (farewell != null) await Send(farewell);
        connection.Transport.Input.CancelPendingRead();
    }
}
