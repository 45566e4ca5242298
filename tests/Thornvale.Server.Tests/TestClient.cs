using System.Buffers;
using System.Buffers.Binary;
using System.Net.Http.Json;
using System.Net.Sockets;
using System.Text;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Tests;

/// <summary>A client that speaks the protocol byte by byte, so that it can also speak it wrongly.</summary>
sealed class TestClient : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);
    readonly TcpClient _socket = new();
    byte[] _received = [];
    int _requestId;

    public JObject Account { get; private set; } = [];
    public int UserId => Account["user"]!.Value<int>("user_id");
    public string Token => Account.Value<string>("jwt_token")!;

    public static async Task<JObject> Post(GameServer server, string path, object body, string? token = null)
    {
        using var http = new HttpClient { BaseAddress = new($"http://{server.Address}:{server.HttpPort}") };
        if (token != null) http.DefaultRequestHeaders.Authorization = new("Bearer", token);
        using var response = await http.PostAsJsonAsync(path, body);
        var text = await response.Content.ReadAsStringAsync();
        return response.IsSuccessStatusCode ? JObject.Parse(text) : new JObject { ["status"] = (int)response.StatusCode };
    }

    public static async Task<TestClient> SignIn(GameServer server, string installation, bool connect = true)
    {
        var client = new TestClient { Account = await Post(server, "/auth/installation_id", new { installation_id = installation }) };
        await client._socket.ConnectAsync(server.Address, server.GamePort);
        if (connect) Assert.Equal(FrameType.REGISTRATION_END, await client.Handshake());
        return client;
    }

    public async Task<FrameType> Handshake(string? session = null)
    {
        await Send(FrameBytes(FrameType.CONNECT, new byte[12]));
        Assert.Equal(FrameType.ACCEPT, (await Receive()).Type);
        await Send(Access(session ?? Account["gameserver"]!.Value<string>("sid")!));
        return (await Receive()).Type;
    }

    public Task<JObject> Request(string route, object? body = null) => Repeat(++_requestId, route, body);

    /// <summary>Sends a request under an id that may have been used before.</summary>
    public async Task<JObject> Repeat(int id, string route, object? body = null)
    {
        await Send(Message(id, route, body));
        var (type, content) = await Receive();
        Assert.Equal(FrameType.GAME_LOGIC_MESSAGE, type);
        var message = new FrameBody(content);
        Assert.Equal(route, message.ReadText());
        return JObject.Parse(message.ReadText());
    }

    public static byte[] Message(int id, string route, object? body = null)
    {
        var json = body == null ? [] : JObject.FromObject(body);
        json["RequestId"] = id;
        return Frame.Create(FrameType.GAME_LOGIC_MESSAGE, route, json.ToString());
    }

    public Task Send(byte[] bytes) => _socket.GetStream().WriteAsync(bytes).AsTask();

    /// <summary>The next frame; type 0 when the server has closed the connection.</summary>
    public async Task<(FrameType Type, byte[] Body)> Receive()
    {
        using var patience = new CancellationTokenSource(Patience);
        var buffer = new byte[64 << 10];
        while (true)
        {
            var all = new ReadOnlySequence<byte>(_received);
            if (Frame.TryCut(ref all, out var type, out var body))
            {
                _received = all.ToArray();
                return type == FrameType.COMPRESSED_MESSAGE ? Inflate(body) : (type, body);
            }
            int count;
            try { count = await _socket.GetStream().ReadAsync(buffer, patience.Token); }
            catch (IOException) { count = 0; }
            if (count == 0) return (0, []);
            _received = [.. _received, .. buffer.AsSpan(0, count)];
        }
    }

    static (FrameType, byte[]) Inflate(byte[] body)
    {
        using var zlib = new System.IO.Compression.ZLibStream(new MemoryStream(body, 12, body.Length - 12), System.IO.Compression.CompressionMode.Decompress);
        using var plain = new MemoryStream();
        zlib.CopyTo(plain);
        var frame = new ReadOnlySequence<byte>(plain.ToArray());
        Assert.True(Frame.TryCut(ref frame, out var type, out var content));
        return (type, content);
    }

    byte[] Access(string session)
    {
        using var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        writer.Write(UserId);
        writer.Write(UserId);
        writer.Write(0);
        writer.Write(Encoding.UTF8.GetByteCount(session) + 1);
        writer.Write(Encoding.UTF8.GetBytes(session));
        writer.Write((byte)0);
        writer.Write(new byte[14]);
        return FrameBytes(FrameType.ACCESS, body.ToArray());
    }

    public static byte[] FrameBytes(FrameType type, byte[] body)
    {
        var frame = new byte[8 + body.Length];
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length);
        BinaryPrimitives.WriteInt32LittleEndian(frame.AsSpan(4), (int)type);
        body.CopyTo(frame, 8);
        return frame;
    }

    public void Dispose() => _socket.Dispose();
}
