using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public sealed class TradeRoutesTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    void Ask(string route, object request) => _player.Ask<object>(route, request);

    int Has(string item) => _player.State.GameItems.GetAmount(item);

    [Fact]
    public void Gear_is_sold_once_and_never_off_a_hero()
    {
        var won = (GearRewardItem)_player.Get<Prizes>().Give(_player.Request(), [_player.Get<GearSmith>().Find([])])[0];
        int coins = Has("coin");
        Ask("gear/Sell", new GearSellMessage.Request { Ids = [won.LinkedGearId, won.LinkedGearId] });
        int price = Has("coin") - coins;
        Assert.True(price > 0);
        Assert.Throws<RequestRefused>(() => Ask("gear/Sell", new GearSellMessage.Request { Ids = [won.LinkedGearId] }));
        Assert.Equal(coins + price, Has("coin"));
    }

    [Fact]
    public void A_refill_costs_gems_and_gives_energy()
    {
        _player.Get<Prizes>().Give(_player.Request(), [new() { Name = "gold", Amount = 50 }]);
        int gems = Has("gold"), energy = Has("default_energy");
        Ask("market/BuyPackage", new MarketBuyPackageRequest { packageId = "energy_refill" });
        Assert.Equal((gems - 50, energy + 60), (Has("gold"), Has("default_energy")));
        Assert.Throws<RequestRefused>(() => Ask("market/BuyPackage", new MarketBuyPackageRequest { packageId = "the moon" }));
    }

    [Theory]
    [InlineData("free_bronze_scroll", 1)]
    [InlineData("free_silver_scroll", 7)]
    public void What_the_shop_gives_once_is_there_again_in_the_morning_when_its_days_are_over(string package, int days)
    {
        var offer = new MarketBuyPackageRequest { packageId = package };
        Ask("market/BuyPackage", offer);
        _player.Time.Pass(TimeSpan.FromDays(days) - TimeSpan.FromHours(11)); // it was two in the afternoon
        Assert.Throws<RequestRefused>(() => Ask("market/BuyPackage", offer));
        _player.Time.Pass(TimeSpan.FromHours(1));
        _player.Request();
        Assert.Null(_player.State.PackageLimitList.GetItem(package));
        Ask("market/BuyPackage", offer);
    }

    [Fact]
    public void Teams_keep_only_what_the_player_has()
    {
        var mine = _player.State.HeroCollection.Keys;
        var wrong = new Team { Name = "HEX_MAP", Heroes = [mine[0], 4711, mine[0], mine[1], -1], Boosters = ["gold_bar", "", "", ""], DragonId = 99 };
        Ask("teams/Update", new TeamsUpdateMessage.Request { Teams = [wrong] });
        var team = Assert.Single(_player.State.Teams);
        Assert.Equal([mine[0], -1, -1, mine[1], -1], team.Heroes);
        Assert.Equal(("", true, true), (team.Boosters[0], _player.State.DragonCollection.ContainsKey(team.DragonId), team.Power > 0));
        Assert.Throws<RequestRefused>(() => Ask("teams/Update", new TeamsUpdateMessage.Request { Teams = [new() { Name = "nonsense" }] }));
    }

    [Fact]
    public void Shards_are_sold_for_what_their_hero_is_worth()
    {
        _player.Get<Prizes>().Give(_player.Request(), [new ShardReward { Name = "nyx", RelatedGameItem = "nyx", Amount = 5 }]);
        int coins = Has("coin");
        Ask("shards/Sell", new SellShardsMessage.Request { ShardId = "nyx", Amount = 3, CreatureRarity = CreatureRarity.LEGENDARY });
        Assert.Equal((coins + 3 * 500, 2), (Has("coin"), _player.State.ShardCollection.AllItemsEnumerable.Single().Amount));
        Assert.Throws<RequestRefused>(() => Ask("shards/Sell", new SellShardsMessage.Request { ShardId = "nyx", Amount = 3 }));
        Assert.Throws<RequestRefused>(() => Ask("shards/Sell", new SellShardsMessage.Request { ShardId = "nyx", Amount = -3 }));
    }
}
