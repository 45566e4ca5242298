using System.Buffers.Binary;
using System.Net;
using System.Net.Http.Json;
using System.Reflection;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public class ServerTests(RunningServer running) : IClassFixture<RunningServer>
{
    static object Properties(string name, object value) => new { GameProperties = new Dictionary<string, object> { [name] = value } };
    static int UserId(JObject account) => account["user"]!.Value<int>("user_id");
    static string NewInstallation() => Guid.NewGuid().ToString();

    [Fact]
    public async Task A_new_player_signs_in_and_gets_his_state()
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        Assert.Equal(3, client.Token.Split('.').Length);
        Assert.False((await client.Request("application/ClientVersion", new { Version = "99.0.1", Platform = "Linux" }))["Response"]!
            .Value<bool>("updateRequired"));
        var texts = await client.Request("application/GetTranslations", new { Language = "en", VersionHash = "" });
        Assert.Equal("Well met!", texts["Response"]!["Translations"]!["Ids"]!.Value<string>("hello"));
        Assert.Null(texts["Gamestate"]); // news of heroes whom his client doesn't know yet would only confuse it
        Assert.Null((await client.Request("application/GetTranslations",
            new { Language = "en", VersionHash = texts["Response"]!["VersionHash"] }))["Response"]);
        var config = await client.Request("application/GetConfig");
        Assert.True((await client.Request("application/CheckConfig", new { version_hash = config["Response"]!["VersionHash"] }))["Response"]!
            .Value<bool>("is_up_to_date"));

        var state = new Gamestate();
        ModelJson.Populate((await client.Request("application/GetGamestate", new { DirtyOnly = false }))["Gamestate"]!.ToString(),
            state);
        Assert.Equal(1, state.Commander.Level);
        Assert.True(state.DirtableData.FullGamestate);
    }

    [Fact]
    public async Task What_has_changed_goes_along_with_the_next_reply_that_can_tell_it()
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        Assert.Null((await client.Request("application/CheckLogicReload"))["Gamestate"]); // energy begins to refill with the first request
        Assert.False((await client.Request("application/SetCountry", new { Country = "nowhere" })).Value<bool>("Status"));
        var changes = (JObject)(await client.Request("application/GetGamestate", new { DirtyOnly = true }))["Gamestate"]!;
        Assert.Equal((true, false), (changes.ContainsKey("Regenerators"), changes.ContainsKey("HeroCollection")));
        Assert.Null((await client.Request("application/GetGamestate", new { DirtyOnly = true }))["Gamestate"]);
    }

    [Fact]
    public async Task Players_see_of_each_other_what_they_ask_for()
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        using var other = await TestClient.SignIn(running.Server, NewInstallation());
        var seen = (await client.Request("userDetailsBroadcast/Subscribe", new
        {
            SubscribeForUsersDetails = new Dictionary<int, string[]> { [other.UserId] = ["BaseInfo", "Top5Heroes"], [client.UserId] = ["BaseInfo"], [99999] = ["BaseInfo"] },
        }))["Response"]!["UserDetailsMap"]!;
        Assert.Equal(2, seen.Count());
        var details = seen[$"{other.UserId}"]!;
        Assert.Equal(($"Wanderer {other.UserId}", true), (details["BaseInfo"]!.Value<string>("Username"), details["BaseInfo"]!.Value<bool>("IsOnline")));
        Assert.Equal(other.UserId, details["Top5Heroes"]!.Value<int>("UserId"));
    }

    [Fact]
    public async Task A_repeated_request_does_not_act_again_also_after_the_server_was_killed()
    {
        var installation = NewInstallation();
        using var client = await TestClient.SignIn(running.Server, installation);
        await client.Repeat(1, "gameProperties/Set", Properties("mark", "first"));
        await client.Repeat(2, "gameProperties/Set", Properties("mark", "second"));
        var repeated = await client.Repeat(1, "gameProperties/Set", Properties("mark", "first"));
        Assert.Equal("second", repeated["Gamestate"]!["GameProperties"]!.Value<string>("mark"));

        await running.StartAnother();
        using var back = await client.Return(running.Server);
        foreach (var (id, mark) in ((int, string)[])[(1, "first"), (2, "second")])
            Assert.Equal("second", (await back.Repeat(id, "gameProperties/Set", Properties("mark", mark)))["Gamestate"]!["GameProperties"]!.Value<string>("mark"));
        using var other = await TestClient.SignIn(running.Server, installation);
        Assert.Equal(client.UserId, other.UserId);
        Assert.Equal("second", (await other.Request("application/GetGamestate"))["Gamestate"]!["GameProperties"]!.Value<string>("mark"));
    }

    [Fact]
    public async Task Two_servers_never_share_their_data_and_the_second_learns_where_the_first_listens()
    {
        var second = new ServerOptions(running.Folder) { Assemblies = Unread() };
        Assert.Contains("Another server", (await Assert.ThrowsAsync<DataInUseException>(() => GameServer.Start(second, RunningServer.World()))).Message);
        Assert.Equal(new(running.Server.HttpPort, running.Server.GamePort), ServerPorts.Read(running.Folder));

        static IEnumerable<Assembly> Unread()
        {
            Assert.Fail("It tries again every two seconds, and what it builds each time stays.");
            yield break;
        }
    }

    [Fact]
    public async Task A_server_that_does_not_start_lets_go_of_its_data()
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-server-").FullName;
        await Assert.ThrowsAsync<ArgumentOutOfRangeException>(() => GameServer.Start(new(folder) { GamePort = 65536 }, RunningServer.World()));
        await using (await GameServer.Start(new(folder), RunningServer.World())) { }
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("localhost", null, HttpStatusCode.OK)]
    [InlineData("127.0.0.1", "https://pages.example", HttpStatusCode.Forbidden)]
    [InlineData("pages.example", null, HttpStatusCode.Forbidden)]
    public async Task Pages_in_a_browser_do_not_sign_in(string host, string? origin, HttpStatusCode expected)
    {
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, $"http://127.0.0.1:{running.Server.HttpPort}/auth/installation_id");
        request.Content = JsonContent.Create(new { installation_id = NewInstallation() });
        request.Headers.Host = host;
        if (origin != null) request.Headers.Add("Origin", origin);
        using var reply = await http.SendAsync(request);
        Assert.Equal(expected, reply.StatusCode);
    }

    [Theory]
    [InlineData("no/SuchRoute", "{}", "UNKNOWN_ROUTE")]
    [InlineData("application/CheckConfig", "{ \"version_hash\": {} }", "BAD_REQUEST")]
    [InlineData("application/SetCountry", "{ \"Country\": \"'; DROP\" }", "BAD_REQUEST")]
    public async Task What_cannot_be_answered_is_refused_and_the_next_request_works(string route, string body, string error)
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        var reply = await client.Request(route, JObject.Parse(body));
        Assert.Equal((false, error, 1), (reply.Value<bool>("Status"), reply.Value<string>("ErrorName"), reply.Value<int>("RequestId")));
        Assert.NotEqual(0, reply.Value<int>("ErrorCode"));
        Assert.True((await client.Request("application/CheckLogicReload")).Value<bool>("Status"));
    }

    [Fact]
    public async Task Requests_come_through_in_pieces_and_together()
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        foreach (var piece in TestClient.Message(1, "application/CheckLogicReload")) await client.Send([piece]);
        await client.Send([.. TestClient.Message(2, "application/CheckLogicReload"), .. new MessageBase(MessageType.PING).ToBytes(),
            .. TestClient.Message(3, "application/CheckLogicReload")]);
        for (var i = 0; i < 3; i++) Assert.IsType<GameLogicMessage>(await client.Receive());
    }

    [Theory]
    [InlineData(4)]
    [InlineData(int.MaxValue)]
    [InlineData(-1)]
    public async Task A_wrong_frame_ends_only_its_own_connection(int length)
    {
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        using var neighbour = await TestClient.SignIn(running.Server, NewInstallation());
        var frame = new GameLogicMessage().ToBytes();
        BinaryPrimitives.WriteInt32LittleEndian(frame, length);
        await client.Send(frame);
        Assert.Null(await client.Receive());
        Assert.True((await neighbour.Request("application/CheckLogicReload")).Value<bool>("Status"));
    }

    [Fact]
    public async Task Only_the_newest_session_of_a_player_is_let_in()
    {
        var installation = NewInstallation();
        using var first = await TestClient.SignIn(running.Server, installation);
        using var second = await TestClient.SignIn(running.Server, installation);
        Assert.IsType<MessageDialogMessage>(await first.Receive());
        Assert.Null(await first.Receive());

        using var third = await TestClient.SignIn(running.Server, installation, connect: false);
        Assert.Equal(MessageType.CONNECTION_REJECT, await third.Handshake("some other session"));
    }

    [Fact]
    public async Task A_client_that_reads_nothing_keeps_nobody_out()
    {
        var installation = NewInstallation();
        using var asleep = await TestClient.SignIn(running.Server, installation);
        await asleep.Choke();
        using var awake = await TestClient.SignIn(running.Server, installation);
        Assert.True((await awake.Request("application/CheckLogicReload")).Value<bool>("Status"));
    }

    [Fact]
    public async Task Nothing_is_stored_for_a_request_that_lies()
    {
        var installation = NewInstallation();
        using var client = await TestClient.SignIn(running.Server, installation);
        Assert.Equal("LIMIT_REACHED", (await client.Repeat(9, "gameProperties/Set", Properties("mark", new string('x', 300_000)))).Value<string>("ErrorName"));
        await client.Repeat(1, "gameProperties/Set", Properties("mark", "first"));
        Assert.Equal("BAD_REQUEST", (await client.Repeat(1, "gameProperties/Set", Properties("mark", "other"))).Value<string>("ErrorName"));
        await client.Repeat(101, "gameProperties/Set", Properties("mark", "last"));
        Assert.Equal("BAD_REQUEST", (await client.Repeat(1, "gameProperties/Set", Properties("mark", "first"))).Value<string>("ErrorName")); // its answer is gone by now

        await TestClient.Post(running.Server, "/auth/delete/installation_id", new { installation_id = installation }, client.Token);
        Assert.Equal("NOT_FOUND", (await client.Repeat(102, "gameProperties/Set", Properties("mark", "ghost"))).Value<string>("ErrorName"));
        Assert.Equal("NOT_FOUND", (await client.Repeat(103, "application/GetGamestate")).Value<string>("ErrorName"));
    }

    [Fact]
    public async Task A_replaced_session_stores_nothing_more()
    {
        var installation = NewInstallation();
        using var client = await TestClient.SignIn(running.Server, installation);
        await TestClient.Post(running.Server, "/auth/installation_id", new { installation_id = installation });
        Assert.Equal("NOT_ALLOWED", (await client.Request("gameProperties/Set", Properties("mark", "late"))).Value<string>("ErrorName"));
    }

    [Fact]
    public async Task Linked_logins_bring_a_player_to_another_installation()
    {
        using var stranger = await TestClient.SignIn(running.Server, NewInstallation(), connect: false);
        var installation = NewInstallation();
        var google = (await TestClient.Post(running.Server, "/identities/google", new { })).Value<string>("id_token");
        var player = UserId(await TestClient.Post(running.Server, "/auth/link/installation_id/google", new { installation_id = installation, token_id = google }));
        Assert.Equal(player, UserId(await TestClient.Post(running.Server, "/auth/link/installation_id/google",
            new { installation_id = NewInstallation(), token_id = google })));
        Assert.Equal(player, UserId(await TestClient.Post(running.Server, "/auth/installation_id", new { installation_id = installation })));

        var own = NewInstallation();
        using var settled = await TestClient.SignIn(running.Server, own, connect: false);
        Assert.Equal(409, (await TestClient.Post(running.Server, "/auth/link/installation_id/google", new { installation_id = own, token_id = google }))
            .Value<int>("status"));
        Assert.Equal(401,
            (await TestClient.Post(running.Server, "/auth/delete/installation_id", new { installation_id = own }, stranger.Token)).Value<int>("status"));
        Assert.Null((await TestClient.Post(running.Server, "/auth/delete/installation_id", new { installation_id = own }, settled.Token))["status"]);
    }

    [Fact]
    public async Task Players_hear_of_a_new_world_and_of_maintenance()
    {
        await using var own = new RunningServer();
        await own.InitializeAsync();
        using var client = await TestClient.SignIn(own.Server, NewInstallation());

        Assert.False(await own.Server.Reload(RunningServer.Content("Well met!")));
        Assert.True(await own.Server.Reload(RunningServer.Content("Good day!")));
        Assert.Equal("application/LogicReloaded", Assert.IsType<GameLogicMessage>(await client.Receive()).Name);

        await own.Server.Maintenance.Announce(startsIn: TimeSpan.Zero, lasts: TimeSpan.FromHours(1));
        Assert.Equal("application/ServerMaintenance", Assert.IsType<GameLogicMessage>(await client.Receive()).Name);
        var reply = await client.Request("gameProperties/Set", Properties("mark", "kept"));
        Assert.True(reply["Gamestate"]!["ServerMaintenance"]!.Value<bool>("Enabled"));
        using var http = new HttpClient();
        using var health = await http.GetAsync(new Uri($"http://127.0.0.1:{own.Server.HttpPort}/health"));
        Assert.Equal(HttpStatusCode.Accepted, health.StatusCode);
    }

    [Fact]
    public async Task Who_has_asked_about_a_player_hears_of_his_changes()
    {
        using var player = await TestClient.SignIn(running.Server, NewInstallation());
        using var watcher = await TestClient.SignIn(running.Server, NewInstallation());
        foreach (var section in (string[])["BaseInfo", "Top5Heroes"]) // a later question ends none before it
            await watcher.Request("userDetailsBroadcast/Subscribe", new { SubscribeForUsersDetails = new Dictionary<int, string[]> { [player.UserId] = [section] } });
        await player.Request("gameProperties/Set", Properties("mark", "unseen"));
        await player.Request("commander/SetNick", new { Nick = "Wanderer" });
        var news = Assert.IsType<GameLogicMessage>(await watcher.Receive());
        Assert.Equal("userDetailsBroadcast/Broadcast", news.Name);
        Assert.Equal("Wanderer", About(news).Value<string>("Username"));
        player.Dispose();
        var farewell = About(Assert.IsType<GameLogicMessage>(await watcher.Receive()));
        Assert.False(farewell.Value<bool>("IsOnline"));
        Assert.InRange(running.Server.Get<GameClock>().Now - farewell.Value<long>("LastActivityTimestamp"), 0, 60);

        JToken About(GameLogicMessage message) => JObject.Parse(message.Payload)["Response"]!["UserDetailsMap"]![$"{player.UserId}"]!["BaseInfo"]!;
    }

    [Fact]
    public async Task News_of_a_player_arrive_in_the_order_in_which_they_happened()
    {
        const int Times = 50;
        using var client = await TestClient.SignIn(running.Server, NewInstallation());
        await client.Request("application/GetGamestate");
        var happening = Task.WhenAll(Enumerable.Range(0, Times).Select(_ => Task.Run(() => running.Server.Get<Transactions>().Act(client.UserId, player =>
        {
            player.Change(s => s.GameItems).Add("coin", 1);
            player.Tell<WarUpdateBroadcast>(player.PlayerId);
        }))));
        for (var id = 2; id <= Times + 1; id++) await client.Send(TestClient.Message(id, "gameProperties/Set", Properties("mark", id)));
        var state = new Gamestate();
        for (var heard = 1; heard <= 2 * Times; heard++)
        {
            var news = JObject.Parse(Assert.IsType<GameLogicMessage>(await client.Receive()).Payload);
            ModelJson.Populate(news["Gamestate"]!.ToString(), state);
            Assert.Equal(heard + 1, state.DirtableData.Counter);
        }
        await happening;
        Assert.Equal(Times, state.GameItems.GetAmount("coin"));
    }
}
