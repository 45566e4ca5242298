using System.Net;
using System.Net.Http.Json;
using System.Net.Sockets;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Net.Frames;

namespace Thornvale.Server.Tests;

/// <summary>A client that speaks the protocol byte by byte, so that it can also speak it wrongly.</summary>
sealed class TestClient : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);
    readonly TcpClient _socket = new();
    readonly FrameBuffer _received = new();
    int _requestId;

    public JObject Account { get; private set; } = [];
    public int UserId => Account["user"]!.Value<int>("user_id");
    public string Token => Account.Value<string>("jwt_token")!;

    public static async Task<JObject> Post(GameServer server, string path, object body, string? token = null)
    {
        using var http = new HttpClient { BaseAddress = new($"http://127.0.0.1:{server.HttpPort}") };
        if (token != null) http.DefaultRequestHeaders.Authorization = new("Bearer", token);
        using var response = await http.PostAsJsonAsync(path, body);
        var text = await response.Content.ReadAsStringAsync();
        return response.IsSuccessStatusCode ? JObject.Parse(text) : new JObject { ["status"] = (int)response.StatusCode };
    }

    public static async Task<TestClient> SignIn(GameServer server, string installation, bool connect = true)
    {
        var account = await Post(server, "/auth/installation_id", new { installation_id = installation });
        return await Connect(server, account, handshake: connect);
    }

    /// <summary>Comes back to the same session, as after a lost connection.</summary>
    public Task<TestClient> Return(GameServer server) => Connect(server, Account, handshake: true);

    static async Task<TestClient> Connect(GameServer server, JObject account, bool handshake)
    {
        var client = new TestClient { Account = account };
        await client._socket.ConnectAsync(IPAddress.Loopback, server.GamePort);
        if (handshake) Assert.Equal(MessageType.REGISTRATION_END, await client.Handshake());
        return client;
    }

    public async Task<MessageType> Handshake(string? session = null)
    {
        await Send(new ConnectMessage().ToBytes());
        Assert.Equal(MessageType.ACCEPT, (await Receive())!.Type);
        await Send(new AccessMessage { UserId = UserId, SessionId = session ?? Account["gameserver"]!.Value<string>("sid")! }.ToBytes());
        return (await Receive())!.Type;
    }

    public Task<JObject> Request(string route, object? body = null) => Repeat(++_requestId, route, body);

    /// <summary>Sends a request under an id that may have been used before.</summary>
    public async Task<JObject> Repeat(int id, string route, object? body = null)
    {
        await Send(Message(id, route, body));
        var reply = Assert.IsType<GameLogicMessage>(await Receive());
        Assert.Equal(route, reply.Name);
        return JObject.Parse(reply.Payload);
    }

    public static byte[] Message(int id, string route, object? body = null)
    {
        var json = body == null ? [] : JObject.FromObject(body);
        json["RequestId"] = id;
        return new GameLogicMessage { Name = route, Payload = json.ToString() }.ToBytes();
    }

    public Task Send(byte[] bytes) => _socket.GetStream().WriteAsync(bytes).AsTask();

    /// <summary>Asks on and on without reading, until the server is stuck with the answers.</summary>
    public async Task Choke()
    {
        byte[] requests =
            [.. Enumerable.Repeat(Message(1, "application/GetGamestate", new { Padding = new string(' ', 4096) }), 20).SelectMany(request => request)];
        Task sent;
        do sent = Send(requests);
        while (await Task.WhenAny(sent, Task.Delay(500)) == sent);
    }

    /// <summary>The next message; nothing when the server has closed the connection.</summary>
    public async Task<MessageBase?> Receive()
    {
        using var patience = new CancellationTokenSource(Patience);
        var buffer = new byte[64 << 10];
        while (true)
        {
            if (_received.Next() is { } message) return message is CompressedMessage packed ? packed.Unpack() : message;
            int count;
            try { count = await _socket.GetStream().ReadAsync(buffer, patience.Token); }
            catch (IOException) { count = 0; }
            if (count == 0) return null;
            _received.Append(buffer.AsSpan(0, count));
        }
    }

    public void Dispose() => _socket.Dispose();
}
