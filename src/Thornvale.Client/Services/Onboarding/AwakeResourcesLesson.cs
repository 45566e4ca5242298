using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>Where stardust is mixed, on one visit of the mixers, and how it changes its colour, on the next.</summary>
public sealed class AwakeResourcesLesson : Lesson
{
    const int MixerNext = OnBoardProgress.COMPLETE_AWAKE, RainbowNext = 700;

    readonly Gamestate _gamestate;
    readonly OnboardingService _service;

    public AwakeResourcesLesson(Gamestate gamestate, OnboardingService service) : base("awake_resources", DefaultAction.HEROES, ApplicationFeatures.MIXERS,
        new MixersFeatureParameters(MixersFeatureParameters.Type.DUST_RAINBOW, "moondust_small"))
    {
        (_gamestate, _service) = (gamestate, service);
        IsDue = (feature, parameters) => feature == ApplicationFeatures.MIXERS && parameters is MixersFeatureParameters { MixerType: var tab } && tab == Progress switch
        {
            MixerNext => MixersFeatureParameters.Type.DUST_SIZE,
            RainbowNext => MixersFeatureParameters.Type.DUST_RAINBOW,
            _ => null,
        };
    }

    int Progress => _gamestate.OnBoardProgress.GetProgress(ContentType.AWAKENING);

    /// <summary>The second visit.</summary>
    public bool RainbowMixer { get; private set; }

    public override string? Begin()
    {
        RainbowMixer = Progress == RainbowNext;
        _service.ContentTutorialShown(ContentType.AWAKENING, RainbowMixer ? OnBoardProgress.COMPLETE : RainbowNext).Forget();
        return base.Begin();
    }
}
