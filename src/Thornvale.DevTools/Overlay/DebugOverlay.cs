using System.Globalization;
using SkiaSharp;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.SignIn;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;
using static Thornvale.Core.Net.ConnectionStatuses;

namespace Thornvale.DevTools;

/// <summary>How the game stands with its server and the player's account, and buttons that try what is hard to reach otherwise.</summary>
public sealed class DebugOverlay : Component, IUpdate
{
    const int FramesOfAverage = 10;
    static readonly SKColor Grey = new(128, 128, 128), Yellow = new(255, 235, 4), Green = new(0, 255, 0), Red = new(255, 0, 0);

    [SceneField] DebugCell _server = null!, _kiv = null!, _gameApi = null!, _facebook = null!, _defaultSocial = null!, _pid = null!, _fps = null!;
    [SceneField] DebugCell _culture = null!, _tutorialStep = null!, _currentServerTime = null!;
    [SceneField] DebugCell _reconnect = null!, _loadingScreens = null!, _backButton = null!, _bundles = null!, _battle = null!;
    [SceneField] DebugCell _deepLink = null!, _console = null!, _notifications = null!, _goToMap = null!;
    [SceneField] DebugDetails _details = null!;
    [SceneField] DebugCulturePanel _culturesPanel = null!;
    [Inject] GameApiConfig _gameApiConfig = null!;
    [Inject] UserAccount _userAccount = null!;
    [Inject] KivConnection _kivConnection = null!;
    [Inject] FacebookService _facebookService = null!;
    [Inject] GooglePlayGamesService _defaultSocialService = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] ApplicationNavigation _applicationNavigation = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject] ApplicationLifeCycle _applicationLifeCycle = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] TutorialHistory _tutorial = null!;
    [Inject] IOnboardingState _onboarding = null!;
    [Inject] ConsoleLogs _logs = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] DebugLoginWindow _login = null!;
    int _frameCount;
    float _accTime;

    protected override void Awake()
    {
        _server.Subscribe(() => Leave(() =>
        {
            if (_windowStack.TopModel == null) _windowStack.Push(_login).Forget();
        }));
        _reconnect.Subscribe(_applicationLifeCycle.DebugReconnectWithDisconnect);
        _culture.Subscribe(_culturesPanel.Show);
        _console.Subscribe(() => _logs.LogsVisible = !_logs.LogsVisible);
        _tutorialStep.Subscribe(() => _details.Toggle(DebugDetails.Page.TUTORIAL));
        _backButton.Subscribe(() => _details.Toggle(DebugDetails.Page.BACK_KEY));
        _notifications.Subscribe(() => _details.Toggle(DebugDetails.Page.NOTIFICATIONS));
        _bundles.Subscribe(() => _details.Toggle(DebugDetails.Page.BUNDLES));
        _loadingScreens.Subscribe(() => Open(ApplicationFeatures.LOADING_SCREENS_DEBUG));
        _battle.Subscribe(() => Open(ApplicationFeatures.DEBUG_BATTLE));
        _deepLink.Subscribe(() => Ask(DebugDetails.Page.LINK));
        _goToMap.Subscribe(() => Ask(DebugDetails.Page.MAPS));
    }

    void Ask(DebugDetails.Page where)
    {
        if (MayLeave()) _details.Toggle(where);
    }

    void Open(string feature) => Leave(() => _applicationNavigation.TryOpenFeature(feature));

    void Leave(Action how)
    {
        if (!MayLeave()) return;
        _details.Toggle(DebugDetails.Page.NONE); // it would lie over what comes
        how();
    }

    bool MayLeave()
    {
        var loading = _navigationManager.CurrentElementName is ApplicationFeatures.LOADING_SCREEN or ApplicationFeatures.TERMS_OF_SERVICE;
        if (loading) Game.Log.Info("Can't leave the loading screen");
        return !loading;
    }

    public void Update(float dt)
    {
        ShowServer(_gameApiConfig.HostName);
        _kiv.Show(_userAccount.HasServerInfo ? ColourOf(_kivConnection.Status) : Grey, "Connection");
        _gameApi.Show(!_userAccount.IsValidAccount ? Grey : _userAccount.HasValidAuthToken ? Green : Red, "Game API");
        _facebook.Show(ColourOf(_facebookService), _facebookService.ServiceName);
        _defaultSocial.Show(ColourOf(_defaultSocialService), _defaultSocialService.ServiceName);
        _pid.Show(_userAccount.UserId < 1 ? Red : Green, _userAccount.UserId.ToString(CultureInfo.InvariantCulture));
        _culture.Show(_localizationManager.IdsMode ? Red : _localizationManager.LocaleDebugCode switch { 1 => Red, 2 => Yellow, 3 => Green, _ => Grey },
            _localizationManager.IdsMode ? "IDS" : _localizationManager.GetCultureInfo().Name);
        _tutorialStep.Show(_onboarding.IsActive ? Green : Grey, $"{_tutorial.CurrentOnboarding} :: {_tutorial.CurrentTutorialEvent}");
        _currentServerTime.Show(Grey, DateTimeOffset.FromUnixTimeSeconds(_serverClock.CurrentServerTime).ToLocalTime().ToString("d MMM HH:mm:ss", CultureInfo.InvariantCulture));
        CountFrames(Game.Loop.UnscaledDelta);
    }

    void ShowServer(string environment)
    {
        var (label, colour) = environment switch
        {
            GameApiConfig.PRODUCTION => ("PROD", new SKColor(0xc9, 0x5c, 0x54)),
            GameApiConfig.DEVELOP => ("DEV", new(0xe6, 0xaf, 0x5f)),
            GameApiConfig.ARENA => ("EXP..", new(0x44, 0x79, 0xb2)),
            GameApiConfig.RELEASE => ("REL", new(0x75, 0xbe, 0xdb)),
            GameApiConfig.UE => ("UE", new(0x77, 0x77, 0x77)),
            _ => (new Uri(environment).Authority, Grey),
        };
        _server.Show(colour, label);
    }

    void CountFrames(float seconds)
    {
        _accTime += seconds;
        if (++_frameCount < FramesOfAverage) return;
        var fps = MathF.Round(_frameCount / _accTime);
        _fps.Show(new(Share(2 - fps / 30), Share(fps / 30), 0), $"fps {fps:0}");
        (_frameCount, _accTime) = (0, 0);

        static byte Share(float share) => (byte)(255 * Math.Clamp(share, 0, 1));
    }

    static SKColor ColourOf(ISocialIntegrationService service) => service.IsLoggedIn ? Green : service.IsInitialized ? Yellow : Grey;

    static SKColor ColourOf(ConnectionStatuses status) => status switch
    {
        CONNECTION_STATUS_CONNECTING => Yellow,
        CONNECTION_STATUS_READY => Green,
        CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS => SKColors.Black,
        CONNECTION_STATUS_DISCONNECTED => SKColors.Magenta,
        CONNECTION_STATUS_DISCONNECTING => new(255, 128, 0),
        CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE => new(128, 128, 0),
        CONNECTION_STATUS_DISCONNECTED_NO_RECONNECT => new(255, 128, 128),
        _ => Grey,
    };
}
