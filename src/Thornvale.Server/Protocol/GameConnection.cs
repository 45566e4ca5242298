using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.Protocol;

/// <summary>One client from its handshake to its end. Whatever it sends wrongly ends this connection alone.</summary>
public sealed class GameConnection(Accounts accounts, Connections connections, PlayerDetails details, RequestHandler requests, IHostApplicationLifetime lifetime,
    ILogger<GameConnection> log) : ConnectionHandler
{
    /// <summary>No request is larger; who claims so is no client of ours.</summary>
    const int MaxLength = 4 << 20;
    /// <summary>Strangers have little to say.</summary>
    const int MaxLengthOfStrangers = 64 << 10;
    static readonly TimeSpan HandshakeTime = TimeSpan.FromSeconds(30);
    /// <summary>So long a client may take to go after a farewell.</summary>
    static readonly TimeSpan FarewellTime = TimeSpan.FromSeconds(3);

    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        var client = new ClientLink(connection);
        try
        {
            using var silence = CancellationTokenSource.CreateLinkedTokenSource(connection.ConnectionClosed, lifetime.ApplicationStopping);
            await Serve(client, connection.Transport.Input, silence);
            if (lifetime.ApplicationStopping.IsCancellationRequested)
                await client.Send(new ConnectionEndMessage(MessageType.CONNECTION_CLOSE, "The server is going to sleep.")); // no text: only the log tells it
        }
        catch (CorruptedMessageException e) { log.LogWarning("{Client} was cut off: {Reason}", connection.RemoteEndPoint, e.Message); }
        catch (Exception e) when (e is IOException or ConnectionResetException or OperationCanceledException) { }
        finally
        {
            await connections.Remove(client);
            if (client.PlayerId > 0 && !lifetime.ApplicationStopping.IsCancellationRequested) details.Moved(client.PlayerId);
        }
    }

    async Task Serve(ClientLink client, PipeReader input, CancellationTokenSource silence)
    {
        var patience = HandshakeTime;
        var frames = new FrameBuffer { Longest = MaxLengthOfStrangers };
        silence.CancelAfter(patience);
        while (true)
        {
            if (client.PlayerId > 0) silence.CancelAfter(patience);
            ReadResult read;
            try { read = await input.ReadAsync(silence.Token); }
            catch (OperationCanceledException) { return; }
            if (read.IsCanceled)
            {
                await LetGo(input);
                return;
            }
            foreach (var piece in read.Buffer) frames.Append(piece.Span);
            input.AdvanceTo(read.Buffer.End);
            while (frames.Next() is { } message)
                switch (message)
                {
                    case { Type: MessageType.CONNECT }:
                        await client.Send(new(MessageType.ACCEPT));
                        break;
                    case AccessMessage access when client.PlayerId == 0:
                        if (!await Admit(client, access)) return;
                        frames.Longest = MaxLength;
                        break;
                    case SetSocketInactivityTimeoutMessage silent:
                        patience = TimeSpan.FromMilliseconds(Math.Clamp(silent.Timeout, 1000, int.MaxValue));
                        break;
                    case GameLogicMessage request when client.PlayerId > 0:
                        await requests.Handle(client, request);
                        break;
                    case { Type: MessageType.PING }:
                        break;
                    default:
                        throw new CorruptedMessageException($"A frame of type {message.Type} is out of place.");
                }
            if (read.IsCompleted) return;
        }
    }

    /// <summary>Closing a connection in which something unread lies would tear it down, and the farewell with it.</summary>
    static async Task LetGo(PipeReader input)
    {
        using var patience = new CancellationTokenSource(FarewellTime);
        ReadResult read;
        do
        {
            read = await input.ReadAsync(patience.Token);
            input.AdvanceTo(read.Buffer.End);
        }
        while (!read.IsCompleted);
    }

    async Task<bool> Admit(ClientLink client, AccessMessage access)
    {
        if (!accounts.OwnsSession(access.UserId, access.SessionId))
        {
            await client.Send(new ConnectionEndMessage(MessageType.CONNECTION_REJECT, "This session has ended. Sign in again."));
            return false;
        }
        (client.PlayerId, client.Session) = (access.UserId, access.SessionId);
        connections.Add(client);
        await client.Send(new(MessageType.REGISTRATION_END));
        details.Moved(client.PlayerId);
        return true;
    }
}
