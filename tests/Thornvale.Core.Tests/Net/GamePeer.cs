using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Core.Tests.Net;

/// <summary>The other end of the wire. It does the handshake by itself, remembers the requests, and answers what the test says.</summary>
sealed class GamePeer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    TcpClient? _client;
    FrameBuffer _received = new();

    public GamePeer() => _listener.Start();

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;
    public int Handshakes { get; private set; }
    public List<GameLogicMessage> Requests { get; } = [];

    /// <summary>The reply to a request, or nothing for silence.</summary>
    public Func<GameLogicMessage, string?> Answer { get; set; } = _ => null;

    public void Poll()
    {
        if (_listener.Pending()) (_client, _received) = (_listener.AcceptTcpClient(), new());
        if (_client is not { Available: > 0 }) return;
        var bytes = new byte[_client.Available];
        _client.GetStream().ReadExactly(bytes);
        _received.Append(bytes);
        while (_received.Next() is { } message)
            switch (message.Type)
            {
                case MessageType.CONNECT: Send(new MessageBase(MessageType.ACCEPT).ToBytes()); break;
                case MessageType.ACCESS:
                    Handshakes++;
                    Send(new MessageBase(MessageType.REGISTRATION_END).ToBytes());
                    break;
                case MessageType.GAME_LOGIC_MESSAGE:
                    var request = (GameLogicMessage)message;
                    Requests.Add(request);
                    if (Answer(request) is { } reply) Say(request.Name, reply);
                    break;
            }
    }

    public void Say(string route, string json) => Send(new GameLogicMessage { Name = route, Payload = json }.ToBytes());

    public void Send(MessageType type, params byte[] body)
    {
        byte[] frame = [.. new MessageBase(type).ToBytes(), .. body];
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length);
        Send(frame);
    }

    public void Send(byte[] bytes) => _client!.GetStream().Write(bytes);

    public void HangUp() => _client!.Close();

    public void Dispose()
    {
        _client?.Dispose();
        _listener.Dispose();
    }
}
