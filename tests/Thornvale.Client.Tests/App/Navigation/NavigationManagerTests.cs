namespace Thornvale.Client.Tests.App.Navigation;

public sealed class NavigationManagerTests : IDisposable
{
    readonly RunningGame _game = new();

    NavigationManager Navigation => _game.App.Get<NavigationManager>();
    HarbourElement Harbour => _game.App.Get<HarbourElement>();

    void Go(string feature, object? parameters = null) => _game.Game.Loop.Run(() => Navigation.SwitchTo(feature, parameters));

    [Fact]
    public void A_feature_loads_starts_restarts_and_leaves()
    {
        Go("Harbour", 1);
        Go("Harbour", 2);
        Go("Quay");
        Go("Harbour", 3);
        Assert.Equal(["load", "start 1", "restart 2", "leave", "start 3"], Harbour.Events);
        Assert.Equal(("Harbour", 3), (Navigation.CurrentElementName, Navigation.CurrentParameters));
    }

    [Fact]
    public void A_scene_that_failed_can_be_loaded_again()
    {
        Harbour.Storm = true;
        Assert.Throws<InvalidOperationException>(() => Go("Harbour"));
        Assert.False(Navigation.InTransition);
        Harbour.Storm = false;
        Go("Harbour");
        Assert.Equal(["load", "load", "start "], Harbour.Events);
    }

    [Fact]
    public void Two_who_ask_for_a_scene_get_the_same_one()
    {
        var root = _game.App.Get<LogicRegistry>().Get<RootScene>()!;
        _game.Game.Loop.Run(() => Task.WhenAll(root.LoadScenes(["HarbourScene"]), root.LoadScenes(["HarbourScene"])));
        Assert.Equal(["load"], Harbour.Events);
    }

    [Fact]
    public void A_feature_that_nobody_brought_changes_nothing()
    {
        Go("Harbour");
        Go("Atlantis");
        Assert.Equal("Harbour", Navigation.CurrentElementName);
        Assert.DoesNotContain("leave", Harbour.Events);
        Assert.Equal(["Feature Atlantis doesn't exist"], _game.TakeErrors());
    }

    [Theory]
    [InlineData("https://any.host/links/Harbour/ships?name=Tall%20Anna&a=b=c&d", "ships name:Tall Anna")]
    [InlineData("app-qx://open/Harbour", "")]
    [InlineData("https://any.host/Harbour/closed", null, "Feature Harbour failed to parse parameters, url: https://any.host/Harbour/closed")]
    [InlineData("app-qx://open/TermsOfService", null, "Feature TermsOfService failed to parse parameters, url: app-qx://open/TermsOfService")]
    [InlineData("https://any.host/Harbour?deep_link_value=x", null)]
    [InlineData("https://any.host/harbour", null, "Feature harbour not found, url: https://any.host/harbour")]
    [InlineData("https://any.host/", null, "Missing feature name in url: https://any.host/")]
    [InlineData("Harbour/ships", null, "Invalid url: Harbour/ships")]
    [InlineData("/Harbour/ships", null, "Invalid url: /Harbour/ships")]
    public void Links_name_a_feature_and_what_it_opens_with(string url, string? expected, params string[] errors)
    {
        bool resolved = false;
        object? parameters = null;
        _game.Game.Loop.Run(async () =>
        {
            resolved = Navigation.ResolveLink(url, out _, out parameters);
            await Task.CompletedTask;
        });
        Assert.Equal(expected, resolved ? parameters : null);
        Assert.Equal(errors, _game.TakeErrors());
    }

    public void Dispose() => _game.Dispose();
}
