using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>The first hero awakes. It begins on the map of the dungeons, where the stardust for it comes from.</summary>
public sealed class HeroAwakeLesson : Lesson
{
    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly OnboardingService _service;

    public HeroAwakeLesson(Gamestate gamestate, GameConfig config, OnboardingService service) : base("hero_awake", DefaultAction.HEROES, ApplicationFeatures.HEROES)
    {
        (_gamestate, _config, _service) = (gamestate, config, service);
        IsDue = (feature, parameters) => feature == ApplicationFeatures.REGION_MAP && parameters is RegionMapParameters { Mode: BattleType.DUNGEON } &&
            gamestate.OnBoardProgress.ContentToShow(ContentType.AWAKENING, OnBoardProgress.COMPLETE_AWAKE) &&
            !gamestate.OnBoardProgress.ContentToShow(ContentType.DUNGEONS, OnBoardProgress.COMPLETE);
    }

    public int HeroId { get; private set; } = -1;

    /// <summary>If nobody can awake yet, the player hears of the dust next.</summary>
    public override string? Begin()
    {
        base.Begin();
        HeroId = _gamestate.HeroCollection.GetCreatures(0).Where(CanAwake).MaxBy(hero => hero.Ascension)?.Id ?? -1;
        if (HeroId >= 0) return null;
        _service.ContentTutorialShown(ContentType.AWAKENING, OnBoardProgress.COMPLETE_AWAKE).Forget();
        return "No hero can awake";
    }

    bool CanAwake(Creature hero) => hero.Awakening < hero.Ascension && _config.AwakeningCostConfig.GetCostFor(hero) is { } cost &&
        _gamestate.GameItems.GetAmount(cost.GetStarDustName(hero.Color)) >= cost.StarDust &&
        _gamestate.GameItems.GetAmount(cost.GetMoonDustName()) >= cost.MoonDust;
}
