using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.Regions;

/// <summary>The campaign's regions in the chosen difficulty: which are open, and what a click on one does.</summary>
public sealed class RegionMapPanel(
    ApplicationNavigation applicationNavigation,
    DifficultyService difficulties,
    RegionService regionService,
    FeatureGuide guide,
    WindowStack windowStack,
    ToastManager2 toastManager,
    GameConfig config,
    ILog log) : IChanges
{
    const int MAX_STARS_AMOUNT = 21;

    public event Action? OnChange;
    public event Action? OnHighlightChanged;
    public event Action? OnExplicitUnlock;
    public event Action? OnHintedUnlocking;
    public event Action? OnAnimationDone;

    /// <summary>The player has seen what has opened.</summary>
    public event Action? OnUnlocked;

    /// <summary>In the order of the campaign.</summary>
    public OrderedDictionary<string, RegionState> Regions { get; } = [];

    /// <summary>What a lesson points at.</summary>
    public string HighlightedRegion { get; private set; } = "";

    /// <summary>The region that is shown to the player as soon as the map appears, or at once with <see cref="HintUnlocking"/>.</summary>
    public string CenterOnRegion { get; set; } = "";

    /// <summary>Clicks and changes wait while a region opens.</summary>
    public bool UnlockingInProgress
    {
        get;
        set
        {
            field = value;
            if (!value) OnUnlocked?.Invoke();
        }
    }
    public bool HintingInProgress { get; set; }

    public void TearDown() => HintingInProgress = UnlockingInProgress = false;

    public void Refresh()
    {
        Setup();
        OnChange?.Invoke();
    }

    /// <summary>Only the newest of the regions that have just opened is shown opening.</summary>
    void Setup()
    {
        Regions.Clear();
        var isNewest = true;
        foreach (var id in config.HexMapsConfig.HexMaps.Where(map => map.MapType == MapType.CAMPAIGN).Select(map => map.Id).Reverse())
        {
            if (regionService.GetRegion(id, difficulties.CurrentDificulty) is not { } region) continue;
            var status = !region.Unlocked ? RegionsLockStatus.Locked
                : isNewest && !region.Visited ? RegionsLockStatus.ToUnlock
                : RegionsLockStatus.Unlocked;
            isNewest &= status == RegionsLockStatus.Locked;
            Regions.Insert(0, id, new() { Region = region, RegionsLockStatus = status });
        }
    }

    public void SelectRegionAction(string mapId)
    {
        if (UnlockingInProgress) return;
        if (regionService.GetRegion(mapId, difficulties.CurrentDificulty) is not { } region)
        {
            log.Error($"Region not found for id: {mapId}");
            return;
        }
        if (!region.Unlocked) windowStack.Ask(CreateWindow(mapId, FeatureStatus.LOCKED)).Forget();
        else Enter(mapId).Forget();
    }

    /// <summary>The first region, where everybody begins, needs no words.</summary>
    bool WasIntroduced(ContentType content) => content == ContentType.SILVERHORN_NORMAL_FEATURE || guide.Knows(content);

    public void UnlockRegionAnimationDoneAction(string mapId)
    {
        if (!WasIntroduced(ContentOf(mapId))) Enter(mapId).Forget();
    }

    ContentType ContentOf(string mapId) => RegionContents.ConvertToContentType(mapId, difficulties.CurrentDificulty);

    async Task Enter(string mapId)
    {
        var content = ContentOf(mapId);
        if (!WasIntroduced(content) && !await guide.Introduce(content, _ => CreateWindow(mapId, FeatureStatus.UNLOCKED))) return;
        applicationNavigation.OpenHexMap(new HexSceneParameters(mapId, difficulties.CurrentDificulty));
    }

    FeatureAvailabilityWindow CreateWindow(string mapId, FeatureStatus status) => new(windowStack)
    {
        Status = status,
        MainTitleLocked = LocalizationName(mapId),
        AuxTitleLocked = "functionalities_locked.regions.window_subtitle",
        MainTitleUnlocked = LocalizationName(mapId),
        Message = $"region.{mapId}.description",
        GraphicAssetName = $"realm_{mapId}",
        Difficulty = difficulties.CurrentDificulty,
        PotentialRewards = config.StarsProgressConfig.Maps.Find(stars => stars.Id == mapId && stars.Difficulty == difficulties.CurrentDificulty)
            ?.Tiers.Find(tier => tier.Stars == MAX_STARS_AMOUNT)?.Rewards,
        FeaturesOnRegion = config.HexMapsConfig.GetHexMapConfig(mapId)?.Tiles.Where(tile => tile.Type == Field.UnlockContent)
            .ToDictionary(tile => tile.Name, tile => tile.Tags),
        Option2 = status == FeatureStatus.UNLOCKED ? ButtonConfigHelper.Ok("functionalities_locked.regions.window_unlock_button") : null,
    };

    static string LocalizationName(string mapId) => $"region.{mapId}.name";

    /// <summary>Whether stars have earned a chest there.</summary>
    public bool CanBeClaimed(string mapId) => regionService.HasChest(mapId, difficulties.CurrentDificulty);

    public void HighlightRegion(string mapId)
    {
        HighlightedRegion = mapId;
        OnHighlightChanged?.Invoke();
    }

    public void ExplicitUnlock() => OnExplicitUnlock?.Invoke();
    public void HintUnlocking() => OnHintedUnlocking?.Invoke();

    /// <summary>Names the place, since the toast may lie over another one.</summary>
    public void TellPlace(string mapId) => toastManager.Show(new Toast
    {
        Description = "functionalities_locked.functionality_location_toast", DescriptionParameters = [LocalizationHelper.RegionName(mapId)],
    });

    public void AnimationDone()
    {
        CenterOnRegion = "";
        OnAnimationDone?.Invoke();
    }
}
