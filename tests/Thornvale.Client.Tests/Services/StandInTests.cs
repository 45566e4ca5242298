using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.StandIns;

namespace Thornvale.Client.Tests.Services;

/// <summary>The wrappers of outside services, played through with their stand-ins.</summary>
public sealed class StandInTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly ClientOptions _on = new() { StandIns = true };

    [Fact]
    public void A_push_message_reaches_whoever_listens_and_its_click_leads_on()
    {
        var push = new LocalPush(_on, _game.Game.Log);
        var service = new FirebaseService(push, new(_on, _game.Game.Log), _game.Game.Loop, _game.Game.Log);
        var (heard, links) = (new List<FirebaseMessage>(), new List<string>());
        service.Subscribe(heard.Add);
        service.SubscribeDeepLink(links.Add);
        _game.Game.Loop.Run(async () => Assert.True((await service.InitializeAsync(default)).Success && service.Available));

        push.Deliver(new("1", "The gate is open", "Come and see!", new Dictionary<string, string> { ["deep_link"] = "Lobby", ["sidebar_icon"] = "gate" }));
        push.Deliver(new("2", null, null, new Dictionary<string, string> { ["analytic_id"] = "spring", ["deep_link"] = "Shop" }, Opened: true));
        push.Deliver(new("3", "Sent", null, new Dictionary<string, string>(), Type: "send_event"));
        Assert.Equal(new FirebaseMessage("1", "The gate is open", "Come and see!", "gate", null, "Lobby"), Assert.Single(heard));
        Assert.Equal("Shop", Assert.Single(links));
        Assert.True(service.IsOpenedFromNotification(out var analyticId, out _));
        Assert.Equal("spring", analyticId);
    }

    [Fact]
    public void A_link_waits_for_whoever_can_follow_it_and_is_followed_once()
    {
        var store = new SettingsStore();
        var platform = new LocalAttribution(store);
        AppsFlyerService Restart()
        {
            var service = new AppsFlyerService(platform, new(_on, _game.Game.Log), store, _game.Game.Log);
            service.Initialize();
            return service;
        }

        Restart();
        platform.Callbacks!.onConversionDataSuccess("""{ "deep_link_value": "SPRING", "media": 3 }""");
        platform.Callbacks.onConversionDataSuccess("""{ "deep_link_value": 7 }""");
        var (service, codes) = (Restart(), new List<string>());
        Assert.True(service.HasLinkToConsume());
        service.SetDeepLinkHandler(codes.Add);
        service.DeepLinkConsumed();
        platform.Callbacks.onAppOpenAttribution("""{ "deep_link_value": "SPRING" }""");
        Assert.Equal(["SPRING"], codes);
        Assert.False(service.HasLinkToConsume());
    }

    public void Dispose() => _game.Dispose();
}
