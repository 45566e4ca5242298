using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Maps.HexMaps.Grind;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps;

/// <summary>A region as the player visits it: its map or the list of its battles, in a difficulty that he may change.</summary>
public sealed class HexSceneTopView(
    HexMapPanel hexMapPanel,
    GrindPanel grindPanel,
    HexMapService hexMapService,
    GameConfig config,
    RegionService regionService,
    DifficultyService difficulties,
    ApplicationNavigation navigation,
    SettingsStore settings,
    ToastManager2 toasts,
    AnalyticsManager analytics,
    IOnboardingState? onboarding = null) : SelectableModelBase
{
    public enum ViewType { MAP, GRIND }

    public event Action? OnChanged;

    public HexMapState? HexMapState { get; private set; }
    public HexMapPanel HexMapPanel => hexMapPanel;
    public GrindPanel GrindPanel => grindPanel;
    public ViewType CurrentView { get; private set; }

    /// <summary>The panel of the chosen view.</summary>
    public object CurrentPanel => CurrentView == ViewType.MAP ? hexMapPanel : grindPanel;
    public bool InTutorial => onboarding is { IsActive: true };

    /// <summary>Whether the list of battles may be chosen: the campaign teaches its map first.</summary>
    public bool CanUseGrindMode { get; private set; }
    public IReadOnlyList<string> GearSets => regionService.GetGearSets(HexMapState!.Id);

    /// <summary>Those that the map can be played in, and whether the player may.</summary>
    public IEnumerable<(Difficulty Difficulty, bool Open)> Difficulties =>
        hexMapService.HexMapConfig(HexMapState!.Id)!.AvailableInDifficulties.Select(difficulty => (difficulty, regionService.IsUnlocked(HexMapState.Id, difficulty)));

    public async Task Initialize(HexMapKey key, string activeHex, ViewType view)
    {
        await hexMapPanel.Initialize(key, activeHex);
        (HexMapState, CurrentView) = (hexMapPanel.HexMapState, view);
        grindPanel.Explore = () => SwitchViewAction(ViewType.MAP);
        grindPanel.Setup(HexMapState!);
        Validate();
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

    void Validate()
    {
        var map = hexMapService.HexMapConfig(HexMapState!.Id)!;
        CanUseGrindMode = map.MapType != MapType.CAMPAIGN || map.Tiles.Exists(tile => tile.Type == Field.Battle && HexMapState.GetGradeCompletion(tile.Name) > 0 &&
            config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, HexMapState.Difficulty)?.Tags.Contains(BattleHexTag.UnlockGrind) == true);
        OnChanged?.Invoke();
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
            analytics.Send(analytics.GamePreparationEvents.OpenGrindViewClicked(hexMapService.HexMapConfig(HexMapState.Id)!.MapType));
        Validate();
    }

    public void ChangeDifficultyAction(Difficulty difficulty)
    {
        difficulties.ChangeDifficulty(difficulty);
        navigation.OpenHexMap(new HexSceneParameters(HexMapState!.Id, difficulty));
    }
}
