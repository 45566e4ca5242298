using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Players;
using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Details.TotalStats;
using Thornvale.Heroes.Relics;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Details;

/// <summary>One of the player's heroes, with all that leads on from him. His neighbours in the list are a swipe away.</summary>
public sealed class HeroesDetailsPanel(
    HeroesScene heroesScene,
    HeroesListPanel list,
    HeroCollectionService heroes,
    RelicActions relics,
    CreatureLockMessage creatureLock,
    WindowStack windowStack,
    DetailCards cards,
    SignalBus signalBus,
    ToastManager2 toasts,
    Gamestate gamestate,
    AnalyticsManager analytics,
    YadService yad,
    HeroSharing sharing,
    IOnboardingState onboarding) : SelectableModelBase, IHeroPanel, IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum DetailTabHighlight { NONE, BUTTON_LEVELUP, BUTTON_AWAKE, GEAR_WEAPON }

    public IReadOnlyList<Mode> Modes => [Mode.DETAILS];

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => heroes.GetCreature(HeroId);
    public bool GearStatsVisible { get; private set; } = true;
    public DetailTabHighlight HighlightMode { get; private set; }
    public bool IsLocked => Hero?.LockedBy.Contains(CapturingFeature.HERO_LOCKED) == true;
    public bool HasRelics => heroesScene.CanOpen(Mode.RELICS);

    public void Initialize(HeroPlace place)
    {
        (HeroId, HighlightMode) = (place.HeroId, DetailTabHighlight.NONE);
        Report(view: true);
        OnChange?.Invoke();
    }

    public void SetTutorialMode(DetailTabHighlight mode)
    {
        HighlightMode = mode;
        OnChange?.Invoke();
    }

    public override void Selected() => DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    /// <param name="step">1 for the next hero of the list, -1 for the one before. Behind the last one the first follows.</param>
    public void Swipe(int step)
    {
        var ids = list.SortedHeroesIds;
        if (ids.Count < 2) return;
        var place = ids.ToList().IndexOf(HeroId);
        HeroId = ids[(place + step + ids.Count) % ids.Count];
        heroesScene.Remember(new(Mode.DETAILS, HeroId));
        Report(view: true);
        OnChange?.Invoke();
    }

    public void ToggleGearStatsVisibility()
    {
        GearStatsVisible = !GearStatsVisible;
        OnChange?.Invoke();
    }

    public bool CanOpen(Mode mode) => heroesScene.CanOpen(mode);
    public Mode NextStep => heroesScene.NextStepOf(Hero!);
    public Task OpenAdvancedDetails() => heroesScene.OpenAdvancedDetailsAsync(HeroId);

    /// <summary>The player has found the first rift.</summary>
    public bool CanAwaken => gamestate.OnBoardProgress.IsUnlocked(ContentType.AWAKENING);

    public Task OpenHeroAwakening()
    {
        if (CanAwaken) return heroesScene.Open(new(Mode.AWAKENING, HeroId));
        toasts.Show(new Toast { Description = "toast.awakening_not_unlocked.message" });
        return Task.CompletedTask;
    }

    /// <param name="gearId">The piece to begin with, or -1.</param>
    public Task OpenHeroEquipment(int gearId = Equipment.EMPTY_SLOT)
    {
        HighlightMode = DetailTabHighlight.NONE;
        return heroesScene.Open(new(Mode.EQUIPMENT, HeroId, gearId));
    }

    public Task OpenRelic() => heroesScene.Open(new(Mode.RELICS, HeroId, Hero?.Relic?.Id ?? -1));
    public Task OpenRelicWindow() => Hero?.Relic is { } relic ? relics.ShowDetails(relic.Id) : OpenRelic();
    public Task ShareHero() => sharing.Share(Hero!);
    public Task ShowTotalStats() => windowStack.Push(new HeroTotalStatsWindow2(windowStack, Hero!, TransparentMode: true));
    public Task ShowEquippedSets() => windowStack.Push(new HeroEquippedSetsWindow(windowStack, Hero!.ActiveSets));

    public Task ShowHeroPreview()
    {
        Report(view: false);
        yad.ReportAction("open_hero_card").Forget();
        return heroesScene.ShowHeroPreview(HeroId);
    }

    /// <summary>Something new lies in the bag.</summary>
    public bool HasNewGear => !onboarding.IsActive && gamestate.NotificationCollection.Has<GearListNotificationDetails>();
    public bool CanAscend => gamestate.NotificationCollection.CheckNotification<AscensionHeroNotificationDetails>(news => news.HeroId == HeroId);

    /// <summary>Who wants it better can go on to where he practises.</summary>
    public async Task ShowSkill(CreatureSkill skill)
    {
        analytics.Send(analytics.GameEvents.OpenTooltipEvent(skill.Tooltip));
        var card = cards.Of(skill);
        bool canGrow = CanOpen(Mode.SKILLS_LEVEL_UP) && skill.Use is SkillUse.ACTIVE or SkillUse.PASSIVE && card.Levels.Any(level => !level.Reached);
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = skill.Kind, Content = card, Option1 = ButtonConfigHelper.EmptyCancel("global.buttons.close"),
            Option2 = canGrow ? ButtonConfigHelper.Ok("heroes.leveled_skill_window.upgrade_button") : null,
        });
        if (answer == ConfirmWindow2.ActionType.OPTION_2) await heroesScene.Open(new(Mode.SKILLS_LEVEL_UP, HeroId));
    }

    /// <summary>A locked hero is never given up by mistake.</summary>
    public async Task<Result> SetHeroLocked(bool locked)
    {
        var hero = Hero!;
        analytics.Send(analytics.GamePreparationEvents.SetHeroLock(hero.CreatureConfigId, hero.Id, locked));
        return await creatureLock.SendAsync(new() { Id = hero.Id, Locked = locked });
    }

    void Report(bool view)
    {
        if (Hero is { } hero) analytics.Send(analytics.GamePreparationEvents.HeroCardEvent(IsLocked, view, hero.AppearanceId, hero.Id));
    }
}
