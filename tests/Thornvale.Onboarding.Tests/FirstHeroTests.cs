using Thornvale.Onboarding.FirstHero;
using static Thornvale.Onboarding.FirstHero.StartingHeroSelectionPanel;

namespace Thornvale.Onboarding.Tests;

/// <summary>A newcomer stands at the fire.</summary>
public sealed class FirstHeroTests : IDisposable
{
    const double Change = .7;

    readonly RunningGame _game = new(online: true);

    public FirstHeroTests()
    {
        _game.OnServer(player =>
        {
            player.State.ScheduledOnboarding = ["select_hero", "lobby_features"];
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        _game.Reopen();
        _game.Until(() => _game.Automation.CurrentFeature == ApplicationFeatures.STARTING_HERO_SELECTION);
        _game.Run(1);
    }

    public void Dispose() => _game.Dispose();

    StartingHeroSelectionPanel Choice => _game.App.Get<StartingHeroSelectionPanel>();
    string[] Order => [.. Choice.StartingHeroes.Select(hero => hero.CreatureConfigId)];

    void Click(string words, double wait = Change)
    {
        _game.Click(words);
        _game.Run(wait);
    }

    void Turn(string arrow)
    {
        _game.Game.Input.Click(_game.Shown<SignButton>().Single(button => button.Object.Name == arrow).Object);
        _game.Run(Change);
    }

    [Fact]
    public void Who_is_clicked_steps_to_the_front_and_speaks()
    {
        Click("Tengri", wait: .1);
        Click("Captain Brine", wait: .1); // not while they change places
        _game.Run(Change);
        Assert.Equal(["tengri", "captain-brine", "cestus"], Order);
        Assert.Contains("Riders of the Steppe", _game.Texts());
        Assert.Contains(_game.Texts(), text => text.StartsWith("I ride down", StringComparison.Ordinal));

        Turn("rightButton");
        Turn("rightButton");
        Turn("leftButton");
        Assert.Equal("captain-brine", Choice.SelectedHero.CreatureConfigId);
        Assert.Contains(_game.Texts(), text => text.StartsWith("One broadside", StringComparison.Ordinal));
        Click("Skills");
        Assert.IsType<CreatureWindow>(_game.Windows.TopModel);
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);

        Click("Back");
        Assert.Equal(State.SELECTION, Choice.CurrentState);
        Assert.Contains("Click one and listen", _game.Texts());
        Assert.DoesNotContain("Come with me", _game.Texts());
    }

    [Fact]
    public void A_choice_that_fails_can_be_made_again()
    {
        var navigation = _game.App.Get<ApplicationNavigation>();
        _game.App.Get<GameConfig>().OnboardingConfig.SelectHero.Blue = "barley"; // the server has other plans
        _game.Do(() => navigation.SwitchFeature(ApplicationFeatures.LOBBY, null, checkForNotifications: false).Forget());
        _game.Run(2);
        _game.Do(() => navigation.ResumeTutorial().Forget());
        _game.Run(3);

        Click("Barley");
        Click("Come with me", wait: 3);
        Assert.Contains("This hero waits somewhere else.", _game.Texts());
        Assert.Equal(State.DETAILS, Choice.CurrentState);

        Click("OK", wait: 1);
        Turn("rightButton");
        Click("Come with me", wait: 5);
        Assert.Contains(_game.App.Get<Gamestate>().HeroCollection.AllItems, hero => hero.CreatureConfigId == "cestus");
        Assert.NotEqual(ApplicationFeatures.STARTING_HERO_SELECTION, _game.Automation.CurrentFeature);
        Assert.Contains("tutorial.barley.description", Assert.Single(_game.TakeErrors())); // she had no words ready
    }
}
