using Microsoft.AspNetCore.Connections;

namespace Thornvale.Server.Protocol;

/// <summary>The way to one connected client. Any thread may send.</summary>
public sealed class ClientLink(ConnectionContext connection)
{
    readonly SemaphoreSlim _sending = new(1, 1);

    /// <summary>0 until the handshake is done.</summary>
    public int PlayerId { get; set; }
    public string Session { get; set; } = "";

    public async Task Send(byte[] frame)
    {
        await _sending.WaitAsync();
        try { await connection.Transport.Output.WriteAsync(frame); }
        finally { _sending.Release(); }
    }

    /// <summary>What was sent before still arrives.</summary>
    public void Close() => connection.Transport.Input.CancelPendingRead();
}
