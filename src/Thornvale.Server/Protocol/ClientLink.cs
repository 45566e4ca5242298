using Microsoft.AspNetCore.Connections;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.Protocol;

/// <summary>The way to one connected client. Any thread may send.</summary>
public sealed class ClientLink(ConnectionContext connection)
{
    /// <summary>From here on a frame travels compressed.</summary>
    const int CompressFrom = 8 << 10;

    readonly SemaphoreSlim _sending = new(1, 1);

    /// <summary>0 until the handshake is done.</summary>
    public int PlayerId { get; set; }
    public string Session { get; set; } = "";

    public async Task Send(MessageBase message)
    {
        var frame = message.ToBytes();
        if (frame.Length >= CompressFrom) frame = CompressedMessage.Pack(frame).ToBytes();
        await _sending.WaitAsync();
        try { await connection.Transport.Output.WriteAsync(frame); }
        finally { _sending.Release(); }
    }

    /// <summary>What was sent before still arrives.</summary>
    public void Close() => connection.Transport.Input.CancelPendingRead();
}
