using System.Diagnostics;
using System.Text.RegularExpressions;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Core.Net.ConnectionStatuses;

namespace Thornvale.Core.Tests.Net;

public sealed class KivConnectionTests : IDisposable
{
    sealed class ManualTime : TimeProvider
    {
        public TimeSpan Passed { get; set; }
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(1_000_000) + Passed;
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override long GetTimestamp() => Passed.Ticks;
    }

    readonly ManualTime _time = new();
    readonly GamePeer _peer = new(), _otherPeer = new();
    readonly MessageContext _context;
    readonly KivConnection _connection;
    readonly Dictionary<Type, IKivMessage> _messages;

    public KivConnectionTests()
    {
        _context = new(new Gamestate(), new GuildDetails(), new GameConfig(), new ServerClock(_time), new SignalBus(), new KivConnectionStats(_time),
            new RequestId(), new NetworkLog());
        _messages = KivMessages.Create().ToDictionary(message => message.GetType());
        _connection = new(_messages.Values, _context, _time);
    }

    public void Dispose()
    {
        _connection.Dispose();
        _peer.Dispose();
        _otherPeer.Dispose();
    }

    T Route<T>() where T : IKivMessage => (T)_messages[typeof(T)];

    void Until(Func<bool> condition)
    {
        var started = Stopwatch.GetTimestamp();
        while (!condition())
        {
            Assert.True(Stopwatch.GetElapsedTime(started) < TimeSpan.FromMinutes(1), $"Nothing happens any more; the connection is {_connection.Status}.");
            _peer.Poll();
            _otherPeer.Poll();
            _connection.Tick();
            Thread.Yield();
        }
    }

    void Connect(int userId = 5)
    {
        var connecting = _connection.Connect(userId, new GameServer { Host = "127.0.0.1", Ports = $"x,{_peer.Port}", SessionId = "s" }, CancellationToken.None);
        Until(() => connecting.IsCompleted);
        Assert.True(_connection.Ready);
    }

    MessageResult? _result;
    void Ask() => Route<CreatureLockMessage>().Send(new() { Id = 3, Locked = true }, result => _result = result);

    static string Reply(GameLogicMessage request, string members) =>
        $"{{{members},\"RequestId\":{ModelJson.Read<MessageRequestBase>(request.Payload)!.RequestId},\"Gamestate\":{{\"heroId\":7}}}}";

    [Theory]
    [InlineData("\"Status\":true,\"Timestamp\":2000000", 0, 2_000_000)]
    [InlineData("\"Status\":true,\"Timestamp\":0", 0, 1_000_000)]
    [InlineData("\"Status\":false,\"ErrorCode\":5,\"Timestamp\":2000000", 5, 1_000_000)]
    [InlineData("\"Status\":false,\"ErrorCode\":0", MessageResult.Failed, 1_000_000)]
    [InlineData("\"Status\":true,\"ErrorCode\":\"7\"", MessageResult.Unreadable, 1_000_000)]
    public void A_reply_is_merged_before_its_sender_and_then_everybody_else_learns_of_it(string envelope, int code, long serverTime)
    {
        Connect();
        var order = new List<string>();
        using var listening = _context.SignalBus.Subscribe<OnGamestateChangedSignal>(signal => order.Add(signal.Message));
        _peer.Answer = request => Reply(request, envelope);
        Route<CreatureLockMessage>().Send(new(), result =>
        {
            order.Add($"{result.Code} {_context.Gamestate.HeroId}");
            throw new InvalidOperationException("A sender's mistake.");
        });
        Until(() => order.Count == 2);
        Assert.Equal([$"{code} {(code == MessageResult.Unreadable ? 0 : 7)}", "creature/SetLocked"], order);
        Assert.Equal(serverTime, _context.ServerClock.CurrentServerTime);
        Assert.True(_connection.Ready);
        _time.Passed += TimeSpan.FromSeconds(16);
        Ask();
        Until(() => _peer.Requests.Count == 2); // the first one was acknowledged and isn't sent again
        Assert.Contains("\"Id\":3", _peer.Requests[1].Payload);
    }

