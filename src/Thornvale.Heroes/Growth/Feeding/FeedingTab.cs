using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>A page on which a hero gains from what is given up for him: other heroes, and items.</summary>
public abstract class FeedingTab(FeedingServices services, ButtonConfig confirmButton) : SelectableModelBase, IAdvancedSubTab, IChanges
{
    const int FirstSlots = 5;
    /// <summary>So far heroes come by fighting along: whoever is above that was raised.</summary>
    const int EasyLevels = 10;

    readonly HeroesFilter _filter = new(services.HeroTags, services.Config);
    readonly List<Offering> _picked = [];

    protected FeedingServices Services { get; } = services;
    protected ButtonConfig ConfirmButton { get; } = confirmButton;

    public abstract Mode Mode { get; }
    public IReadOnlyList<Mode> Modes => [Mode];
    public abstract Currency[] Currencies { get; }
    public CustomActionBottomBar BottomBar => field ??= new(GetType().Name, Services.Navigation, Services.Analytics, new CustomButton(Confirm, ConfirmButton));
    object IHeroPanel.BottomBar => BottomBar;

    public event Action? OnChange;
    /// <summary>Others are offered now.</summary>
    public event Action? OnFilterChange;

    public int HeroId { get; private set; }
    public Creature? Hero => Services.Heroes.GetCreature(HeroId);

    public IReadOnlyList<Offering> Offerings { get; private set; } = [];
    public IReadOnlyList<Offering> Picked => _picked;
    protected IEnumerable<int> PickedHeroes => _picked.OfType<HeroOffering>().Select(hero => hero.HeroId);
    /// <summary>A name comes again for each further one.</summary>
    protected IEnumerable<string> PickedItems => _picked.OfType<ItemOffering>().Select(item => item.Name);

    /// <summary>There is always one more place, until there are enough.</summary>
    public int Slots => Math.Min(MostPicks, Math.Max(FirstSlots, _picked.Count + 1));
    protected virtual int MostPicks => int.MaxValue;

    /// <summary>Nothing more can be gained here: the page says so instead of offering anything.</summary>
    public virtual bool IsComplete => false;
    /// <summary>What he waits for then: the level at which he began to work for it, his own, and the one that it takes. Zeros where no level helps.</summary>
    public virtual (int From, int Now, int To) Progress => default;
    /// <summary>The page where he can do something for it.</summary>
    public virtual Mode? Way => null;
    /// <summary>So many stars must everybody and everything have that is chosen; 0 when they don't matter.</summary>
    public virtual int NeededStars => 0;
    /// <summary>Says what is needed to whoever has none of it: the key of a text, and its parameters.</summary>
    public virtual (string Key, string[] Parameters) Need => ("heroes.feeding.nobody", []);

    /// <summary>What would come of the choice isn't known yet.</summary>
    public bool IsAsking { get; protected set; }

    // What is offered

    /// <summary>Under which the player's order is kept.</summary>
    protected abstract string SortSetting { get; }
    protected abstract GamePreparationEvents.SortSource SortSource { get; }
    /// <summary>Until the player wants to see them.</summary>
    protected virtual bool HidesHeldHeroes => true;
    protected virtual bool Suits(Creature other, Creature hero) => true;
    protected abstract IEnumerable<GameItem> Items { get; }
    protected abstract FilterWindow CreateFilterWindow(HeroesFilterSet filter);
    protected HeroesFilterOptionsSaver FilterOptions { get; } = new();
    protected virtual List<Creature> Filter(HeroesFilter filter, List<Creature> heroes) => filter.FilterHeroTab(heroes);

    public bool FilterApplied => _filter.IsAnyFilterActive(HidesHeldHeroes ? CreatureLockFilter.UNLOCKED : null);
    /// <summary>Nothing until the player has chosen an order: then the weakest come first, since whoever is given up is gone.</summary>
    public SortHeroesBy? Sort => (SortHeroesBy)Services.Settings.GetPreference(SortSetting, -1) is var saved && Enum.IsDefined(saved) ? saved : null;
    public int StorageIndex => Services.ActiveStorage.ActiveStorageIndex;
    public bool UseStorage { get; private set; }
    public bool HasStorages => Services.Heroes.StoragesCount > 1;

