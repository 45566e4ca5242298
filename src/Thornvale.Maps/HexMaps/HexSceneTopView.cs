using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps.Grind;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps;

/// <summary>A region as the player visits it: its map or the list of its battles, in a difficulty that he may change.</summary>
public sealed class HexSceneTopView(
    HexMapPanel hexMapPanel,
    GrindPanel grindPanel,
    HexMapService hexMapService,
    GameConfig config,
    Gamestate gamestate,
    RegionService regionService,
    DifficultyService difficulties,
    ApplicationNavigation navigation,
    HexBattleWindows battleWindows,
    WebViewHelp help,
    SettingsStore settings,
    ToastManager2 toasts,
    ToolTipManager2 toolTips,
    AnalyticsManager analytics,
    IOnboardingState onboarding) : SelectableModelBase, IChanges
{
    const int SetTooltipMilliseconds = 5000;

    public enum ViewType { MAP, GRIND }

    /// <summary>The campaign's regions share one.</summary>
    static readonly Dictionary<string, WebViewHelpContent> HelpPages = new()
    {
        ["ashen_woods"] = WebViewHelpContent.GOLIATH_RIFT,
        ["profaned_grove"] = WebViewHelpContent.PHOENIX_RIFT,
        ["witch_rift"] = WebViewHelpContent.RIFTS_WITCH,
        ["stardust_red"] = WebViewHelpContent.RIFTS_STARDUST_RED,
        ["stardust_green"] = WebViewHelpContent.RIFTS_STARDUST_GREEN,
        ["stardust_blue"] = WebViewHelpContent.RIFTS_STARDUST_BLUE,
        ["stardust_yellow"] = WebViewHelpContent.RIFTS_STARDUST_YELLOW,
        ["stardust_purple"] = WebViewHelpContent.RIFTS_STARDUST_PURPLE,
        ["moondust"] = WebViewHelpContent.RIFTS_MOONDUST,
    };

    public event Action? OnChange;

    public HexMapState? HexMapState { get; private set; }
    public HexMapPanel HexMapPanel => hexMapPanel;
    public GrindPanel GrindPanel => grindPanel;
    public ViewType CurrentView { get; private set; }

    /// <summary>The panel of the chosen view.</summary>
    public object CurrentPanel => CurrentView == ViewType.MAP ? hexMapPanel : grindPanel;
    public WebContent WebContent { get; } = new(help);
    public bool InTutorial => onboarding.IsActive;

    /// <summary>Whether the list of battles may be chosen: the campaign teaches its map first.</summary>
    public bool CanUseGrindMode { get; private set; }
    public IReadOnlyList<string> GearSets => regionService.GetGearSets(HexMapState!.Id);

    /// <summary>What every battle of the map may give besides gear, and the dust that any of them may give, which comes last.</summary>
    public IReadOnlyList<RewardItem> CommonRewards { get; private set; } = [];

    IReadOnlyList<BattleConfig> Battles =>
    [
        .. Map.Tiles.Where(tile => tile.Type == Field.Battle)
            .Select(tile => config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, HexMapState!.Difficulty)).OfType<BattleConfig>(),
    ];
    HexMapConfig Map => hexMapService.HexMapConfig(HexMapState!.Id)!;

    /// <summary>Those that the map can be played in, and whether the player may.</summary>
    public IEnumerable<(Difficulty Difficulty, bool Open)> Difficulties =>
        Map.AvailableInDifficulties.Select(difficulty => (difficulty, regionService.IsUnlocked(HexMapState!.Id, difficulty)));

    public async Task Initialize(HexSceneParameters region, ViewType view)
    {
        difficulties.SetUnlock(gamestate.Commander.UnlockedDifficulties, reinitialize: false); // the last battle may have opened one
        await hexMapPanel.Initialize(region.HexMapKey, region.ActiveHex);
        (HexMapState, CurrentView) = (hexMapPanel.HexMapState, view);
        grindPanel.Explore = () => SwitchViewAction(ViewType.MAP);
        grindPanel.Open(HexMapState!, region.ListedBattle.Length > 0 ? region.ListedBattle : region.ActiveHex);
        CommonRewards = FindCommonRewards();
        WebContent.SetTargetContent(HelpPages.GetValueOrDefault(region.MapId, WebViewHelpContent.EXPLORATION));
        Validate();
    }

    RewardItem[] FindCommonRewards()
    {
        var battles = Battles;
        return
        [
            .. battles.SelectMany(battle => battle.PotentialRewards).Distinct().Where(name => config.GameItemsConfig.GetCategory(name) switch
            {
                GameItemCategory.GEAR => false,
                GameItemCategory.AWAKE => true,
                _ => battles.All(battle => battle.PotentialRewards.Contains(name)),
            }).Select(config.GameItemsConfig.GetType).OfType<GameItemType>().OrderBy(item => item.Category == GameItemCategory.AWAKE).ThenBy(item => item.SortValue)
                .Select(item => new RewardItem { Name = item.Name }),
        ];
    }

    public override void Selected()
    {
        base.Selected();
        hexMapService.OnHexStateChanged += RefreshHexState;
        DisposeOnDeselect(new GenericDisposable(() => hexMapService.OnHexStateChanged -= RefreshHexState));
    }

    void RefreshHexState(HexMapKey key, HexMapState state)
    {
        if (HexMapState?.Id != key.Id || HexMapState.Difficulty != key.Difficulty) return;
        HexMapState = state;
        hexMapPanel.RefreshedHexState(state);
        grindPanel.Setup(state);
        Validate();
    }

    /// <summary>What it has kept out of the player's sight comes back.</summary>
    public void LessonOver() => RefreshHexState(new(HexMapState!.Id, HexMapState.Difficulty), HexMapState);

    void Validate()
    {
        CanUseGrindMode = Map.MapType != MapType.CAMPAIGN || Map.Tiles.Exists(tile => tile.Type == Field.Battle && HexMapState!.GetGradeCompletion(tile.Name) > 0 &&
            config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, HexMapState.Difficulty)?.Tags.Contains(BattleHexTag.UnlockGrind) == true);
        OnChange?.Invoke();
    }

    public void SwitchViewAction(ViewType view)
    {
        if (!CanUseGrindMode)
        {
            toasts.Show(new Toast { Description = "hexmap.grind.locked.description" });
            return;
        }
        CurrentView = view;
        settings.SetInt(HexMapService.ViewSetting(new(HexMapState!.Id, HexMapState.Difficulty)), (int)view);
        if (view == ViewType.GRIND)
            analytics.Send(analytics.GamePreparationEvents.OpenGrindViewClicked(Map.MapType));
        Validate();
    }

    public Task OpenRewardTooltipAction(RewardItem reward) => battleWindows.OpenDrop(reward, Battles[0]);

    /// <summary>What the whole set does, and how many stars its pieces have here.</summary>
    public void OpenSetDetailsTooltip(string setId)
    {
        var stars = Battles.Select(battle => battle.GearStars).Where(stars => stars is { Max: not 0, Min: not -1 }).ToArray();
        var (fewest, most) = (stars.Select(range => range.Min).DefaultIfEmpty().Min(), stars.Select(range => range.Max).DefaultIfEmpty().Max());
        toolTips.Show(new SetTooltip2(setId, fewest, most), SetTooltipMilliseconds);
    }

    /// <summary>Tells what opens a difficulty that is closed, everywhere or only here.</summary>
    public void RefuseDifficulty(Difficulty difficulty) =>
        toasts.Show(new Toast { Description = difficulties.IsUnlocked(difficulty) ? "hexmap.difficulty.locked" : "new_difficulty.locked" });

    public void ChangeDifficultyAction(Difficulty difficulty)
    {
        difficulties.ChangeDifficulty(difficulty);
        navigation.OpenHexMap(new HexSceneParameters(HexMapState!.Id, difficulty));
    }
}
