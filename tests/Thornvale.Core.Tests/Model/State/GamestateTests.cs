using System.Collections;
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.State;

public class GamestateTests
{
    readonly Gamestate _state = new();

    void Merge(string json) => ModelJson.Populate(json, _state);

    [Fact]
    public void No_reply_replaces_a_part()
    {
        object[] Parts() => [.. typeof(Gamestate).GetProperties()
            .Where(p => p.PropertyType.IsClass && p.PropertyType != typeof(string) && !p.PropertyType.IsArray &&
                p.Name is not (nameof(Gamestate.HeroesIndex) or nameof(Gamestate.RelicsIndex) or nameof(Gamestate.ActiveCrmPromotions)))
            .Select(p => p.GetValue(_state)!)];
        var before = Parts();
        Merge(ModelJson.Write(new Gamestate()));
        Merge("{" + string.Join(",", typeof(Gamestate).GetProperties().Where(p => p.Name != nameof(Gamestate.CustomMarket) && !p.PropertyType.IsValueType)
            .Select(p => $"\"{p.Name}\": null")) + "}");
        Assert.All(before.Zip(Parts()), parts => Assert.Same(parts.First, parts.Second));
    }

    [Fact]
    public void A_part_of_the_state_changes_only_what_it_names()
    {
        Merge("""
            { "Commander": { "Nick": "Ann", "Level": 3 }, "Teams": [{ "Name": "first" }], "NormalRegions": [{ "Config": "a" }],
              "DailyMissions": { "Missions": [{ "Id": "m" }], "ResetTimestamp": 5 } }
            """);
        Merge("""{ "Commander": { "Level": 4 }, "Teams": [], "NormalRegions": [], "DailyMissions": { "ResetTimestamp": 100 }, "HEROID": 7 }""");
        Assert.Equal(("Ann", 4, 7), (_state.Commander.Nick, _state.Commander.Level, _state.HeroId));
        Assert.Equal("first", Assert.Single(_state.Teams).Name);
        Assert.Empty(_state.NormalRegions);
        Assert.Empty(_state.DailyMissions.Missions);
    }

    [Theory]
    [InlineData("""{ "GameItems": [{ "Name": "gold", "Amount": 9 }, { "Name": "gold" }] }""")]
    [InlineData("""{ "GameItems": [{ "Name": "gold", "Amount": "many" }] }""")]
    [InlineData("""{ "GameItems": [{ "Name": "coin", "Amount": 1""")]
    public void A_reply_that_breaks_off_leaves_the_items_whole(string json)
    {
        Merge("""{ "GameItems": [{ "Name": "gold", "Amount": 5 }, { "Name": "" }] }""");
        Assert.ThrowsAny<JsonException>(() => Merge(json));
        Assert.Equal(5, _state.GameItems.GetAmount("gold"));
        Assert.Single(_state.GameItems);
    }

    [Fact]
    public void Titans_do_not_gather_the_waves_of_every_reply()
    {
        var guild = new GuildDetails();
        const string Reply = """{ "RaidBoss": { "BattleConfig": { "Waves": [{}], "PotentialRewards": ["gold"] } }, "membersCount": 4 }""";
        ModelJson.Populate(Reply, guild);
        ModelJson.Populate(Reply, guild);
        Assert.Single(guild.RaidBoss!.BattleConfig.Waves);
        Assert.Single(guild.RaidBoss.BattleConfig.PotentialRewards);
    }

    [Fact]
    public void Another_account_starts_without_the_old_ones_marks()
    {
        Merge("""
            { "GameProperties": { "firstAscension": true }, "Referrals": { "ClaimedRewards": [1] }, "PitySystem": { "UnluckyScrollsStreak": { "a": 3 } },
              "NotificationCollection": { "Keys": [5], "Items": { "5": { "Id": 5, "Details": { "Type": "FREE_SCROLL" } } } }, "heroId": 7 }
            """);
        _state.NotificationCollection.MarkAsToRemove([5]);
        Assert.Empty(_state.NotificationCollection.GetNotifications<InGameNotificationDetails>());
        _state.Clear();
        Assert.Single(_state.NotificationCollection.GetNotifications<InGameNotificationDetails>());
        Assert.False(_state.GameProperties.FirstAscensionShown);
        Assert.Empty((ICollection)_state.Referrals.ClaimedRewards);
        Assert.Equal(7, _state.HeroId);
    }

    [Fact]
    public void A_body_may_lack_a_state_but_not_have_an_empty_one()
    {
        Assert.Null(ModelJson.Read<BaseResponseMsg>("{}")!.Gamestate);
        Assert.ThrowsAny<JsonException>(() => ModelJson.Read<BaseResponseMsg>("""{ "Gamestate": null }"""));
    }

    [Fact]
    public void What_the_state_holds_survives_writing()
    {
        Merge("""
            { "CustomMarket": { "Slots": [{ "slot_type": "DAILY_GEAR_SLOT", "cost": { "Cost": 4 } }, { "slot_type": "unheard of" },
                { "slot_type": "SIMPLE_ITEM_WITH_PRICE_SLOT" }] },
              "InboxMessages": { "Messages": [{ "Id": 1, "Details": { "Type": "GIFT_RECEIVED", "SenderNick": "Bo" } }] },
              "RunningProcesses": { "Keys": [4], "Items": { "4": { "Id": 4, "ProcessType": "HERO_SUMMON_SELECTION", "Data": { "ScrollId": "s" } } } } }
            """);
        var copy = new Gamestate();
        ModelJson.Populate(ModelJson.Write(_state), copy);
        Assert.Equal([typeof(DailyGearMarketSlot), typeof(SimpleItemWithPriceMarketSlot)], copy.CustomMarket.Slots.Select(slot => slot.GetType()));
        Assert.Equal("Bo", Assert.IsType<GiftReceivedDeveloperMessageDetails>(copy.InboxMessages.Messages[0].Details).SenderNick);
        Assert.Equal("s", Assert.IsType<HeroSummonSelectionLongRunningProcessData>(copy.RunningProcesses.GetItem(4)!.Data).ScrollId);
    }
}
