using Thornvale.Altar.Summoning;
using Thornvale.Altar.Summoning.Opening;
using Thornvale.Core.Model.State;

namespace Thornvale.Altar.Tests.Summoning;

public sealed class SummonTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_player_opens_ten_scrolls_buys_one_and_goes_back()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        Assert.Contains("You have 10", _game.Texts());
        _game.Summon("Summon 10");
        Assert.Equal(10, _game.Shown<SummonCard>().Count());
        Assert.Equal((10, 0, 15), (_game.Summon().Heroes.Count, _game.Owned("scroll_bronze"), _game.App.Get<Gamestate>().HeroCollection.Keys.Length));

        _game.Click("Buy and summon");
        _game.Run(1);
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "Buy and summon").Object);
        _game.Run(.1);
        _game.Until(() => _game.Summon().Heroes.Count == 1 && _game.Summon().IsIdle);
        Assert.Equal(4500, _game.Owned("coin"));
        Assert.Contains(_game.App.Get<Gamestate>().HeroCollection.AllItems.Last().CreatureConfigId, _game.Summon().Heroes[0].CreatureConfigId);

        _game.Click("Back");
        _game.Run(1);
        Assert.Contains("Golden Scroll", _game.Texts());
        _game.Click("Back");
        _game.Run(2);
        Assert.Contains("Campaign", _game.Texts());
    }

    [Fact]
    public void A_refused_summon_tells_why_and_leaves_a_way_on()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        _game.OnServer(player => player.Change(s => s.GameItems).Add("scroll_bronze", -10));
        _game.Click("Summon");
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
        Assert.Equal(OpenScrollStage.NONE, _game.Summon().Stage);
        Assert.True(_game.App.Get<Client.Ui.Navigation.ApplicationNavigation>().GoBackEnabled);
    }
}
