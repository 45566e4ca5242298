namespace Thornvale.Client.Services.Maps;

/// <summary>Which regions, dungeons and rifts are open to the player, how the others open, and what drops there.</summary>
public sealed class RegionService(
    Gamestate gamestate, GameConfig config, DifficultyService difficulties, RegionVisitMessage visit, UnlockAwakeRiftMessage unlockAwakeRift)
{
    const string LastRegion = "the_forsaken_expanse";

    /// <summary>Whose battle opens which map: the map that holds it, and the tag of its tile.</summary>
    static readonly Dictionary<string, (string MapId, string Tag)> UnlockedBy = new()
    {
        ["ashen_woods"] = ("whiteleaf_forest", TileTags.UnlockDungeon1),
        ["profaned_grove"] = ("delamere_willderness", TileTags.UnlockDungeon2),
        ["witch_rift"] = ("yukon", TileTags.UnlockDungeon3),
        ["stardust_red"] = ("caldbeck_waste", TileTags.UnlockAwakening),
        ["stardust_green"] = ("caldbeck_waste", TileTags.UnlockAwakening),
        ["stardust_blue"] = ("caldbeck_waste", TileTags.UnlockAwakening),
        ["stardust_yellow"] = ("caldbeck_waste", TileTags.UnlockAwakening),
        ["stardust_purple"] = ("caldbeck_waste", TileTags.UnlockAwakening),
        ["moondust"] = ("caldbeck_waste", TileTags.UnlockAwakening),
    };

    public void VisitRegion(string hexMapId) => VisitRegion(hexMapId, difficulties.CurrentDificulty);

    /// <summary>Tells the server that the player has seen the region; nobody waits for the answer.</summary>
    public void VisitRegion(string hexMapId, Difficulty difficulty) =>
        visit.Send(new() { HexMapId = hexMapId, Difficulty = difficulty }, _ => { });

    public bool IsUnlocked(string hexMapId, Difficulty difficulty) =>
        difficulties.IsUnlocked(difficulty) && GetRegion(hexMapId, difficulty) is { Unlocked: true };

    public Region? GetRegion(string hexMapId, Difficulty difficulty) => GetRegions(difficulty).GetRegion(hexMapId);

    /// <summary>Whether stars have earned a chest there.</summary>
    public bool HasChest(string hexMapId, Difficulty difficulty) => gamestate.NotificationCollection.CheckNotification<StarRewardNotificationDetails>(
        chest => chest.RegionId == hexMapId && chest.Difficulty == difficulty);

    /// <summary>On any of the campaign's or of the dungeons' maps, on the difficulty that the player has chosen there.</summary>
    public bool HasChest(BattleType mode) => config.HexMapsConfig.HexMaps.Exists(map =>
        map.MapType == (mode == BattleType.DUNGEON ? MapType.DUNGEON : MapType.CAMPAIGN) && HasChest(map.Id, difficulties.GetBattleModeDifficulty(mode)));

    public PlayerRegionsMap GetRegions(Difficulty difficulty) => difficulty switch
    {
        Difficulty.HARD => gamestate.HardRegions,
        Difficulty.BRUTAL => gamestate.BrutalRegions,
        Difficulty.INFERNO => gamestate.InfernoRegions,
        _ => gamestate.NormalRegions,
    };

    /// <summary>Where the player opens a closed map.</summary>
    /// <param name="unlock">The map and the difficulty to go to, and the tile there; its name is empty when the whole region counts.</param>
    public bool TryGetUnlockHex(string hexMapId, Difficulty difficulty, out (string MapId, Difficulty Difficulty, string HexName) unlock)
    {
        unlock = ("", Difficulty.UNDEFINED, "");
        var difficultyClosed = difficulty > Difficulty.NORMAL && !difficulties.IsUnlocked(difficulty);
        var (mapId, tag) = difficultyClosed ? (LastRegion, "") : UnlockedBy.GetValueOrDefault(hexMapId);
        if (config.HexMapsConfig.GetHexMapConfig(mapId) is not { } map) return false;
        var tile = map.Tiles.Find(tile => tile.Tags.Contains(tag));
        unlock = tile != null ? (mapId, Difficulty.NORMAL, tile.Name) : (mapId, difficulty - 1, "");
        return true;
    }

    public async Task<Result> UnlockAwakeRift(string hexMapId, CancellationToken cancel) =>
        await unlockAwakeRift.DecideAsync(new() { HexMapId = hexMapId }, cancel);

    public Price GetAwakeRiftUnlockPrice(string riftId) => config.RegionsMapConfig.GetRegion(riftId)?.UnlockPrice ?? default;

    public List<Region> GetAwakeRiftsUnlockedByPlayer() => [.. gamestate.NormalRegions.Where(region => region.UnlockedByPlayer)];

    public string[] GetStarDusts(string mapId) => config.RegionsMapConfig.GetRegion(mapId)?.StarDusts ?? [];

    public string[] GetGearSets(string mapId) => config.RegionsMapConfig.GetRegion(mapId)?.GearSets ?? [];
}
