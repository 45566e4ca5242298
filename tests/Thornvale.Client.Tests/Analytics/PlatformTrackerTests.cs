using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.SignIn;
using Thornvale.Client.Services.StandIns;
using Thornvale.Core.Net;

namespace Thornvale.Client.Tests.Analytics;

public sealed class PlatformTrackerTests
{
    readonly MemoryLog _log = new();
    readonly Gamestate _gamestate = new();
    readonly SignalBus _signals = new();
    readonly IAnalyticsTracker[] _trackers;

    public PlatformTrackerTests()
    {
        var (store, received) = (new SettingsStore(), new ReceivedEvents(new() { StandIns = true }, _log));
        var switches = new ActiveFeaturesService(_gamestate, new());
        var facebook = new FacebookService(new Platform(), received, new NetworkLog(), _log);
        facebook.Initialize(default);
        _trackers =
        [
            new FacebookTracker(facebook, switches, _signals),
            new AppsflyerTracker(new AppsFlyerService(new LocalAttribution(store), received, store, _log), switches, _signals, _log),
            new FirebaseTracker(new FirebaseService(new LocalPush(new() { StandIns = true }, _log), received, new Game().Loop, _log)),
        ];
    }

    [Theory]
    [InlineData("Event_name=buy_gs", "")] // unknown to the services
    [InlineData("Event_name=awake Action=view", "")]
    [InlineData("Event_name=awake Action=awake Level=7", "awake {action:awake,level:7}")]
    [InlineData("Event_name=level_up Where=arena_xp", "")]
    [InlineData("Event_name=level_up Where=hero_card", "level_up_hero {}")]
    [InlineData("Event_name=remove Hero=elf", "remove {hero:elf}")] // a relic
    [InlineData("Event_name=remove Hero=elf Destroyed=false", "remove {hero:elf}")]
    [InlineData("Event_name=remove Hero=elf Destroyed=true", "")]
    [InlineData("Event_name=mixer Action=Mix Tab=Dust_mixer", "stardust_mixer {tab:Dust_mixer,action:mix}")]
    [InlineData("Event_name=path_rewards Action=Buy Step=a_tile_2", "path_rewards {Buy:Buy,a_tile_2:a_tile_2}")]
    [InlineData("Event_name=finished_event_summer", "finished_event_summer {}")]
    [InlineData("Event_name=gift Event_category=crm", "gift {}")]
    public void Services_get_what_concerns_them_in_their_own_words(string sent, string received)
    {
        Switch(Features.ENABLE_APPSFLYER_TRACKER, Features.ENABLE_FACEBOOK_TRACKER);
        Send(sent);
        Assert.Equal(received == "" ? [] : [$"[Facebook] {received}", $"[AppsFlyer] {received}", $"[Firebase] {received}"], Received());
    }

    [Theory]
    [InlineData("Hard_currency", "SUCCESS", "150", "fb_mobile_spent_credits 150", "af_spent_credits", "spend_virtual_currency")]
    [InlineData("Hard_currency", "SUCCESS", "0", null, null, null)]
    [InlineData("EUR", "SUCCESS", "4.99", "fb_mobile_purchase 4.99", "af_purchase", null)]
    [InlineData("EUR", "SUCCESS", "$4", "fb_mobile_purchase", "af_purchase", null)]
    [InlineData("EUR", "CONFIRMED_BY_USER", "4.99", "fb_mobile_initiated_checkout", "af_initiated_checkout", "begin_checkout")]
    [InlineData("EUR", "CANCELLED", "4.99", "purchase_canceled", "purchase_canceled", "remove_from_cart")]
    public void Purchases_have_a_name_of_their_own_at_each_service(string currency, string status, string price, params string?[] names)
    {
        Switch(Features.ENABLE_APPSFLYER_TRACKER, Features.ENABLE_APPSFLYER_PAYMENT_EVENTS, Features.ENABLE_FACEBOOK_TRACKER);
        Send($"Event_name=buy Currency={currency} Status={status} Price={price}");
        Assert.Equal(names.OfType<string>(), Received().Select(line => line[(line.IndexOf(' ') + 1)..line.IndexOf(" {")]));
    }

    [Fact]
    public void Before_the_switches_are_known_one_service_waits_one_hears_nothing_and_one_all()
    {
        Send("Event_name=fusion");
        Assert.Equal(["[Firebase] fusion {}"], Received());
        Switch(Features.ENABLE_APPSFLYER_TRACKER, Features.ENABLE_FACEBOOK_TRACKER);
        Assert.Equal(["[AppsFlyer] fusion {}"], Received());
        Switch();
        Send("Event_name=fusion");
        Assert.Equal(["[Firebase] fusion {}"], Received());
    }

    void Switch(params string[] on)
    {
        _gamestate.ActiveFeatures = on;
        _signals.Fire(new OnGamestateChangedSignal(""));
    }

    void Send(string properties)
    {
        var sent = new AnalyticsEvent();
        foreach (var property in properties.Split(' ')) sent.AddParam(property.Split('=')[0], property.Split('=')[1]);
        foreach (var tracker in _trackers) tracker.Send(sent);
    }

    int _read;
    string[] Received()
    {
        var entries = _log.Entries;
        string[] received = [.. entries[_read..].Select(entry => entry.Message.Replace("\"", "")).Where(line => !line.Contains("automatic events"))];
        _read = entries.Length;
        return received;
    }

    sealed class Platform : ISignInPlatform
    {
        public bool Available => true;
        public SignedInUser? User => null;
        public Task<SignInAnswer> SignIn(CancellationToken cancel) => Task.FromResult<SignInAnswer>(default);
        public void SignOut() { }
    }
}