    public void Initialize(HeroPlace place)
    {
        if (place.HeroId != HeroId) Clear();
        HeroId = place.HeroId;
        _filter.Reset();
        FilterOptions.Reset();
        if (HidesHeldHeroes) _filter.CurrentFilter.SelectedLocks.Add(CreatureLockFilter.UNLOCKED);
        UseStorage = false;
        Refresh();
    }

    void IHeroPanel.Close() => Clear();

    public override void Selected()
    {
        DisposeOnDeselect(Services.SignalBus.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    protected virtual void Clear() => _picked.Clear();

    protected void Refresh()
    {
        if (Hero is not { } hero) Clear();
        else
        {
            var others = Services.Heroes.GetCreatures(UseStorage ? StorageIndex : 0).Where(other => other.Id != hero.Id && Suits(other, hero)).ToList();
            var fewer = _picked.RemoveAll(IsGone) > 0;
            var items = Items.Where(item => item.Amount > 0 && (!FiltersItems || _filter.ContainsColor(ColorOf(item.Name)))).Select(Next);
            Offerings = [.. _filter.HidesItems ? [] : items, .. InOrder(Filter(_filter, others)).Select(other => new HeroOffering(other.Id))];
            if (fewer) PicksChanged().Forget();
        }
        RefreshButton();
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    protected abstract void RefreshButton();

    IEnumerable<Creature> InOrder(List<Creature> heroes) => Sort is { } sort ? Services.Sorter.SortHeroes(heroes, sort)
        : Enumerable.Reverse(Services.Sorter.SortHeroes(heroes, SortHeroesBy.POWER));

    /// <summary>One card stands for all of an item, and gives the next one. When all are chosen, it takes the last one back.</summary>
    ItemOffering Next(GameItem item)
    {
        var number = 0;
        while (number < item.Amount - 1 && _picked.Contains(new ItemOffering(item.Name, number))) number++;
        return new(item.Name, number);
    }

    /// <summary>How many of an item can still be chosen.</summary>
    public int AmountLeft(string item) => Services.Gamestate.GameItems.GetAmount(item) - PickedItems.Count(name => name == item);

    bool IsGone(Offering picked) => picked switch
    {
        HeroOffering hero => Services.Heroes.GetCreature(hero.HeroId)?.CanBeGivenUp() != true,
        ItemOffering item => Services.Gamestate.GameItems.GetAmount(item.Name) <= item.Number,
        _ => true,
    };

    /// <summary>Whether the colours that the player wants to see hold for items, too.</summary>
    protected virtual bool FiltersItems => false;
    public virtual TileColor ColorOf(string item) => TileColor.NEUTRAL;

    public void SortBy(SortHeroesBy sort)
    {
        Services.Sorter.Report(sort, SortSource);
        Services.Settings.SetPreference(SortSetting, (int)sort);
        Refresh();
        OnFilterChange?.Invoke();
    }

    public async Task OpenFiltersWindow()
    {
        if (!await CreateFilterWindow(_filter.CurrentFilter).Choose()) return;
        Refresh();
        OnFilterChange?.Invoke();
    }

    public async Task ToggleStorage()
    {
        int answer = await StorageSelector.Query(Services.WindowStack, Services.Heroes.StoragesCount - 1), storage = answer - 1;
        if (answer <= 0) return;
        UseStorage = storage > 0;
        if (UseStorage)
        {
            Services.ActiveStorage.ChangeActiveStorage(storage);
            Services.Analytics.Send(
                Services.Analytics.GamePreparationEvents.StorageOpen(storage, Services.Heroes.GetCreaturesCount(storage), Services.Heroes.GetCapacity(storage)));
        }
        Refresh();
        OnFilterChange?.Invoke();
    }

    public Task ShowHero(int heroId) => Services.CreatureWindows.OpenPlayerHeroWindow(heroId, Mode switch
    {
        Mode.LEVEL_UP => CreatureWindowLocation.LEVEL_UP,
        Mode.ASCENSION => CreatureWindowLocation.ASCENSION,
        Mode.SKILLS_LEVEL_UP => CreatureWindowLocation.SKILL_LEVEL_UP,
        _ => CreatureWindowLocation.HERO_COLLECTION,
    });

    // What the player chooses

    /// <summary>The key of the words that tell why no more can be chosen; nothing when it can.</summary>
    protected virtual string? WhyEnough => null;

    public async Task Toggle(Offering offering)
    {
        if (Services.IsLesson && _picked.Contains(offering)) return; // a lesson goes one way
        if (!_picked.Remove(offering))
        {
            if (WhyEnough is { } reason)
            {
                Services.Warn(reason);
                return;
            }
            if (offering is HeroOffering { HeroId: var id } && !await MayGo(id)) return;
            if (!await Allows(offering) || _picked.Contains(offering)) return;
            _picked.Add(offering);
        }
        Refresh();
        await PicksChanged();
    }

    /// <summary>One more of an item that is chosen already, without a word when there is no more. A question about the last one comes first.</summary>
    public Task AddMore(ItemOffering offering) => PickedItems.Contains(offering.Name) && !_picked.Contains(offering) && WhyEnough == null
        && !Services.IsLesson && Services.WindowStack.TopModel == null ? Toggle(offering) : Task.CompletedTask;

    /// <summary>The player may think again.</summary>
    protected virtual Task<bool> Allows(Offering offering) => Task.FromResult(true);

    protected virtual Task PicksChanged() => Task.CompletedTask;

    /// <summary>The card that a lesson points at.</summary>
    public Offering? HighlightedOffering { get; private set; }

    protected void Highlight(Offering? offering)
    {
        HighlightedOffering = offering;
        BottomBar.CleanHighlight();
        OnChange?.Invoke();
    }

    /// <summary>Whether the player is sure, when the hero is dressed, fights in his team, has grown or would be missed.</summary>
    async Task<bool> MayGo(int heroId)
    {
        if (Services.Heroes.GetCreature(heroId) is not { } hero || hero.Equipment.Count() > 0 && !await LeavesGear(heroId)) return false;
        if (Services.IsLesson || WhyMissed(hero) is not { } reason) return true;
        var question = ConfirmWindow2.Create(Services.WindowStack, $"heroes.windows.{reason}.label", $"heroes.windows.{reason}.description",
            ButtonConfigHelper.Default("heroes.windows.team_warning.keep"), ButtonConfigHelper.Quit("heroes.windows.gear_warning.use"));
        question.MessageParameters = [LocalizationHelper.CreatureName(hero.CreatureConfigId)];
        return await Services.WindowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <summary>The name of the question that the player is asked before this hero goes.</summary>
    protected virtual string? WhyMissed(Creature hero) =>
        Services.Gamestate.Teams.Teams.Exists(team => team.IsUsedLast && team.Heroes.Contains(hero.Id)) ? "team_warning"
        : HasGrown(hero) ? "grown_warning" : null;

    /// <summary>Whether it is the others' levels or stars that serve the hero here.</summary>
    protected virtual bool UsesGrowth => true;

    /// <summary>
    /// Whether he has what the player has given him, and what doesn't pass on. Stars that he has won count where they are more than the one's for whom he would go.
    /// </summary>
    bool HasGrown(Creature hero)
    {
        if (hero.Awakening > 0 || hero.SkillTrees.Length > 0 || hero.SkillLevel > 0 || hero.PassiveSkillLevel > 0) return true;
        var hasWonStars = hero.Ascension > Services.Config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId)?.BaseAscension;
        return UsesGrowth ? hasWonStars && hero.Ascension > Hero?.Ascension : hasWonStars || hero.Level > EasyLevels;
    }

    /// <summary>The player may look at what the hero wears first.</summary>
    async Task<bool> LeavesGear(int heroId)
    {
        var answer = await Services.WindowStack.Ask(ConfirmWindow2.Create(Services.WindowStack, "heroes.windows.gear_warning.label",
            "heroes.windows.gear_warning.description",
            ButtonConfigHelper.Default("heroes.windows.gear_warning.equipment"), ButtonConfigHelper.Quit("heroes.windows.gear_warning.use")));
        if (answer == ConfirmWindow2.ActionType.OPTION_1) await Services.HeroesScene.Open(new(Mode.EQUIPMENT, heroId));
        return answer == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <summary>Gives up what is chosen, and shows what has come of it. News waits until then.</summary>
    public async Task<Result> Confirm()
    {
        Services.SideBar.Block(this);
        try { return await GiveUp(); }
        finally { Services.SideBar.Unblock(this); }
    }

    protected abstract Task<Result> GiveUp();

    /// <summary>To be called while they are still here.</summary>
    protected void ReportHeroes()
    {
        if (Services.Heroes.GetCreatures(PickedHeroes) is { Count: > 0 } heroes)
            Services.Analytics.Send(Services.Analytics.GamePreparationEvents.StorageHeroesUsed(heroes, SortSource));
    }
}
