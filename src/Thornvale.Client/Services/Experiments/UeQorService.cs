using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Experiments;

/// <summary>What the player's part in an experiment with the interface is: whether his clicks are reported, and which version of each part he sees.</summary>
public sealed class UeQorService(Gamestate gamestate, UeGetSessionConfiguration getSessionConfiguration, UeSendSurveyResults sendSurveyResults,
    ActiveFeaturesService activeFeatures, ABTestService abTests, SignalBus signalBus) : IInitialize, IDisposable
{
    Dictionary<string, int> _versions = [];
    UeFunctional _activeFunctional = UeFunctional.NONE;
    IDisposable? _subscription;
    event Action? ModeChanged;

    public bool SendClicks { get; private set; }
    /// <summary>Developers see the versions.</summary>
    public bool ControlFeatures { get; private set; }

    public void Initialize() => _subscription = signalBus.Subscribe<OnGamestateChangedSignal>(ReadMode);
    public void Dispose() => _subscription?.Dispose();

    public IDisposable Subscribe(Action modeChanged)
    {
        ModeChanged += modeChanged;
        return new GenericDisposable(() => ModeChanged -= modeChanged);
    }

    /// <returns>-1 when it is unknown.</returns>
    public int GetStatus(UeFunctional functional) => _versions.GetValueOrDefault($"{functional}", -1);
    public bool IsGoodVer() => GetStatus(_activeFunctional) > 0;
    public bool IsBadVer() => GetStatus(_activeFunctional) == 0;
    public bool ShowSurvey() => !gamestate.GameProperties.UeSurveyShown;

    public async Task RequestSessionConfig()
    {
        var reply = await getSessionConfiguration.SendAsync(new());
        if (reply.Success) _versions = reply.Response.SessionConfiguration;
    }

    public async Task SendSurvey(IReadOnlyList<int> answers)
    {
        var reply = await sendSurveyResults.SendAsync(new() { SurveyAnswer = answers[0], SurveyAnswers = [.. answers] });
        if (!reply.Success) return;
        _versions = reply.Response.SessionConfiguration;
        gamestate.GameProperties.UeSurveyShown = true;
    }

    public void SetActiveFunctional(UeFunctional functional) => _activeFunctional = functional;
    public UeFunctional GetActiveFunctional() => _activeFunctional;

    void ReadMode()
    {
        var before = (SendClicks, ControlFeatures);
        SendClicks = activeFeatures.IsFeatureActive(Features.UE_SEND_CLICKS) || abTests.IsInMultipleGroups("UeClicks", "send");
        ControlFeatures = activeFeatures.IsFeatureActive(Features.UE_CONTROL_FEATURES);
        if (before != (SendClicks, ControlFeatures)) ModeChanged?.Invoke();
    }
}
