using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A hero has learnt all that he can with his stars.</summary>
public sealed class HeroDetailsTests() : HeroPageTests(Mode.DETAILS, (game, player) => game.Server.Get<HeroRecords>().Learn(player, HeroId, int.MaxValue / 2))
{
    [Fact]
    public void A_dot_tells_that_a_hero_can_win_a_star() =>
        Assert.Contains(_game.Shown<ActionButton>().Single(button => button.LabelIds == "heroes.details.grow").Object.GetAllInChildren<DotNotificationComponent>(),
            dot => dot.Object.Active);

    [Fact]
    public void Whoever_has_seen_what_a_star_takes_is_not_told_again()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new() { OpenMode = Mode.ASCENSION, HeroId = HeroId }));
        _game.Until(() => _game.App.Get<HeroesScene>().Place is { Mode: Mode.ASCENSION });
        Assert.Empty(State.NotificationCollection.GetNotifications<AscensionHeroNotificationDetails>());
    }
}
