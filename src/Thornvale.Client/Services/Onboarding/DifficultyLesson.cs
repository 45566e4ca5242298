using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>The first look at the vale after its enemies have grown.</summary>
public sealed class DifficultyLesson : Lesson, IDifficultyOnboarding
{
    static readonly (ContentType Content, Difficulty Difficulty)[] Difficulties =
        [(ContentType.DIFFICULTY_HARD, Difficulty.HARD), (ContentType.DIFFICULTY_BRUTAL, Difficulty.BRUTAL), (ContentType.DIFFICULTY_INFERNO, Difficulty.INFERNO)];

    readonly Gamestate _gamestate;
    readonly OnboardingService _service;

    public DifficultyLesson(Gamestate gamestate, GameConfig config, OnboardingService service, RegionService regions)
        : base("difficulty", DefaultAction.LOBBY, ApplicationFeatures.REGION_MAP)
    {
        (_gamestate, _service) = (gamestate, service);
        IsDue = (feature, parameters) =>
            feature == ApplicationFeatures.REGION_MAP && parameters is null or RegionMapParameters { Mode: BattleType.HEX_MAP } && Next != default &&
            !regions.GetRegions(gamestate.GameProperties.CurrentDifficulty).Any(IsNewOnMap); // a new region comes first

        bool IsNewOnMap(Region region) =>
            region is { Unlocked: true, Visited: false } && config.HexMapsConfig.GetHexMapConfig(region.Config)?.MapType == MapType.CAMPAIGN;
    }

    (ContentType Content, Difficulty Difficulty) Next =>
        Array.Find(Difficulties, next => _gamestate.OnBoardProgress.ContentToShow(next.Content, OnBoardProgress.COMPLETE_DIFFICULTY));

    public Difficulty Difficulty { get; private set; }
    public override string AnalyticName => $"{Name}_{Difficulty}".ToLowerInvariant();

    public override string? Begin()
    {
        (var content, Difficulty) = Next;
        _service.ContentTutorialShown(content, OnBoardProgress.COMPLETE_DIFFICULTY).Forget();
        return base.Begin();
    }
}
