using Thornvale.Client.Contracts.Market;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Shop.Tests.Forge;

public sealed class ForgeTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    ForgeMainPanel Panel => _game.App.Get<ForgeMainPanel>();
    bool[] Dots => [.. Panel.TabBar.Buttons.Select(button => button.Notification)];

    void Enter(string link, params (string Item, int Amount)[] pieces)
    {
        _game.OnServer(player => _game.Server.Get<Prizes>().Give(player,
            [.. pieces.Select(piece => new ShardReward { Name = "hero_shard", RelatedGameItem = piece.Item, Amount = piece.Amount })]));
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().DeepLinkActivated($"{ApplicationNavigation.DEEP_LINK_SCHEME}://open/{link}"));
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.FORGE });
        _game.Run(1);
    }

    [Fact]
    public void A_relic_is_made_of_its_pieces_and_what_is_ready_stands_first()
    {
        Enter("ForgeScene", ("chalice", 29), ("crown", 49), ("drum", 10), ("puppet", 1));
        Assert.Equal(["drum", "puppet", "chalice", "crown"], Panel.Items.Select(item => item.Id)); // the others by name: Spare, Thirsty, Tin
        Assert.Equal([true, false, false], Dots);

        _game.Click("Forge");
        _game.Run(.5);
        Assert.IsType<ForgeShardConversionWindow>(_game.Windows.TopModel);
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "Forge").Object);
        _game.Run(3);
        Assert.Equal(["puppet", "chalice", "crown"], Panel.Items.Select(item => item.Id));
        Assert.Contains(_game.App.Get<Gamestate>().RelicsCollection.AllItems, relic => relic.ConfigId == "drum");
        Assert.Equal([false, false, false], Dots);
    }

    [Fact]
    public void Too_few_pieces_make_nothing_and_the_player_hears_why()
    {
        Enter("ForgeScene/SKILLBOOKS", ("skillbook_rare", 9));
        Assert.Equal(ForgePageIndex.SKILLBOOKS, Panel.Page);
        Assert.Equal(5, Panel.Items.Count); // also those of which the player has nothing
        _game.Do(() => Panel.Open(Panel.Items.First(item => item.Owned == 9)).Forget());
        _game.Run(.5);
        _game.Click("Forge");
        _game.Run(.5);
        Assert.Contains("Some pieces are still missing.", _game.Texts());
        Assert.IsType<ForgeShardConversionWindow>(_game.Windows.TopModel);
    }

    [Fact]
    public void Whoever_wants_to_the_closed_rift_hears_what_opens_it()
    {
        Enter("ForgeScene");
        Click("To the rift");
        Assert.Contains("A portal in Frosthollow leads there.", _game.Texts());
        Click("Later");
        _game.OnServer(player => player.OpenRegion("witch_rift", Difficulty.NORMAL));
        _game.HearNews();
        Click("To the rift");
        Assert.Contains("Let's see!", _game.Texts());

        void Click(string button)
        {
            _game.Click(button);
            _game.Run(1);
        }
    }
}
