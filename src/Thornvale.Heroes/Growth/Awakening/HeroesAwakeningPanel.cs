using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Resources;
using static Thornvale.Client.Analytics.AwakeningEvents;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.Awakening;

/// <summary>Awakens a hero step by step, for dust. He needs a star for each step.</summary>
public sealed class HeroesAwakeningPanel(HeroesScene heroesScene, AwakeningService service, HeroCollectionService heroes, RegionService regions,
    ApplicationNavigation navigation, WindowStack windowStack, SignalBus signalBus, IServerClock clock,
    AnalyticsManager analytics, WebViewHelp help, Gamestate gamestate, GameConfig config) : SelectableModelBase, IHeroPanel, IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum HighlightType { NONE, DUST, STATS }

    readonly ButtonConfig _awakeButton = new() { Label = "heroes.awake.awake_button", Appearance = ButtonConfig.AppearanceType.PURCHASE },
        _mixerButton = ButtonConfigHelper.Default("heroes.buttons.level_mixer"),
        _upgradeButton = ButtonConfigHelper.Default("heroes.buttons.upgrade_panel");
    /// <summary>He has just been celebrated, and the player will hear what it gives.</summary>
    bool _awakened;

    public IReadOnlyList<Mode> Modes => [Mode.AWAKENING];
    public Currency[] Currencies => Hero is { } hero ? [.. config.AwakeningCostConfig.GetCurrencyTypesFor(hero)] : [];
    public CustomActionBottomBar BottomBar => field ??= new(nameof(HeroesAwakeningPanel), navigation, analytics,
        new(OpenMixer, _mixerButton), new(PerformAwake, _awakeButton, OnAwakeDisabledClick), new(UpgradeRank, _upgradeButton));
    object IHeroPanel.BottomBar => BottomBar;
    public WebContent WebContent { get; } = new WebContent(help).SetTargetContent(WebViewHelpContent.AWAKE);

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => heroes.GetCreature(HeroId);
    /// <summary>What each step gives; nothing before the server has told.</summary>
    public IReadOnlyList<AwakeningStatModifier>? AwakeningStatModifications { get; private set; }

    /// <summary>What the next step takes; nothing when there is none.</summary>
    public IReadOnlyList<GameItem> Cost => Hero is { } hero && config.AwakeningCostConfig.GetCostFor(hero) is { } cost
        ? [new() { Name = cost.GetStarDustName(hero.Color), Amount = cost.StarDust }, new() { Name = cost.GetMoonDustName(), Amount = cost.MoonDust }]
        : [];
    public int Owned(GameItem item) => gamestate.GameItems.GetAmount(item.Name);

    public bool HasReachedMaxAwakening => Cost.Count == 0;
    public bool HasEnoughAscension => Hero is { } hero && hero.Awakening < hero.Ascension;
    bool CanAfford => Cost.All(item => Owned(item) >= item.Amount);

    // Lessons

    public HighlightType Highlight { get; private set; }
    /// <summary>Nothing distracts from a lesson.</summary>
    public bool BlockInformationWindows { get; set; }
    public Action? OnAwakeStarted { get; set; }
    public Action? OnAwakeRefused { get; set; }
    public Action? OnAwakeSummary { get; set; }

    public void PointAtAwake(bool on)
    {
        if (on) BottomBar.HighlightButton(BottomBar.ActionButtons.ToList().FindIndex(button => button.Config == _awakeButton));
        else BottomBar.CleanHighlight();
    }

    public void SetHighlightMode(HighlightType mode)
    {
        Highlight = mode;
        OnChange?.Invoke();
    }

    // What the player sees

    public void Initialize(HeroPlace place)
    {
        if (place.HeroId != HeroId) (AwakeningStatModifications, _awakened) = (null, false);
        HeroId = place.HeroId;
        Report(AwakeningAction.view);
        ValidateState();
        LoadStatModifications().Forget();
    }

    public override void Selected() => DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(ValidateState));

    async Task LoadStatModifications()
    {
        int heroId = HeroId;
        var steps = await service.GetAwakeningStatModifications(heroId, CancelOnDeselect());
        if (heroId != HeroId) return;
        AwakeningStatModifications = steps;
        OnChange?.Invoke();
        if (_awakened) await ShowSummary();
    }

    void ValidateState()
    {
        _awakeButton.Visible = _mixerButton.Visible = HasEnoughAscension && !HasReachedMaxAwakening;
        _awakeButton.Enabled = CanAfford;
        _upgradeButton.Visible = !HasEnoughAscension && !HasReachedMaxAwakening;
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    public async Task OpenInfoWindow()
    {
        if (BlockInformationWindows || Hero is not { } hero || AwakeningStatModifications is not { } steps) return;
        analytics.Send(analytics.HelpEvents.HelpWindowEvent(HelpEvents.HelpAction.View, "Awake_info"));
        await windowStack.Ask(new HeroesAwakeningInfoWindow(windowStack, hero, steps));
        analytics.Send(analytics.HelpEvents.HelpWindowEvent(HelpEvents.HelpAction.Close, "Awake_info"));
    }

    async Task ShowSummary()
    {
        _awakened = false;
        OnAwakeSummary?.Invoke();
        if (Hero is not { } hero) return;
        var gained = AwakeningService.OfLastStep(hero, AwakeningStatModifications ?? []);
        await windowStack.Ask(new HeroesAwakeningSummaryWindow(windowStack, hero, gained));
    }

    // What the player does

    public async Task<Result> PerformAwake()
    {
        OnAwakeStarted?.Invoke();
        Report(AwakeningAction.awake);
        _awakened = false; // whoever goes on at once doesn't wait for what the last step gave
        var result = await service.PerformAwakening(HeroId);
        if (result.Success && Hero is { } hero)
        {
            _awakened = true;
            if (!await heroesScene.Celebrate(new(hero, HeroCelebration.Occasion.AWAKENING))) _awakened = false;
        }
        else OnAwakeRefused?.Invoke();
        return result;
    }

    void OnAwakeDisabledClick()
    {
        if (CanAfford) return;
        Report(AwakeningAction.not_enough_stardust);
        ShowAcquireDustWindow(Cost);
    }

    public void OnIngredientClick(GameItem item)
    {
        if (!BlockInformationWindows) ShowAcquireDustWindow([item]);
    }

    void ShowAcquireDustWindow(IReadOnlyList<GameItem> needed)
    {
        var mixer = new LinkButton("heroes.awake.find_popup.mixer", "feature_mixer", () => OpenStarDustMixer(needed));
        var maps = needed.Select(item => MapOf(item.Name)).OfType<string>().Distinct()
            .Select(map => new LinkButton(LocalizationHelper.RegionName(map), $"realm_{map}", () => OpenMap(map)));
        windowStack.Push(new MissingElementWindow(windowStack, "heroes.awake.find_popup.header", "heroes.awake.find_popup.label", [mixer, .. maps])).Forget();
    }

    Task OpenMixer()
    {
        OpenStarDustMixer(Cost);
        return Task.CompletedTask;
    }

    /// <summary>For what is missing. Small dust is made of rainbow dust, the rest of smaller dust.</summary>
    void OpenStarDustMixer(IReadOnlyList<GameItem> needed)
    {
        var dust = (needed.FirstOrDefault(item => Owned(item) < item.Amount) ?? needed[0]).Name;
        navigation.OpenMixer(new(DustUtils.IsDustSmall(dust) ? MixersFeatureParameters.Type.DUST_RAINBOW : MixersFeatureParameters.Type.DUST_SIZE, dust));
    }

    /// <summary>The rift where the dust falls; neutral dust falls nowhere.</summary>
    string? MapOf(string dust)
    {
        var map = AwakeningHelper.GetDustForStardust(dust).ToString().ToLowerInvariant();
        return regions.GetRegion(map, Difficulty.NORMAL) == null ? null : map;
    }

    void OpenMap(string map)
    {
        if (regions.GetRegion(map, Difficulty.NORMAL) is { Unlocked: true } rift && rift.IsOpened(clock.CurrentServerTime))
            navigation.OpenHexMap(new(map, Difficulty.NORMAL));
        else navigation.OpenDungeonMap();
    }

    Task UpgradeRank()
    {
        Report(AwakeningAction.too_low_level);
        return heroesScene.OpenAdvancedDetailsAsync(HeroId);
    }

    void Report(AwakeningAction action)
    {
        if (Hero is { } hero) analytics.Send(analytics.AwakeningEvents.AwakeningEvent(action, hero));
    }
}
