using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Skills;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth;

/// <summary>The tabs above the pages on which a hero grows.</summary>
public sealed class AdvancedTabs : Component
{
    static readonly Mode[] Pages = [Mode.LEVEL_UP, Mode.ASCENSION, Mode.SKILLS_LEVEL_UP, Mode.SKILL_TREE];

    /// <summary>In the order of the pages.</summary>
    [SceneField] TabBarButton[] _tabs = [];
    [SceneField] SignButton _help = null!;
    [Inject] HeroesScene _heroesScene = null!;
    [Inject] SkillsService _skills = null!;
    [Inject] WebViewHelp _webViewHelp = null!;
    [Inject] Gamestate _gamestate = null!;
    int _heroId;
    Mode _shown;

    protected override void Awake()
    {
        foreach (var (tab, page) in _tabs.Zip(Pages)) tab.Subscribe(() => _heroesScene.Open(new(page, _heroId), pushBack: false)); // going back leaves them all
        _help.Subscribe(() => _webViewHelp.OpenHelp(_shown switch
        {
            Mode.LEVEL_UP => WebViewHelpContent.HEROES_LEVELING,
            Mode.ASCENSION => WebViewHelpContent.HEROES_ASCENDING,
            _ => WebViewHelpContent.HEROES_SKILLS_LEVELING,
        }));
    }

    public void Setup(int heroId, Mode shown)
    {
        (_heroId, _shown) = (heroId, shown);
        foreach (var (tab, page) in _tabs.Zip(Pages))
        {
            tab.Selected = page == shown;
            tab.Object.SetActive(_heroesScene.CanOpen(page) && (page != Mode.SKILLS_LEVEL_UP || HasLevels(_gamestate.HeroCollection.GetItem(heroId))));
            tab.Notification = page == Mode.ASCENSION
                && _gamestate.NotificationCollection.CheckNotification<AscensionHeroNotificationDetails>(news => news.HeroId == heroId);
        }
    }

    bool HasLevels(Creature? hero) =>
        hero != null && (_skills.CanSkillBeLeveled(hero.SkillConfigId) || hero.PassiveAbilities.Length > 0 && _skills.CanSkillBeLeveled(hero.PassiveAbilities[0]));
}
