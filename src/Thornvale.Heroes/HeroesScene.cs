using Thornvale.Client.Contracts.Heroes;
using Thornvale.Heroes.Lessons;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes;

/// <summary>
/// The way between all panels about heroes. It remembers each step, so that going back leads to the panel before, for the hero who was shown there.
/// </summary>
public sealed class HeroesScene(
    Func<IEnumerable<IHeroPanel>> panels,
    ApplicationNavigation applicationNavigation,
    BackButtonManager backButtonManager,
    HeroLocks locks,
    RootSceneHelper rootSceneHelper,
    InGameNotificationsService notifications,
    SoundsManager soundsManager,
    Gamestate gamestate,
    GameConfig config,
    IAssets assets,
    Lazy<HeroesHandlers> lessons) : NavigationElementBase
{
    /// <summary>Who trains can't learn anything else meanwhile.</summary>
    static readonly Mode[] NotInTraining = [Mode.LEVEL_UP, Mode.ASCENSION, Mode.SKILLS_LEVEL_UP];
    /// <summary>These are reached from a hero's other panels only.</summary>
    static readonly Mode[] Inside = [Mode.SKILL_TREE, Mode.SACRIFICE_DUPLICATE_HEROES];

    IReadOnlyList<IHeroPanel>? _panels;

    IHeroPanel? Shown
    {
        get;
        set
        {
            if (value != field) field?.Close();
            field = value;
        }
    }

    /// <summary>Where the player is now; nothing while something else fills the screen.</summary>
    public HeroPlace? Place { get; private set; }

    /// <summary>Whether the player is there: he may have gone on while the server thought.</summary>
    public bool IsAt(Mode mode, int heroId) => Place is { } place && place.Mode == mode && place.HeroId == heroId;

    /// <summary>The player has come to a panel, which is ready. Lessons follow it.</summary>
    public event Action<HeroPlace>? Opened;

    // Coming and going

    public override async Task StartUp(object? parameters)
    {
        soundsManager.PlayMusic(Music.Menu);
        soundsManager.PlayUISound(UISoundId.OpenHeroesScene);
        assets.Get<Sprite>("heroes_terrace").DecodeAhead(); // the ground of each hero's pages, one click from here
        await Setup(parameters);
        lessons.Value.Begin(this);
    }

    public override async Task Restart(object? parameters)
    {
        await Setup(parameters);
        backButtonManager.ResetCurrentFeature();
    }

    public override Task TearDown()
    {
        lessons.Value.End();
        notifications.ClearNotification<HeroListNotificationDetails>();
        foreach (var panel in _panels ?? []) panel.Leave();
        (Shown, Place) = (null, null);
        return Task.CompletedTask;
    }

    Task Setup(object? parameters)
    {
        var wanted = parameters as HeroesSceneParameters ?? new();
        var place = new HeroPlace(wanted.OpenMode, wanted.HeroId, Source: wanted.ChangeHeroPanelSource);
        bool toHero = place.Mode is not (Mode.LIST or Mode.STORAGE);
        if (!CanOpen(place.Mode) || Inside.Contains(place.Mode) || toHero && !gamestate.HeroCollection.ContainsKey(place.HeroId)
            || NotInTraining.Contains(place.Mode) && HeroInTraining(place.HeroId)) place = new(Mode.LIST);
        return Open(place, pushBack: false);
    }

    // Panels

    /// <summary>Whether there is a panel for it.</summary>
    public bool CanOpen(Mode mode) => PanelOf(mode) != null;

    public Task OpenListAsync(bool pushBack = true) => Open(new(Mode.LIST), pushBack);
    public Task OpenStorageAsync(bool pushBack = true) => Open(new(Mode.STORAGE), pushBack);
    public Task OpenHeroDetailsAsync(int heroId, bool pushBack = true) => Open(new(Mode.DETAILS, heroId), pushBack);

    /// <summary>Where the hero grows next: by experience, at the top of his level by an ascension, and with all stars in the skill tree.</summary>
    public Mode NextStepOf(Creature hero)
    {
        var levels = config.AscensionMaxLevelConfig;
        var next = !levels.IsMaxed(hero) ? Mode.LEVEL_UP : hero.Ascension < levels.GetMaxAscension() ? Mode.ASCENSION : Mode.SKILL_TREE;
        return CanOpen(next) ? next : Mode.LEVEL_UP;
    }

    public Task OpenAdvancedDetailsAsync(int heroId, bool pushBack = true) =>
        gamestate.HeroCollection.GetItem(heroId) is { } hero ? Open(new(NextStepOf(hero), heroId), pushBack) : Task.CompletedTask;

    /// <summary>Shows a panel, or another page or hero in the one that is shown.</summary>
    /// <param name="pushBack">Going back leads to where the player is now.</param>
    public async Task Open(HeroPlace place, bool pushBack = true)
    {
        if (place == Place || PanelOf(place.Mode) is not { } panel) return;
        if (NotInTraining.Contains(place.Mode) && !await MayLearn(place)) return;
        SetPlace(place, isStep: pushBack && (panel != Shown || place.Mode == Mode.STORAGE));
        Shown = panel;
        panel.Initialize(place);
        await (panel.BottomBar is { } ownBar ? rootSceneHelper.SetupDefault(panel, ownBar, showTopBar: true, isPlusVisible: true, panel.Currencies)
            : rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.HEROES, showTopBar: true, isPlusVisible: true, panel.Currencies));
        if (place != Place) return;
        Opened?.Invoke(place);
        lessons.Value.Update(); // one may wait on this panel
    }

    /// <summary>A panel shows somebody or something else by itself.</summary>
    public void Remember(HeroPlace place)
    {
        SetPlace(place, isStep: false);
        Opened?.Invoke(place);
    }

    void SetPlace(HeroPlace place, bool isStep)
    {
        Place = place;
        var link = new HeroesSceneParameters { OpenMode = place.Mode, HeroId = place.HeroId, ChangeHeroPanelSource = place.Source };
        backButtonManager.ArriveAt(ApplicationFeatures.HEROES, link, () => Restore(place).Forget(), isFirst: place.Mode == Mode.LIST, isStep);
        notifications.ClearNotification<HeroListNotificationDetails>(news => news.HeroId == $"{place.HeroId}");
        if (place.Mode == Mode.ASCENSION) notifications.ClearNotification<AscensionHeroNotificationDetails>(news => news.HeroId == place.HeroId);
    }

    /// <summary>A hero who is gone meanwhile leads to the list.</summary>
    Task Restore(HeroPlace place) =>
        Open(place.HeroId == 0 || gamestate.HeroCollection.ContainsKey(place.HeroId) ? place : new(Mode.LIST), pushBack: false);

    /// <summary>Something about a hero that fills the screen for a while. Going back leads to where the player is now.</summary>
    public Task ShowFullScreen(object view, bool pushBack = false)
    {
        if (pushBack && Place is { } place) backButtonManager.PushRestoreAction(() => Restore(place).Forget());
        (Shown, Place) = (null, null);
        return rootSceneHelper.SetupFullScreen(view, isPlusVisible: true);
    }

    /// <summary>The hero alone, as large as the screen.</summary>
    public Task ShowHeroPreview(int heroId)
    {
        if (gamestate.HeroCollection.GetItem(heroId) is not { } hero) return Task.CompletedTask;
        var preview = new HeroPreviewPanel(applicationNavigation);
        preview.Initialize(hero);
        return ShowFullScreen(preview, pushBack: true);
    }

    /// <summary>Celebrates a hero, and leads back to where the player is now.</summary>
    /// <returns>False when he has gone elsewhere meanwhile.</returns>
    public async Task<bool> Celebrate(HeroCelebration celebration)
    {
        if (Place is not { } place) return false; // the server's answer came late
        await ShowFullScreen(celebration, pushBack: true);
        if (await celebration.Ended) await applicationNavigation.GoBackAsync();
        return Place == place;
    }

    IHeroPanel? PanelOf(Mode mode) => (_panels ??= [.. panels()]).FirstOrDefault(panel => panel.Modes.Contains(mode));

    // Training

    public bool HeroInTraining(int heroId) => gamestate.HeroCollection.GetItem(heroId)?.LockedBy.Contains(CapturingFeature.TRAINING_ARENA) == true;

    async Task<bool> MayLearn(HeroPlace place)
    {
        if (!gamestate.HeroCollection.ContainsKey(place.HeroId)) return false;
        if (!HeroInTraining(place.HeroId)) return true;
        await locks.OfferArena(place.Mode == Mode.LEVEL_UP ? new() { SelectedHeroId = place.HeroId } : null);
        return false;
    }
}