    [Fact]
    public void A_request_without_a_reply_is_sent_again_and_survives_the_reconnect()
    {
        Connect();
        Ask();
        Assert.False(_connection.Late);
        _time.Passed += TimeSpan.FromSeconds(3);
        Assert.True(_connection.Late);
        _connection.SetPollSuspended(true);
        Assert.False(_connection.Late);
        _connection.SetPollSuspended(false);
        for (var sent = 1; sent <= 4; sent++)
        {
            Until(() => _peer.Requests.Count == sent);
            _time.Passed += TimeSpan.FromSeconds(15.1);
        }
        Until(() => _connection.Disconnected);
        Assert.Equal(CONNECTION_STATUS_DISCONNECTED, _connection.Status);
        Assert.Null(_result);

        Connect();
        _peer.Answer = request => Reply(request, "\"Status\":true");
        _connection.ResendAllNotAcknowledged();
        Until(() => _result != null);
        Assert.Equal((true, false), (_result!.Success, _connection.Late));
        Assert.Single(_peer.Requests.Select(request => request.Payload).Distinct());
    }

    [Theory]
    [InlineData("hang up", CONNECTION_STATUS_DISCONNECTED, false)]
    [InlineData("corrupt", CONNECTION_STATUS_DISCONNECTED, false)]
    [InlineData("close", CONNECTION_STATUS_DISCONNECTED_NO_RECONNECT, true)]
    [InlineData("reject", CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS, true)]
    [InlineData("other instance", CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE, true)]
    [InlineData("leave", CONNECTION_STATUS_DISCONNECTED_NO_RECONNECT, true)]
    public void Whoever_waits_is_told_when_no_reply_can_come_any_more(string end, ConnectionStatuses status, bool cancelled)
    {
        Connect();
        Ask();
        MessageResult? unrepeatable = null;
        Route<PlaytimeRewardsSyncTimeMessage>().Send(new(), result => unrepeatable = result);
        Until(() => _peer.Requests.Count == 2);
        switch (end)
        {
            case "hang up":
                _peer.Send([200, 0, 0, 0, 15]);
                _peer.HangUp();
                break;
            case "corrupt": _peer.Send([.. FrameTests.Pack(new byte[8], 9), .. new byte[8]]); break;
            case "close": _peer.Send(MessageType.CONNECTION_CLOSE, 0, 0, 0, 0); break;
            case "reject": _peer.Send(MessageType.CONNECTION_REJECT, 0, 0, 0, 0); break;
            case "other instance": _peer.Send(MessageType.MESSAGE_DIALOG, 132, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0); break;
            case "leave": _connection.Disconnect(false); break;
        }
        Until(() => _connection.Disconnected);
        Assert.Equal(status, _connection.Status);
        Assert.Equal(cancelled ? MessageResult.Cancelled : null, _result?.Code);
        Assert.Equal(MessageResult.Cancelled, unrepeatable?.Code);
    }

    [Fact]
    public void A_redirect_takes_waiting_requests_along()
    {
        Connect();
        Ask();
        MessageResult? unrepeatable = null;
        Route<PlaytimeRewardsSyncTimeMessage>().Send(new(), result => unrepeatable = result);
        Until(() => _peer.Requests.Count == 2);
        var statuses = new List<ConnectionStatuses>();
        _connection.OnConnectionStatusChanged += statuses.Add;
        _otherPeer.Answer = request => Reply(request, "\"Status\":true");
        var ports = System.Text.Encoding.UTF8.GetBytes($"{_otherPeer.Port}");
        _peer.Send(MessageType.CONNECTION_RETRY, [5, 0, 0, 0, 127, 0, 0, 1, (byte)(ports.Length + 1), 0, 0, 0, .. ports, 0, 9, 0, 0, 0, 0, 0, 0, 0]);
        Until(() => _result != null);
        Assert.Equal((true, MessageResult.Cancelled), (_result!.Success, unrepeatable?.Code));
        Assert.Equal([CONNECTION_STATUS_DISCONNECTING, CONNECTION_STATUS_CONNECTING, CONNECTION_STATUS_READY], statuses);
    }

