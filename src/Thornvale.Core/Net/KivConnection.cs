using Thornvale.Core.Net.Rest;
using static Thornvale.Core.Net.ConnectionStatuses;
using static Thornvale.Core.Net.KivClient;

namespace Thornvale.Core.Net;

/// <summary>
/// The one way to the game server, over its protocol KIV. It hands every message to the object of its route, and keeps each request until it is
/// acknowledged: after a lost reply or connection the request goes out again. Its owner calls <see cref="Tick"/> in each frame.
/// </summary>
public sealed class KivConnection : IDisposable
{
    static readonly TimeSpan INACTIVITY_TIME = TimeSpan.FromMinutes(2), PING_TIME = TimeSpan.FromSeconds(1), RESENT_TIME = TimeSpan.FromSeconds(15);
    static readonly TimeSpan LateTime = TimeSpan.FromSeconds(2.5);
    const int MaxRetries = 3;
    const string Teller = "[KIV]", Magenta = "#ff00ff";

    readonly KivClient _client;
    readonly Dictionary<string, IKivMessage> _messages = [];
    readonly List<SentMessageInfo> _sentMessages = [];
    readonly TimeProvider _time;
    TaskCompletionSource? _nextTick;
    int _userId;
    bool _connectingByRedirect, _pollSuspended;

    sealed class SentMessageInfo(IKivMessage message, int requestId, string payload, bool canBeResent)
    {
        public IKivMessage Message => message;
        public int RequestId => requestId;
        public string Payload => payload;
        public bool CanBeResent => canBeResent;

        /// <summary>Nothing while the request waits for a connection.</summary>
        public long? SendTimestamp { get; set; }
        public int RetryCount { get; set; }
    }

    public KivConnection(IEnumerable<IKivMessage> messages, MessageContext context, TimeProvider time)
    {
        (Context, _time) = (context, time);
        _client = new KivClient(context.Log, time, INACTIVITY_TIME, PING_TIME);
        _client.OnMessageReceived += Receive;
        _client.OnConnectingInProgress += OnConnectingInProgress;
        _client.OnConnect += OnConnect;
        _client.OnDisconnectingInProgress += () => SetStatus(CONNECTION_STATUS_DISCONNECTING);
        _client.OnRedirect += () => _connectingByRedirect = true;
        _client.OnDisconnect += OnDisconnect;
        foreach (var message in messages)
        {
            message.Initialize(this);
            _messages.Add(message.Name, message);
        }
    }

    /// <summary>A message for whose route there is no object: its route and text.</summary>
    public event Action<string, string>? OnMessageReceived;
    public event Action<ConnectionStatuses>? OnConnectionStatusChanged;

    public MessageContext Context { get; }
    public ConnectionStatuses Status { get; private set; }
    public bool Ready => Status == CONNECTION_STATUS_READY;
    /// <summary>Something is under way that only the server can end.</summary>
    public bool Busy => Status == CONNECTION_STATUS_CONNECTING || Ready && !_pollSuspended && _sentMessages.Count > 0;
    /// <summary>A reply takes so long that whoever waits for it begins to wonder.</summary>
    public bool Late => Ready && !_pollSuspended
        && _sentMessages.Exists(sent => sent.RetryCount > 0 || sent.SendTimestamp is { } time && _time.GetElapsedTime(time) > LateTime);
    public bool Disconnected => Status is not (CONNECTION_STATUS_CONNECTING or CONNECTION_STATUS_READY or CONNECTION_STATUS_DISCONNECTING);

    /// <summary>Waits until the session is ready, the server or the network has refused it, or the token ends the wait.</summary>
    public async Task<bool> Connect(int userId, GameServer server, CancellationToken token)
    {
        _pollSuspended = _connectingByRedirect = false;
        if (userId != _userId) DropRequests();
        _userId = userId;
        Context.Log.Write($"Trying to connect to {server.Host} port {server.Ports}");
        _client.Connect(server.Host, server.Ports, server.GroupId, userId, server.SessionId);
        while (!Ready && !Disconnected && !token.IsCancellationRequested) await (_nextTick ??= new()).Task;
        return Ready;
    }

    /// <param name="keepPendingMessages">For a reconnect: whoever waits for a reply goes on waiting.</param>
    public void Disconnect(bool keepPendingMessages) =>
        _client.Disconnect(keepPendingMessages ? DisconnectReason.RECONNECT_NEEDED : DisconnectReason.CLIENT_CLOSE);

    /// <summary>Imitates a lost connection.</summary>
    public void DebugDisconnect() => _client.Disconnect(DisconnectReason.NETWORK_ERROR, "DebugDisconnect");

