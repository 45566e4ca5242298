using Newtonsoft.Json;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Model.State;

public class RecordTests
{
    const long Now = 1_000_000;

    sealed class Clock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(Now);
    }

    [Theory]
    [InlineData(3, 10, 1000, 0, 6, 100)]
    [InlineData(3, 4, 1000, 0, 4, 700)]
    [InlineData(0, 10, 300, 0, 0, 300)]
    [InlineData(0, 5, 610, 605, 2, 10)]
    [InlineData(12, 10, 1000, 0, 12, 1000)]
    public void Energy_refills_while_nobody_asks_the_server(int amount, int cap, long lastUsedAgo, long otherLastUsedAgo,
        int expected, long lastUsedAgoAfterwards)
    {
        var regenerators = new PlayerRegenerators();
        var seconds = otherLastUsedAgo > 0 ? 600 : 300;
        List<GameItemRegenerator> timers =
            [new() { GameItemName = "energy", RegenerationMaxAmount = cap, RegenerationSeconds = seconds, LastUsedTimestamp = Now - lastUsedAgo }];
        if (otherLastUsedAgo > 0)
            timers.Add(new()
            {
                GameItemName = "energy", RegenerationMaxAmount = cap, RegenerationSeconds = seconds, LastUsedTimestamp = Now - otherLastUsedAgo,
            });
        regenerators.SetRegenerators(timers);
        regenerators.Connect(new ServerClock(new Clock()));
        var items = new PlayerGameItems();
        items.Connect(new GameItemsConfig(), regenerators);
        items.SetItems([new() { Name = "energy", Amount = amount }]);
        Assert.Equal(expected, items.GetAmount("energy"));
        Assert.Equal(Now - lastUsedAgoAfterwards, timers[0].LastUsedTimestamp);
        Assert.Equal(0, items.GetAmount("gold"));
    }

    [Theory]
    [InlineData("""{ "Name": "gold" }""", typeof(RewardItem))]
    [InlineData("""{ "LinkedAvatarId": 1 }""", typeof(AvatarRewardItem))]
    [InlineData("""{ "Stars": 3, "Rarity": "EPIC" }""", typeof(GearRewardItem))]
    [InlineData("""{ "Stars": [3, 5], "Rarities": [] }""", typeof(PotentialGearSetRewardItem))]
    [InlineData("""{ "AmountMin": 1, "AmountMax": 2, "Item": "gold" }""", typeof(PotentialRewardItem))]
    [InlineData("""{ "AmountMin": 1, "AmountMax": 2, "RelatedGameItem": "hero" }""", typeof(PotentialShardRewardItem))]
    [InlineData("""{ "PotentialRewards": [], "Rewards": [] }""", typeof(PotentialChestReward))]
    [InlineData("""{ "Rewards": [{ "Name": "gold" }] }""", typeof(ChestReward))]
    public void The_members_of_a_reward_tell_its_class(string json, Type type) => Assert.IsType(type, ModelJson.Read<RewardItem>(json));

    [Fact]
    public void A_reward_is_never_less_than_its_declaration()
    {
        Assert.IsType<PotentialRewardItem>(ModelJson.Read<PotentialRewardItem>("""{ "Name": "gold" }"""));
        Assert.ThrowsAny<JsonException>(() => ModelJson.Read<RewardItem>("""{ "Stars": [], "Rarities": [] }"""));
    }

    [Fact]
    public void A_copied_reward_has_lists_of_its_own()
    {
        var reward = new PotentialGearSetRewardItem { Name = "gear", AmountMin = 1, Sets = ["a", "b"], SendToInbox = new() { Days = 3 } };
        var copy = (PotentialGearSetRewardItem)reward.Clone();
        copy.Sets.Add("c");
        copy.SendToInbox.Days = 4;
        Assert.Equal((2, 3, 0), (reward.Sets.Count, reward.SendToInbox.Days, copy.AmountMin));
        Assert.Equal(["a", "b"], reward.CreateSetsRewards().Select(part => part.Name));
    }

    [Theory]
    [InlineData("\"LOOTBOX\"", typeof(LootboxNotificationDetails), NotificationType.LOOTBOX)]
    [InlineData("1", typeof(LootboxNotificationDetails), NotificationType.LOOTBOX)]
    [InlineData("\"lootbox\"", typeof(InGameNotificationDetails), NotificationType.LOOTBOX)]
    [InlineData("\"PUSH_NOTIFICATION\"", typeof(InGameNotificationDetails), NotificationType.EMPTY)]
    [InlineData("99", typeof(InGameNotificationDetails), NotificationType.EMPTY)]
    public void Details_follow_their_type(string type, Type details, NotificationType read)
    {
        var notification = ModelJson.Read<Notification>($$"""{ "Details": { "Type": {{type}} } }""")!;
        Assert.IsType(details, notification.Details);
        Assert.Equal(read, notification.Details.Type);
    }

    [Theory]
    [InlineData(SubscriptionStatus.EXPIRED, SubscriptionStatus.UNDEFINED, true, "b", SubscriptionStatus.EXPIRED)]
    [InlineData(SubscriptionStatus.EXPIRED, SubscriptionStatus.UNDEFINED, false, "a", SubscriptionStatus.EXPIRED)]
    [InlineData(SubscriptionStatus.UNAVAILABLE, SubscriptionStatus.EXPIRED, true, "a", SubscriptionStatus.UNAVAILABLE)]
    [InlineData(SubscriptionStatus.CANCELLED, SubscriptionStatus.ACTIVE, false, "b", SubscriptionStatus.ACTIVE)]
    [InlineData(SubscriptionStatus.PAUSED, SubscriptionStatus.CANCELLED, false, "b", SubscriptionStatus.CANCELLED)]
    public void One_of_two_ids_stands_for_a_subscription(SubscriptionStatus own, SubscriptionStatus alternate, bool trial, string id, SubscriptionStatus status)
    {
        var list = new SubscriptionList();
        list.SetItem("a", new() { Status = own });
        list.SetItem("b", new() { Status = alternate });
        Assert.Equal(id, list.GetStatus("a", "b", trial, out var found, out _, out _));
        Assert.Equal(status, found);
    }

    [Fact]
    public void Teams_that_fight_the_same_are_equal()
    {
        var team = new TeamData { OwnerId = 1, Name = "wall", Heroes = [new() { Id = 5 }, null], Dragon = new("red", 3) };
        var other = new TeamData { OwnerId = 2, Name = "wall", Heroes = [new() { Id = 5 }, null], Dragon = new("red", 3) };
        Assert.Equal(team, other);
        Assert.Equal(team.GetHashCode(), other.GetHashCode());
        other.Heroes[1] = new() { Id = 6 };
        Assert.NotEqual(team, other);
    }

    [Fact]
    public void Those_of_the_last_battle_are_known_by_its_time()
    {
        var heroes = new MainHeroCollection();
        foreach (var (id, lastUsed, power) in new[] { (1, 20, 5), (2, 20, 6), (3, 10, 7) }) heroes.SetItem(id, new() { Id = id, LastUsed = lastUsed, Power = power });
        Assert.Equal([2, 1], heroes.UsedLast.Select(hero => hero.Id));
    }

    [Fact]
    public void Missions_to_claim_come_first()
    {
        List<Mission> missions =
            [new() { Id = "a", Target = 1, Counter = 1, Claimed = true }, new() { Id = "b", Target = 2 }, new() { Id = "d" }, new() { Id = "c" }];
        missions.Sort(new MissionComparer());
        Assert.Equal(["c", "d", "b", "a"], missions.Select(mission => mission.Id));
    }

    [Fact]
    public void Properties_tell_of_real_changes_alone()
    {
        var changes = 0;
        var properties = new GameProperties();
        properties.PropertiesChanged += _ => changes++;
        properties.FirstAscensionShown = false;
        properties.PersonalizedAdConsent = false;
        properties.CurrentDifficulty = Difficulty.HARD;
        properties.CurrentDifficulty = Difficulty.HARD;
        Assert.Equal(2, changes);
        Assert.Equal(Difficulty.HARD, properties.CurrentDifficulty);
    }
}
