using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Experiments;
using Thornvale.Client.Tests.Analytics;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Tests.Services;

/// <summary>What is reported of players in an experiment with the interface.</summary>
public sealed class ExperimentTests : IDisposable
{
    readonly RunningGame _game = new(online: true);
    readonly TestAnalytics _analytics = new();
    readonly UeQorService _service;
    readonly UeClickPublisher _publisher;

    public ExperimentTests()
    {
        var app = _game.App;
        _service = new(app.Get<Gamestate>(), app.Get<UeGetSessionConfiguration>(), app.Get<UeSendSurveyResults>(), app.Get<ActiveFeaturesService>(),
            app.Get<ABTestService>(), app.Get<SignalBus>());
        _service.Initialize();
        _publisher = new(_analytics.Manager, app.Get<NavigationManager>(), app.Get<BackButtonManager>(), _service, _game.Game, TimeProvider.System, app.Get<ITutorialManager>());
    }

    string[] Tick()
    {
        _publisher.Tick(0);
        return _analytics.Take("Tag_keyword", "Item_path");
    }

    void Go(string feature, HeroesSceneParameters? place = null) =>
        _game.Game.Loop.Run(() => _game.App.Get<ApplicationNavigation>().GoToFeature(feature, place));

    [Fact]
    public void Clicks_and_the_way_through_the_parts_of_the_interface_are_reported_when_the_server_asks()
    {
        Assert.Empty(Tick());
        _game.App.Get<Gamestate>().ActiveFeatures = ["UE_SEND_CLICKS"];
        _game.Do(() => _game.App.Get<SignalBus>().Fire(new OnGamestateChangedSignal("")));
        Assert.Equal(["marking_tag INIT", "marking_tag NAVIGATION_START"], Tick());
        Go(SHOP);
        Assert.Equal(["marking_tag NAVIGATION_END", "marking_tag SHOP_START"], Tick());
        Go(HEROES, new() { OpenMode = HeroesSceneParameters.Mode.ASCENSION });
        Assert.Equal(["marking_tag SHOP_END", "marking_tag SIDE_PROGRESSION_START"], Tick());
        _game.Do(() => _game.Game.Input.Move(new(1, 1)));
        _game.Do(_game.Game.Input.Down);
        Assert.Single(Tick(), sent => sent.StartsWith("click ", StringComparison.Ordinal));
        Assert.Empty(Tick());
    }

    [Fact]
    public void A_survey_is_answered_once()
    {
        Assert.True(_service.ShowSurvey());
        _game.Game.Loop.Run(() => _service.SendSurvey([3, 1]));
        Assert.Equal((false, -1), (_service.ShowSurvey(), _service.GetStatus(UeFunctional.SHOP)));
    }

    public void Dispose() => _game.Dispose();
}