    [Fact]
    public void Another_player_does_not_send_the_requests_of_the_last_one()
    {
        Ask();
        Connect(userId: 6);
        Assert.Equal(MessageResult.Cancelled, _result?.Code);
        _connection.ResendAllNotAcknowledged();
        Ask();
        Until(() => _peer.Requests.Count > 0);
        Assert.Contains("\"RequestId\":2", _peer.Requests.Single().Payload);
    }

    [Fact]
    public void Only_a_successful_reply_replaces_the_live_configuration()
    {
        _context.GameConfig.VersionHash = "old";
        Connect();
        var replies = new Queue<string>(["\"Status\":false,\"ErrorCode\":1,\"Response\":{\"VersionHash\":\"none\"}",
            "\"Status\":true,\"Response\":{\"VersionHash\":\"new\"}"]);
        _peer.Answer = request => Reply(request, replies.Dequeue());
        var hashes = new List<string>();
        for (var i = 1; i <= 2; i++)
        {
            Route<GetConfigMessage>().Send(new(), _ => hashes.Add(_context.GameConfig.VersionHash));
            Until(() => hashes.Count == i);
        }
        Assert.Equal(["old", "new"], hashes);
    }

    [Fact]
    public void Pushes_reach_their_listeners_and_the_live_guild()
    {
        Connect();
        _context.GuildDetails.Name = "Thorn and Vale";
        var pushed = 0;
        Route<GetGuildStateBroadcast>().OnResponse += _ => pushed++;
        _peer.Say("guild/GetGuildState", "{\"Status\":true,\"Response\":{\"GuildState\":{\"membersCount\":4}}}");
        _peer.Say("guild/GetGuildState", "no JSON");
        Until(() => pushed == 2);
        Assert.Equal(("Thorn and Vale", 4), (_context.GuildDetails.Name, _context.GuildDetails.MembersCount));
    }

    [Fact]
    public void Slow_replies_and_the_traffic_of_five_minutes_are_reported()
    {
        var slow = new List<KivConnectionStats.SlowReply>();
        var traffic = new List<KivConnectionStats.Traffic>();
        _context.Stats.LongMessage += slow.Add;
        _context.Stats.TrafficStats += traffic.Add;
        foreach (var (id, milliseconds) in new[] { (1, 1999), (2, 2500) })
        {
            _context.Stats.SendMessage(id, 10);
            _time.Passed += TimeSpan.FromMilliseconds(milliseconds);
            _context.Stats.ReceiveMessage(id, "map/Visit", 30);
        }
        _context.Stats.ReceiveBroadcast(5);
        _context.Stats.Tick();
        _time.Passed += TimeSpan.FromMinutes(5);
        _context.Stats.Tick();
        _context.Stats.Tick();
        Assert.Equal([new("map/Visit", 2500, 10, 30)], slow);
        Assert.Equal([new(2, 4499, 1, 20, 65)], traffic);
    }

    [Fact]
    public void Killed_enemies_are_counted_under_readable_names()
    {
        var request = new FinishBattleMessage.Request { KilledEnemies = new() { [new(TileColor.RED, CreatureSize.BOSS, "ember_wyrm")] = 2 } };
        var json = ModelJson.Write(request);
        Assert.Contains("\"KilledEnemies\":{\"(RED, BOSS, ember_wyrm)\":2}", json);
        Assert.Equal(request.KilledEnemies, ModelJson.Read<FinishBattleMessage.Request>(json)!.KilledEnemies);
    }

    [Fact]
    public void Secrets_stay_out_of_the_log()
    {
        var lines = "";
        _context.Log.Line += (line, _) => lines += line;
        _context.Log.Write("{\"installation_id\": \"secret\",\"gameserver\":{\"sid\":\"secret\"},\"jwt_token\":\"secret\",\"country\":\"FI\"}");
        Assert.DoesNotContain("secret", lines);
        Assert.Matches(new Regex("FI"), lines);
    }
}
