using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Players;

namespace Thornvale.Server.Protocol;

/// <summary>One client from its handshake to its end. Whatever it sends wrongly ends this connection alone.</summary>
public sealed class GameConnection(Accounts accounts, Connections connections, RequestHandler requests, IHostApplicationLifetime lifetime, ILogger<GameConnection> log) : ConnectionHandler
{
    static readonly TimeSpan HandshakeTime = TimeSpan.FromSeconds(30);

    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        var client = new ClientLink(connection);
        try
        {
            using var silence = CancellationTokenSource.CreateLinkedTokenSource(connection.ConnectionClosed, lifetime.ApplicationStopping);
            await Serve(client, connection.Transport.Input, silence);
            if (lifetime.ApplicationStopping.IsCancellationRequested) await client.Send(Frame.Create(FrameType.CONNECTION_CLOSE, "The server is going to sleep."));
        }
        catch (InvalidDataException e) { log.LogWarning("{Client} was cut off: {Reason}", connection.RemoteEndPoint, e.Message); }
        catch (Exception e) when (e is IOException or ConnectionResetException or OperationCanceledException) { }
        finally { connections.Remove(client); }
    }

    async Task Serve(ClientLink client, PipeReader input, CancellationTokenSource silence)
    {
        var patience = HandshakeTime;
        while (true)
        {
            silence.CancelAfter(patience);
            ReadResult read;
            try { read = await input.ReadAsync(silence.Token); }
            catch (OperationCanceledException) { return; }
            var buffer = read.Buffer;
            while (Frame.TryCut(ref buffer, out var type, out var body))
                switch (type)
                {
                    case FrameType.CONNECT:
                        await client.Send(Frame.Create(FrameType.ACCEPT));
                        break;
                    case FrameType.ACCESS:
                        if (!await Admit(client, body)) return;
                        break;
                    case FrameType.SET_SOCKET_INACTIVITY_TIMEOUT:
                        patience = TimeSpan.FromMilliseconds(Math.Clamp(new FrameBody(body).ReadULong(), 1000, int.MaxValue));
                        break;
                    case FrameType.GAME_LOGIC_MESSAGE when client.PlayerId > 0:
                        await Answer(client, body);
                        break;
                    case FrameType.PING:
                        break;
                    default:
                        throw new InvalidDataException($"A frame of type {type} is out of place.");
                }
            input.AdvanceTo(buffer.Start, buffer.End);
            if (read.IsCompleted || read.IsCanceled) return;
        }
    }

    async Task<bool> Admit(ClientLink client, byte[] body)
    {
        var access = new FrameBody(body);
        var player = access.ReadInt();
        access.ReadInt(); // the player again
        access.ReadText(); // no place within the server
        var session = access.ReadText();
        if (!accounts.OwnsSession(player, session))
        {
            await client.Send(Frame.Create(FrameType.CONNECTION_REJECT, "This session has ended. Sign in again."));
            return false;
        }
        (client.PlayerId, client.Session) = (player, session);
        await connections.Add(client);
        await client.Send(Frame.Create(FrameType.REGISTRATION_END));
        return true;
    }

    async Task Answer(ClientLink client, byte[] body)
    {
        var (route, payload) = ReadMessage(body);
        await client.Send(Frame.CreateMessage(route, await requests.Handle(client.PlayerId, client.Session, route, payload)));
    }

    static (string Route, string Payload) ReadMessage(byte[] body)
    {
        var message = new FrameBody(body);
        return (message.ReadText(), message.ReadText());
    }
}
