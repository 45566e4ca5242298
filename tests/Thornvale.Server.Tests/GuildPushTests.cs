using Newtonsoft.Json.Linq;
using Thornvale.Core.Net.Frames;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>What members hear of each other, from a real server.</summary>
public sealed class GuildPushTests : IAsyncLifetime
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-guilds-").FullName;
    GameServer _server = null!;
    TestClient _anna = null!, _bert = null!;

    public async Task InitializeAsync()
    {
        _server = await GameServer.Start(new(_folder), new(SampleWorld.Load().Content));
        (_anna, _bert) = (await TestClient.SignIn(_server, "anna"), await TestClient.SignIn(_server, "bert"));
        await _server.Get<Transactions>().Act(_anna.UserId, player => player.Change(s => s.GameItems).Add("coin", 100_000));
        foreach (var client in new[] { _anna, _bert }) await client.Request("application/GetGamestate");
    }

    public async Task DisposeAsync()
    {
        _anna.Dispose();
        _bert.Dispose();
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Everything up to a message on that route, which comes last.</summary>
    static async Task<List<(string Route, JObject Content)>> Hear(TestClient client, string route)
    {
        var heard = new List<(string Route, JObject Content)>();
        do
        {
            var message = Assert.IsType<GameLogicMessage>(await client.Receive());
            heard.Add((message.Name, JObject.Parse(message.Payload)));
        }
        while (heard[^1].Route != route);
        return heard;
    }

    static async Task<List<(string Route, JObject Content)>> Ask(TestClient client, int id, string route, object request)
    {
        await client.Send(TestClient.Message(id, route, request));
        var heard = await Hear(client, route);
        Assert.True(heard[^1].Content.Value<bool>("Status"), heard[^1].Content.ToString());
        return heard;
    }

    /// <summary>All news together: the guild's castle may have some of its own in between.</summary>
    static JObject GuildIn(IEnumerable<(string Route, JObject Content)> heard)
    {
        var guild = new JObject();
        foreach (var (_, content) in heard.Where(message => message.Route == "guild/GetGuildState")) guild.Merge(content["Response"]!["GuildState"]);
        return guild;
    }

    [Fact]
    public async Task Both_see_a_request_and_its_answer_before_the_reply()
    {
        var founded = await Ask(_anna, 101, "guild/Create", new { name = "Owls and Co", avatar = "slavic_banner", countryCode = "ENGLISH", type = "InviteOnly" });
        var id = GuildIn(founded).Value<string>("id");
        Assert.Equal(id, founded[^1].Content["Gamestate"]!.Value<string>("clanId"));

        var joining = await Ask(_bert, 101, "guild/Join", new { clanId = id });
        Assert.Equal("Pending", joining[^1].Content["Gamestate"]!["clanMembershipStatuses"]![id!]!.Value<string>("status"));
        var asked = await Hear(_anna, "guild/GetGuildState");
        while (!GuildIn(asked).ContainsKey("internal")) asked.AddRange(await Hear(_anna, "guild/GetGuildState"));
        Assert.Contains(_bert.UserId, GuildIn(asked)["internal"]!["PendingRequestsIds"]!.Values<int>());

        var accepted = await Ask(_anna, 102, "guild/JoinResponse", new { userId = _bert.UserId, accept = true });
        Assert.Contains(_bert.UserId, GuildIn(accepted)["MembersIds"]!.Values<int>());
        Assert.Null(GuildIn(accepted)["RaidBoss"]); // she has it already
        var welcomed = await Hear(_bert, "guild/JoinResponded");
        Assert.Equal("Owls and Co", GuildIn(welcomed).Value<string>("name"));
        Assert.NotNull(GuildIn(welcomed)["RaidBoss"]);
        Assert.Equal(id, welcomed[^1].Content["Gamestate"]!.Value<string>("clanId"));

        await Ask(_anna, 103, "guild/Kick", new { userId = _bert.UserId, reason = "Snores." });
        Assert.Equal("", (await Hear(_bert, "guild/Kicked"))[^1].Content["Gamestate"]!.Value<string>("clanId"));
    }
}
