using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Pieces of scrolls and of heroes.</summary>
public sealed class ShardTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData("scroll_bronze", 10)]
    [InlineData("kindle", 60)]
    public void Enough_of_them_call_a_hero_once(string item, int required)
    {
        void Own(int amount) => _player.Get<Prizes>().Give(_player.Request(), [new ShardReward { Name = "hero_shard", RelatedGameItem = item, Amount = amount }]);
        OpenScrollsMessage.Response? Use() => _player.Ask<OpenShardScrollsMessage.Response>("shards/Use", new OpenShardScrollsMessage.Request { ShardId = item });

        Own(required - 1);
        Assert.Throws<RequestRefused>(Use);
        Own(2);
        var hero = Assert.Single(Use()!.Prizes).Name;
        Assert.NotEmpty(_player.State.HeroCollection.GetCreaturesByConfigId(hero));
        Assert.Equal(1, _player.State.ShardCollection.AllItemsEnumerable.Single().Amount);
        Assert.Throws<RequestRefused>(Use);
    }

    [Theory]
    [InlineData("chalice", 50)]
    [InlineData("skillbook_rare", 10)]
    [InlineData("cheese", 10)]
    public void The_forge_tells_when_it_can_make_something_of_them(string item, int required)
    {
        int Notices() => _player.State.NotificationCollection.AllItems
            .Count(notice => notice.Details is RelicShardsNotificationDetails or SkillbookShardsNotificationDetails or AscensionFoodShardsNotificationDetails);
        void Own(int amount) => _player.Get<Prizes>().Give(_player.Request(), [new ShardReward { Name = "hero_shard", RelatedGameItem = item, Amount = amount }]);
        void Use() => _player.Ask<object>("forgeShards/Use", new ForgeConvertShardsIntoItemMessage.Request { ShardId = item });

        Own(required - 1);
        Assert.Throws<RequestRefused>(Use);
        Assert.Equal(0, Notices());
        Own(1);
        Own(1);
        Assert.Equal(1, Notices());
        int Has() => _player.State.GameItems.GetAmount(item) + _player.State.RelicsCollection.AllItems.Count(relic => relic.ConfigId == item);
        var had = Has();
        Use();
        Assert.Equal(had + 1, Has());
        Assert.Throws<RequestRefused>(Use);
    }
}
