using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Contracts.Market.MixersFeatureParameters.Type;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>How dust grows, and how it changes its colour: whichever the player opens first, and the other one on a later visit.</summary>
public sealed class AwakeResourcesLesson : Lesson
{
    const int Nothing = OnBoardProgress.COMPLETE_AWAKE, Colours = 650, Sizes = 700;

    /// <summary>What the player knows already and what he looks at, and what he knows then.</summary>
    static readonly Dictionary<(int Known, MixersFeatureParameters.Type Tab), int> Next = new()
    {
        [(Nothing, DUST_SIZE)] = Sizes, [(Nothing, DUST_RAINBOW)] = Colours,
        [(Colours, DUST_SIZE)] = OnBoardProgress.COMPLETE, [(Sizes, DUST_RAINBOW)] = OnBoardProgress.COMPLETE,
    };

    readonly Gamestate _gamestate;
    readonly OnboardingService _service;
    MixersFeatureParameters.Type _tab;

    public AwakeResourcesLesson(Gamestate gamestate, OnboardingService service) : base("awake_resources", DefaultAction.HEROES, ApplicationFeatures.MIXERS)
    {
        (_gamestate, _service) = (gamestate, service);
        IsDue = (feature, parameters) =>
        {
            if (feature != ApplicationFeatures.MIXERS || parameters is not MixersFeatureParameters { MixerType: var tab }) return false;
            if (!Next.ContainsKey((Known, tab))) return false;
            _tab = tab;
            return true;
        };
    }

    int Known => _gamestate.OnBoardProgress.GetProgress(ContentType.AWAKENING);

    public override (string Feature, object? Parameters) Start => (ApplicationFeatures.MIXERS, new MixersFeatureParameters(_tab));

    /// <summary>It is about colours.</summary>
    public bool RainbowMixer => _tab == DUST_RAINBOW;

    public override string? Begin()
    {
        _service.ContentTutorialShown(ContentType.AWAKENING, Next[(Known, _tab)]).Forget();
        return base.Begin();
    }
}
