using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Thornvale.Maps.Regions;

namespace Thornvale.Maps.Dungeons;

/// <summary>The dungeons, and the rifts that open on some days only: which are open, and what a click on one does.</summary>
public sealed class DungeonMapPanel(
    GameConfig config,
    RegionService regionService,
    FeatureGuide guide,
    ApplicationNavigation navigation,
    WindowStack windowStack,
    ToastManager2 toastManager,
    IServerClock clock,
    Func<ClosedRiftWindow2> createClosedRiftWindow) : IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum HighlightType { NONE, SCROLL_TO_AWAKENING_RIFTS, AWAKENING_RIFTS }

    public event Action? OnChange;
    public event Action? OnHighlightChanged;
    public event Action? OnUnlockTrigger;

    /// <summary>The rift that the player may pay for. It opens before his eyes also when he has been there before.</summary>
    string _offered = "";

    public Dictionary<string, RegionState> Regions { get; } = [];
    public HighlightType Highlight { get; private set; }

    /// <summary>A lesson shows by itself what has opened.</summary>
    public bool DontUnlockOnShow { get; private set; }

    public void Refresh()
    {
        Regions.Clear();
        foreach (var map in config.HexMapsConfig.HexMaps.Where(map => map.MapType == MapType.DUNGEON))
        {
            if (regionService.GetRegion(map.Id, Difficulty.NORMAL) is not { } region) continue;
            Regions[map.Id] = new()
            {
                Region = region,
                RegionsLockStatus = !region.Unlocked ? RegionsLockStatus.Locked
                    : region.Visited && map.Id != _offered || !IsOpen(region) ? RegionsLockStatus.Unlocked
                    : RegionsLockStatus.ToUnlock,
            };
        }
        OnChange?.Invoke();
    }

    bool IsOpen(Region region) => region.IsOpened(clock.CurrentServerTime);
    bool IsRift(string mapId) => regionService.GetStarDusts(mapId).Length > 0;

    /// <summary>Whether stars have earned a chest there. Nobody waits for a rift's next day to open it.</summary>
    public bool HasChest(string mapId) => regionService.HasChest(mapId, Difficulty.NORMAL);

    public Task SelectRegion(string mapId)
    {
        if (!Regions.TryGetValue(mapId, out var state)) return Toast("region.toasts.region_locked");
        if (!state.Region.Unlocked) return IsRift(mapId) ? Toast($"region.toasts.{mapId}") : ShowLockedWindow(mapId);
        if (!IsOpen(state.Region) && !HasChest(mapId)) return OfferToOpen(mapId, state.Region);
        return Enter(mapId);
    }

    Task Toast(string key, params string[] parameters)
    {
        toastManager.Show(new Toast { Description = key, DescriptionParameters = parameters });
        return Task.CompletedTask;
    }

    async Task Enter(string mapId)
    {
        if (!IsRift(mapId) && !await guide.Introduce(RegionContents.ConvertToContentType(mapId, Difficulty.NORMAL),
            windows => FeatureAvailabilityWindowHelper.CreateRiftUnlockedWindow(windows, mapId))) return;
        navigation.OpenHexMap(new HexSceneParameters(mapId, Difficulty.NORMAL));
    }

    public void MarkRegionsAsVisited(string mapId) => regionService.VisitRegion(mapId, Difficulty.NORMAL);

    /// <summary>The battle that opens it is shown on the campaign's map.</summary>
    async Task ShowLockedWindow(string mapId)
    {
        var window = FeatureAvailabilityWindowHelper.CreateRiftLockedWindow(windowStack, mapId);
        if (await windowStack.Ask(window) != ConfirmWindow2.ActionType.OPTION_2) return;
        if (regionService.TryGetUnlockHex(mapId, Difficulty.NORMAL, out var unlock)) await navigation.OpenRegionMapAsync(BattleType.HEX_MAP, unlock.MapId);
    }

    async Task OfferToOpen(string mapId, Region rift)
    {
        var window = createClosedRiftWindow();
        window.Setup(mapId, rift.StartTimestamp);
        _offered = mapId;
        try
        {
            if (await windowStack.Ask(window) != ClosedRiftWindow2.Action.UNLOCKED) return;
            await Toast("unlocking_rifts_hc.rift_opened.toast", $"region.{mapId}.name");
            OnUnlockTrigger?.Invoke();
        }
        finally { _offered = ""; }
    }

    public void SetHighlightMode(HighlightType highlight, bool dontUnlockOnShow)
    {
        if ((Highlight, DontUnlockOnShow) == (highlight, dontUnlockOnShow)) return;
        (Highlight, DontUnlockOnShow) = (highlight, dontUnlockOnShow);
        OnHighlightChanged?.Invoke();
    }

    public void ExplicitUnlockRegions()
    {
        DontUnlockOnShow = false;
        OnUnlockTrigger?.Invoke();
    }
}
