using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>
/// All lessons: those of the first hour, which the server schedules in this order, and those that wait for the player at a part of the game. Where several wait at
/// one place, the first one begins. How they are led over the screens is up to the handlers there.
/// </summary>
public sealed class LessonTable(Gamestate gamestate, GameConfig config, OnboardingService service, RegionService regions)
{
    public const string Scrolls = "scroll_bronze", RareScrolls = "scroll_silver";

    /// <summary>In the first region, where all battles of the lessons are.</summary>
    static readonly HexSceneParameters FirstMap = new("silverhorn", Difficulty.NORMAL);

    public List<Lesson> All { get; } =
    [
        new("battle_tutorial", DefaultAction.LOBBY, ApplicationFeatures.TUTORIAL_BATTLE) { Yields = true },
        new("select_hero", DefaultAction.LOBBY, ApplicationFeatures.STARTING_HERO_SELECTION) { Yields = true },
        new("battle_1", DefaultAction.GO_BACK, ApplicationFeatures.REGION_MAP),
        new("open_bronze_scroll", DefaultAction.ALTAR, ApplicationFeatures.SCROLLS_ALTAR)
        {
            HexMapWords = "tutorial.dialogues.hexmap_to_altar", Hindrance = () => Missing(gamestate, Scrolls),
        },
        new("battle_2", DefaultAction.GO_BACK, ApplicationFeatures.HEX_MAP, FirstMap),
        new("open_silver_scroll", DefaultAction.ALTAR, ApplicationFeatures.SCROLLS_ALTAR)
        {
            HexMapWords = "tutorial.dialogues.second_battle_rewards", Hindrance = () => Missing(gamestate, RareScrolls),
        },
        new HeroLevelUpLesson(gamestate, config),
        new("battle_3", DefaultAction.GO_BACK, ApplicationFeatures.HEX_MAP, FirstMap),
        new GearEquipLesson(gamestate) { HexMapWords = "tutorial.dialogues.to_heroes_for_learning_gear_2" },
        new("battle_4", DefaultAction.LOBBY, ApplicationFeatures.HEX_MAP, FirstMap),
        new GearUpgradeLesson(gamestate) { HexMapWords = "tutorial.dialogues.upgrade_gear_2" },
        new("lobby_features", DefaultAction.LOBBY, ApplicationFeatures.LOBBY) { LastFeature = ApplicationFeatures.CALENDARS },
        new("wide_lobby", DefaultAction.LOBBY, ApplicationFeatures.LOBBY)
        {
            // When he comes home from his first battle alone.
            IsDue = (feature, _) => feature == ApplicationFeatures.LOBBY &&
                gamestate is { GameProperties: { SelectedFirstHero.Length: > 0, WideLobbyShown: false }, OnBoardProgress.HexesTutorialShown.Count: > 0 },
            Begun = () => gamestate.GameProperties.WideLobbyShown = true,
        },

        new("first_ascension", DefaultAction.HEROES, ApplicationFeatures.HEROES)
        {
            IsDue = (feature, parameters) => feature == ApplicationFeatures.HEROES && !gamestate.GameProperties.FirstAscensionShown &&
                parameters is HeroesSceneParameters { OpenMode: HeroesSceneParameters.Mode.ASCENSION },
            Begun = () => gamestate.GameProperties.FirstAscensionShown = true,
        },
        new HeroAwakeLesson(gamestate, config, service),
        new HexTileLesson(gamestate, config, service),
        new("dungeons_unlock", DefaultAction.LOBBY, ApplicationFeatures.REGION_MAP, new RegionMapParameters { Mode = BattleType.DUNGEON })
        {
            IsDue = (feature, parameters) => feature == ApplicationFeatures.REGION_MAP && parameters is RegionMapParameters { Mode: BattleType.DUNGEON } &&
                gamestate.OnBoardProgress.ContentToShow(ContentType.DUNGEONS, OnBoardProgress.COMPLETE),
            Begun = () => service.ContentTutorialShown(ContentType.DUNGEONS, OnBoardProgress.COMPLETE).Forget(),
        },
        new AwakeResourcesLesson(gamestate, service),
        new DifficultyLesson(gamestate, config, service, regions),
        new("path_of_destiny_unlock", DefaultAction.LOBBY, ApplicationFeatures.PATH_OF_DESTINY)
        {
            IsDue = (feature, _) => feature == ApplicationFeatures.PATH_OF_DESTINY && !gamestate.OnBoardProgress.IsCompleted(ContentType.PATH_OF_DESTINY),
            Begun = () => service.ContentTutorialShown(ContentType.PATH_OF_DESTINY, OnBoardProgress.COMPLETE).Forget(),
        },
        new("challenges_unlock", DefaultAction.LOBBY, ApplicationFeatures.CHALLENGES)
        {
            IsDue = (feature, _) => feature == ApplicationFeatures.CHALLENGES && !gamestate.OnBoardProgress.IsCompleted(ContentType.CHALLENGES),
            Begun = () => service.ContentTutorialShown(ContentType.CHALLENGES, OnBoardProgress.COMPLETE).Forget(),
        },
        new("tavern", DefaultAction.LOBBY, ApplicationFeatures.DRAGONS, new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.TAVERN })
        {
            IsDue = (feature, _) => feature == ApplicationFeatures.DRAGONS && !gamestate.OnBoardProgress.IsCompleted(ContentType.TAVERN),
        },
        new("dragons", DefaultAction.LOBBY, ApplicationFeatures.DRAGONS, new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.DRAGONS })
        {
            IsDue = (feature, parameters) => feature == ApplicationFeatures.DRAGONS &&
                parameters is DragonsFeatureParameters { OpenTab: DragonsFeatureParameters.Tab.DRAGONS } &&
                gamestate.OnBoardProgress.IsCompleted(ContentType.TAVERN) && !gamestate.OnBoardProgress.IsCompleted(ContentType.DRAGONS),
            Begun = () => service.ContentTutorialShown(ContentType.DRAGONS, 0).Forget(),
            Ended = () => service.ContentTutorialShown(ContentType.DRAGONS, OnBoardProgress.COMPLETE).Forget(),
        },
    ];

    static string? Missing(Gamestate gamestate, string scroll) =>
        gamestate.GameItems.GetAmount(scroll) is > 0 ? null : $"Not enough scrolls: {scroll}:{gamestate.GameItems.GetAmount(scroll)}";
}