    public void Dispose() => _client.Close();

    public void SetPollSuspended(bool suspended) => _pollSuspended = suspended;

    public void Tick()
    {
        _client.Poll(_pollSuspended);
        if (Ready && !_pollSuspended) ResendLate();
        var tick = _nextTick;
        _nextTick = null;
        tick?.SetResult();
    }

    /// <summary>Called after a reconnect, once the server has accepted this client.</summary>
    public void ResendAllNotAcknowledged()
    {
        foreach (var sent in _sentMessages.Where(sent => sent.CanBeResent).ToArray()) Resend(sent);
    }

    internal void SendMessage(IKivMessage message, int requestId, string payload, bool canBeResent)
    {
        if (!Ready && !canBeResent)
        {
            message.Cancel(requestId);
            return;
        }
        var sent = new SentMessageInfo(message, requestId, payload, canBeResent);
        _sentMessages.Add(sent);
        Context.Log.Write($"KIV {(Ready ? "Send" : "Schedule")}: {message.Name}", Ready ? "white" : "yellow");
        Context.Log.Sent(message.Name, requestId);
        if (!Ready) return;
        sent.SendTimestamp = _time.GetTimestamp();
        _client.SendMessage(message.Name, payload);
    }

    internal void Acknowledge(int requestId) => _sentMessages.RemoveAll(sent => sent.RequestId == requestId);

    void Receive(string name, string payload)
    {
        Context.Log.Write($"KIV Receive: {name}\n{payload[..Math.Min(payload.Length, 250)]}", "green");
        if (_messages.TryGetValue(name, out var message)) message.Handle(payload);
        else OnMessageReceived?.Invoke(name, payload);
    }

    void ResendLate()
    {
        if (_sentMessages.Find(sent => sent.RetryCount >= MaxRetries) is { } lost)
        {
            Context.Log.Write($"Message with timeout found - Name: {lost.Message.Name}, RequestId: {lost.RequestId}", "red");
            foreach (var sent in _sentMessages) sent.RetryCount = 0;
            Disconnect(keepPendingMessages: true);
            return;
        }
        foreach (var sent in _sentMessages)
            if (sent is { CanBeResent: true, SendTimestamp: { } time } && _time.GetElapsedTime(time) > RESENT_TIME)
                Resend(sent);
    }

    void Resend(SentMessageInfo sent)
    {
        Context.Log.Write($"KIV Resending: {sent.Message.Name}:{sent.RequestId}", "yellow");
        sent.SendTimestamp = _time.GetTimestamp();
        if (_client.SendMessage(sent.Message.Name, sent.Payload)) sent.RetryCount++;
    }

    void OnConnectingInProgress()
    {
        SetStatus(CONNECTION_STATUS_CONNECTING);
        DropWhatCannotBeResent(); // what an older connection has still carried
    }

    void OnConnect()
    {
        SetStatus(CONNECTION_STATUS_READY);
        Context.Log.Notify(Teller, $"OnConnect s:{Status}", Magenta);
        if (!_connectingByRedirect) return;
        _connectingByRedirect = false;
        ResendAllNotAcknowledged();
    }

    void OnDisconnect(DisconnectReason reason, string message)
    {
        Context.Log.Write($"OnDisconnect {reason} {message}");
        _connectingByRedirect = false;
        // The status stands before anybody is called back, since whoever is may send again.
        Status = reason switch
        {
            DisconnectReason.RECONNECT_NEEDED or DisconnectReason.NETWORK_ERROR => CONNECTION_STATUS_DISCONNECTED,
            DisconnectReason.INVALID_CREDENTIALS => CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS,
            DisconnectReason.OTHER_INSTANCE => CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE,
            _ => CONNECTION_STATUS_DISCONNECTED_NO_RECONNECT,
        };
        Context.Log.Notify(Teller, $"OnDisconnect {reason} {message} s:{Status}", Magenta);
        if (Status == CONNECTION_STATUS_DISCONNECTED) DropWhatCannotBeResent();
        else DropRequests();
        OnConnectionStatusChanged?.Invoke(Status);
    }

    void DropWhatCannotBeResent()
    {
        var lost = _sentMessages.FindAll(sent => !sent.CanBeResent);
        _sentMessages.RemoveAll(lost.Contains);
        foreach (var sent in lost) sent.Message.Cancel(sent.RequestId);
    }

    void DropRequests()
    {
        _sentMessages.Clear();
        foreach (var message in _messages.Values) message.CancelAll();
    }

    void SetStatus(ConnectionStatuses status)
    {
        Status = status;
        OnConnectionStatusChanged?.Invoke(status);
    }
}
