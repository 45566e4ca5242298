using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Shop.Tests.Offers;

public class TheatreTests
{
    [Fact]
    public void A_film_is_rewarded_when_it_was_watched_to_its_end_and_the_next_one_waits()
    {
        using var game = new RunningGame(online: true);
        var (videos, state) = (game.App.Get<RewardedVideoOfferHelper>(), game.App.Get<Gamestate>());
        int Energy() => state.GameItems.GetAmount("default_energy");
        game.Click("Theatre");
        game.Run(1);
        Assert.Contains("The first film is shown at level 3.", game.Texts()); // newcomers have enough to see
        game.Do(() => game.Windows.Clear().Forget());
        game.Run(1);
        game.OnServer(player => player.Change(s => s.Commander).Level = 3);
        game.HearNews();
        game.Until(() => videos.CanShowDotNotification("Lobby"));
        game.Run(1);
        game.Do(() => game.Windows.Clear().Forget()); // the offer that pops up
        game.Run(1);
        game.Click("Theatre");
        game.Run(1);
        Assert.False(videos.CanShowDotNotification("Lobby")); // he has seen it
        var before = Energy();
        game.Click("Watch");
        game.Run(1);
        game.Click("Stop");
        game.Run(1);
        Assert.Equal((before, true), (Energy(), videos.IsAvailableForPlace("Lobby")));
        game.Click("Watch");
        game.Run(1);
        game.Click("Watch it all");
        game.Until(() => Energy() == before + 10);
        game.Run(2);
        Assert.False(videos.IsAvailableForPlace("Lobby"));
        Assert.Contains("9h 59m", game.Texts());

        game.Game.Loop.Run(() => game.Game.Loop.Delay(25 * 3600), dt: 600, limit: 26 * 3600); // the server no longer knows him by his old token
        before = Energy();
        var api = game.App.Get<GameApiConfig>();
        api.SetHostName("http://localhost:1"); // where nobody answers
        game.Click("Watch");
        game.Until(() => game.Texts().Contains("The connection has failed.")); // he is shown no film for which nobody would pay
        game.Run(1);
        api.SetHostName(GameApiConfig.PRODUCTION);
        game.Click("OK");
        game.Run(1);
        game.Click("Watch");
        game.Run(1);
        game.Click("Watch it all");
        game.Until(() => Energy() == before + 10);
        game.Run(2);
        game.Click("Close");
        game.Run(1);
        Assert.Null(game.Windows.TopModel);
    }
}
