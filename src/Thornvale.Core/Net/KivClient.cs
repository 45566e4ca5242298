using Thornvale.Core.Net.Frames;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Net;

/// <summary>
/// Speaks KIV, the game server's own protocol, over one connection at a time: the handshake, pings, packed frames, and redirects to
/// another server. It knows nothing of routes: a game message is a name and a text.
/// </summary>
public sealed class KivClient(NetworkLog log, TimeProvider time, TimeSpan socketTimeout, TimeSpan pingInterval)
{
    public enum DisconnectReason { CLIENT_CLOSE, NETWORK_ERROR, SERVER_REQUEST, INVALID_CREDENTIALS, OTHER_INSTANCE, RECONNECT_NEEDED }

    enum ProtocolState { NONE, CONNECT_SENT, ACCESS_SENT, READY }

    Connection? _connection;
    ProtocolState _state;
    long _pingSent;
    string _sessionId = "";
    int _group, _userId;

    public event Action<string, string>? OnMessageReceived;
    public event Action? OnConnect;
    public event Action? OnConnectingInProgress;
    public event Action? OnDisconnectingInProgress;
    public event Action<DisconnectReason, string>? OnDisconnect;
    public event Action? OnRedirect;

    public void Connect(string host, string ports, int group, int userId, string sessionId)
    {
        _connection?.Close();
        (_group, _userId, _sessionId) = (group, userId, sessionId);
        _state = ProtocolState.NONE;
        var connection = _connection = new Connection();
        var received = new FrameBuffer();
        connection.OnConnect += () => Advance(ProtocolState.CONNECT_SENT, new ConnectMessage());
        connection.OnReceive += bytes => Receive(connection, received, bytes.Span);
        connection.OnDisconnect += error => End(DisconnectReason.NETWORK_ERROR, error);
        Tell(OnConnectingInProgress);
        connection.Connect(host, ports);
    }

    public void Poll(bool suspended)
    {
        if (_state == ProtocolState.READY && time.GetElapsedTime(_pingSent) > pingInterval)
        {
            _pingSent = time.GetTimestamp();
            Send(new MessageBase(MessageType.PING));
        }
        _connection?.Poll(suspended);
    }

    public bool SendMessage(string name, string payload) => Send(new GameLogicMessage { Name = name, Payload = payload });

    /// <summary>Ends the connection now. Without one only the outcome is reported.</summary>
    public void Disconnect(DisconnectReason reason = DisconnectReason.CLIENT_CLOSE, string message = "")
    {
        Tell(OnDisconnectingInProgress);
        End(reason, message);
    }

    void End(DisconnectReason reason, string message)
    {
        Close();
        Tell(() => OnDisconnect?.Invoke(reason, message));
    }

    /// <summary>Ends the connection without a word to anybody here.</summary>
    public void Close()
    {
        _connection?.Close();
        _connection = null;
        _state = ProtocolState.NONE;
    }

    bool Send(MessageBase message)
    {
        if (_connection == null)
        {
            CrashlyticsLogger.CrashlyticsLog($"The connection was dropped while trying to send a message {message.GetType().FullName}");
            return false;
        }
        _connection.Send(message.ToBytes());
        return true;
    }

    void Advance(ProtocolState state, MessageBase message)
    {
        _state = state;
        Send(message);
    }

    void Receive(Connection connection, FrameBuffer received, ReadOnlySpan<byte> bytes)
    {
        try
        {
            received.Append(bytes);
            while (connection == _connection && received.Next() is { } message)
                Handle(message is CompressedMessage packed ? packed.Unpack() : message);
        }
        catch (CorruptedMessageException e)
        {
            log.Write(e.ToString());
            if (connection == _connection) End(DisconnectReason.NETWORK_ERROR, e.Message);
        }
    }

    void Handle(MessageBase message)
    {
        switch (message)
        {
            case GameLogicMessage game:
                Tell(() => OnMessageReceived?.Invoke(game.Name, game.Payload));
                break;
            case { Type: MessageType.ACCEPT } when _state == ProtocolState.CONNECT_SENT:
                Advance(ProtocolState.ACCESS_SENT,
                    new AccessMessage { UserId = _userId, SessionId = _sessionId, GroupId = _group, Server = _connection?.Server });
                break;
            case { Type: MessageType.REGISTRATION_END } when _state == ProtocolState.ACCESS_SENT:
                _pingSent = time.GetTimestamp();
                Advance(ProtocolState.READY, new SetSocketInactivityTimeoutMessage((ulong)socketTimeout.TotalMilliseconds));
                Tell(OnConnect);
                break;
            case ConnectionEndMessage end:
                Disconnect(end.Type == MessageType.CONNECTION_REJECT ? DisconnectReason.INVALID_CREDENTIALS : DisconnectReason.SERVER_REQUEST, end.Reason);
                break;
            case MessageDialogMessage dialog:
                log.Write($"----Message {dialog.Message} [{dialog.Flags}] v:{dialog.Version}");
                if (dialog.Flags.HasFlag(MessageDialogMessage.FlagsType.END_CONNECTION)) Disconnect(DisconnectReason.OTHER_INSTANCE, dialog.Message);
                break;
            case ConnectionRetryMessage retry:
                log.Write($"----Message {retry.Host} [{retry.Ports}] {retry.GamestateId} {retry.GroupId} {retry.LocationId}");
                Tell(OnDisconnectingInProgress);
                Close();
                Tell(OnRedirect);
                Connect(retry.Host, retry.Ports, retry.GroupId, _userId, _sessionId);
                break;
            case { Type: MessageType.PING or MessageType.CONNECTION_ACCEPT or MessageType.SESSION }:
                break;
            default:
                log.Write($"----UnknownMessage: {message.Type}");
                break;
        }
    }

    /// <summary>A listener's mistake must cost neither the connection nor the frames that follow.</summary>
    void Tell(Action? listeners)
    {
        try { listeners?.Invoke(); }
        catch (Exception e)
        {
            log.Write(e.ToString());
            CrashlyticsLogger.CrashlyticsLogException(e);
        }
    }
}
