using Newtonsoft.Json.Linq;
using Thornvale.Core.Net.Frames;
using Thornvale.Server.Players;
using Thornvale.Server.Referrals;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>Two friends, with a real server.</summary>
public sealed class ReferralTests : IAsyncLifetime
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-friends-").FullName;
    GameServer _server = null!;

    public async Task InitializeAsync() => _server = await GameServer.Start(new(_folder), new(SampleWorld.Load().Content));

    public async Task DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    static async Task<int> Enter(TestClient player, string code) =>
        (await player.Request("referrals/CheckReferralCode", new { ReferralCode = code }))["Response"]!.Value<int>("CodeStatus");

    static async Task<JToken> Friends(TestClient player) => (await player.Request("application/GetGamestate"))["Gamestate"]!["Referrals"]!;

    [Fact]
    public void Every_code_leads_back_to_its_player()
    {
        foreach (var player in (int[])[1, 2, 3, 104482, int.MaxValue]) Assert.Equal(player, ReferralCode.Read(ReferralCode.Of(player)));
        Assert.Equal(0, ReferralCode.Read("short"));
    }

    [Fact]
    public async Task Whoever_enters_a_code_fills_a_place_and_earns_presents_for_both_until_he_is_gone()
    {
        using var host = await TestClient.SignIn(_server, "host");
        using var guest = await TestClient.SignIn(_server, "guest");
        await host.Request("application/GetGamestate");
        var code = (await host.Request("referrals/GetReferralCode"))["Response"]!.Value<string>("ReferralCode")!;
        Assert.Equal(1, await Enter(guest, "WRONG"));
        Assert.Equal(2, await Enter(host, code));
        Assert.Equal(0, await Enter(guest, code));
        await Hear();
        Assert.Equal(5, await Enter(host, ReferralCode.Of(guest.UserId)));

        await _server.Get<Transactions>().Act(guest.UserId, player => player.Change(s => s.Commander).Level = 10);
        await Hear();
        await guest.Request("application/GetGamestate");
        await Hear();
        var slot = (await Friends(host))["ReferralSlots"]![0]!;
        Assert.Equal((guest.UserId, 10), (slot.Value<int>("ReferralId"), slot.Value<int>("MaxLevelReached")));

        var reward = new { RewardId = 2, ReferralSlot = 0, RewardCategory = "INVITING" };
        Assert.Equal(2, (await host.Request("referrals/ClaimReferralReward", reward))["Response"]!.Value<int>("RewardId"));
        Assert.Equal([2], (await Friends(host))["ReferralSlots"]![0]!["ClaimedRewards"]!.Values<int>());
        Assert.Equal(1, (await host.Request("referrals/RemoveReferral", new { ReferralId = guest.UserId }))["Response"]!.Value<int>("RemovedSlot"));
        slot = (await Friends(host))["ReferralSlots"]![0]!;
        Assert.True(slot.Value<bool>("IsEmpty"));
        Assert.Equal([2], slot["ClaimedRewards"]!.Values<int>());
        var other = new { RewardId = 1, ReferralSlot = 0, RewardCategory = "INVITING" }; // he had earned it as well
        Assert.Equal(1, (await host.Request("referrals/ClaimReferralReward", other))["Response"]!.Value<int>("RewardId"));
        using var next = await TestClient.SignIn(_server, "next");
        Assert.Equal(0, await Enter(next, code));
        await Hear();
        Assert.Equal([-1, next.UserId, -1], (await Friends(host))["ReferralSlots"]!.Select(place => place.Value<int>("ReferralId"))); // where all can be earned

        async Task Hear() => Assert.Equal("referrals/GetReferralUpdateInfo", Assert.IsType<GameLogicMessage>(await host.Receive()).Name);
    }

    [Fact]
    public async Task Friends_who_wait_for_a_player_to_come_have_their_places()
    {
        int host;
        using (var client = await TestClient.SignIn(_server, "host")) host = client.UserId;
        List<(int Id, int Answer)> guests = [];
        for (var i = 0; i < 5; i++) guests.Add(await Invite($"guest {i}"));
        Assert.Equal([0, 0, 0, 4, 4], guests.Select(guest => guest.Answer));
        await _server.Get<Accounts>().Delete(guests[1].Id);
        Assert.Equal(0, (await Invite("one more")).Answer);
        using var back = await TestClient.SignIn(_server, "host");
        Assert.DoesNotContain((await Friends(back))["ReferralSlots"]!, slot => slot.Value<bool>("IsEmpty"));

        async Task<(int Id, int Answer)> Invite(string name)
        {
            using var guest = await TestClient.SignIn(_server, name);
            await guest.Request("application/GetGamestate");
            var answer = await Enter(guest, ReferralCode.Of(host));
            await guest.Request("application/GetGamestate"); // tells of his level, too
            return (guest.UserId, answer);
        }
    }

    [Fact]
    public async Task Of_two_who_enter_each_others_codes_at_once_one_has_invited_the_other()
    {
        for (var round = 0; round < 10; round++)
        {
            using var one = await TestClient.SignIn(_server, $"one {round}");
            using var other = await TestClient.SignIn(_server, $"other {round}");
            var answers = await Task.WhenAll(Enter(one, ReferralCode.Of(other.UserId)), Enter(other, ReferralCode.Of(one.UserId)));
            Assert.Single(answers, 0);
        }
    }
}
