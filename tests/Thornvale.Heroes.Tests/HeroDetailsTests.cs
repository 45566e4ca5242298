using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A hero has learnt all that he can with his stars.</summary>
public sealed class HeroDetailsTests() : HeroPageTests(Mode.DETAILS, (game, player) => game.Server.Get<HeroRecords>().Learn(player, HeroId, int.MaxValue / 2))
{
    [Fact]
    public void A_dot_tells_that_a_hero_can_win_a_star() =>
        Assert.Contains(_game.Shown<ActionButton>().Single(button => button.LabelIds == "heroes.growth.ascension").Object.GetAllInChildren<DotNotificationComponent>(),
            dot => dot.Object.Active);

    [Fact]
    public void A_hero_with_all_stars_grows_in_the_skill_tree()
    {
        _game.OnServer(player => _game.Server.Get<HeroRecords>().Change(player, HeroId, hero => (hero.Ascension, hero.Level) = (6, 60)));
        HearNews();
        _game.Run(.5);
        _game.Click("Skill tree");
        _game.Until(() => _game.App.Get<HeroesScene>().Place is { Mode: Mode.SKILL_TREE });
    }

    [Fact]
    public void Whoever_has_seen_what_a_star_takes_is_not_told_again()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new() { OpenMode = Mode.ASCENSION, HeroId = HeroId }));
        _game.Until(() => _game.App.Get<HeroesScene>().Place is { Mode: Mode.ASCENSION });
        Assert.Empty(State.NotificationCollection.GetNotifications<AscensionHeroNotificationDetails>());
    }
}
