using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Server.Maps;

/// <summary>Moves a player on over the maps: where he may go, and what he finds and opens there.</summary>
public sealed class MapProgress(Prizes prizes, Sieges sieges)
{
    /// <summary>A map that the player may enter, and his part in it.</summary>
    public sealed record Entered(PlayerRequest Player, HexMapConfig Map, Difficulty Difficulty)
    {
        string Key => $"{Map.Id}_{Difficulty}";

        public PlayerMap Past => Player.Memory<PlayerMaps>().Maps.GetValueOrDefault(Key) ?? new();

        public PlayerMap Change()
        {
            var maps = Player.Remember<PlayerMaps>().Maps;
            if (!maps.TryGetValue(Key, out var past)) maps[Key] = past = new() { LastHex = Map.StartingHexName };
            return past;
        }

        public List<StarsTierConfig> Chests =>
            Player.Config.StarsProgressConfig.Maps.Find(stars => stars.Id == Map.Id && stars.Difficulty == Difficulty)?.Tiers ?? [];

        /// <summary>The player has the stars for one that he has not opened.</summary>
        public bool HasChest => Past is { Deeds.Count: > 0 } past && past.CountStars(Map) is var stars
            && Chests.Exists(chest => chest.Stars <= stars && !past.OpenedChests.Contains(chest.Stars));
    }

    /// <summary>As the player's client reads it.</summary>
    public HexMapState Look(PlayerRequest player, string mapId, Difficulty difficulty) => Describe(Enter(player, mapId, difficulty));

    HexMapState Describe(Entered entered)
    {
        var (player, map, difficulty) = entered;
        var state = entered.Past.Describe(map, difficulty, map.AvailableInDifficulties.Where(other => IsOpen(player, map.Id, other)), entered.Chests);
        foreach (var place in entered.Past.Sieges.Keys) state.GetTileState(place)?.EnemyHealth = sieges.HealthLeft(entered, place);
        return state;
    }

    public static bool IsOpen(PlayerRequest player, string mapId, Difficulty difficulty) =>
        (difficulty == Difficulty.NORMAL || player.State.Commander.UnlockedDifficulties.Contains(difficulty)) &&
        player.State.Regions(difficulty).GetRegion(mapId) is { Unlocked: true };

    public Entered Enter(PlayerRequest player, string mapId, Difficulty difficulty)
    {
        if (player.Config.HexMapsConfig.GetHexMapConfig(mapId) is not { } map || !map.AvailableInDifficulties.Contains(difficulty))
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such map.");
        if (!IsOpen(player, mapId, difficulty)) throw new RequestRefused(ServerError.NOT_ALLOWED, "This region is still closed.");
        return new(player, map, difficulty);
    }

    /// <summary>Moves the flag. What lies on the way is picked up, and what opens there opens; a battle must be won first.</summary>
    public HexMapState Visit(PlayerRequest player, string mapId, Difficulty difficulty, string hexName)
    {
        var entered = Enter(player, mapId, difficulty);
        var (map, past) = (entered.Map, entered.Past);
        if (map.GetHexTileConfig(hexName) is not { } tile) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such place.");
        if (tile.Type == Field.Impassable || !past.CanSee(map, tile) || !past.CanReach(map, tile))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "No way leads there yet.");
        entered.Change().LastHex = hexName;
        if (tile.Type != Field.Battle && !past.Deeds.ContainsKey(hexName)) Reach(entered, tile);
        return Describe(entered);
    }

    void Reach(Entered entered, HexMapTileConfig tile)
    {
        entered.Change().Deeds[tile.Name] = new(Stars: 1);
        if (entered.Player.Config.PickItemHexActionsConfig.GetActionConfig(tile.ActionId) is { } found)
            prizes.Give(entered.Player, [new RewardItem { Name = found.GameItemName, Amount = found.Amount }]);
        Open(entered, tile);
    }

    /// <summary>What a victory opens on the map: stars, the best time, the ways beyond, and whatever the battle guards.</summary>
    /// <returns>Whether it was the first one there.</returns>
    public bool Win(PlayerRequest player, string mapId, Difficulty difficulty, string hexName, int stars, int seconds)
    {
        var entered = Enter(player, mapId, difficulty);
        var (map, past) = (entered.Map, entered.Change());
        var tile = map.GetHexTileConfig(hexName)!;
        var (before, starsBefore) = (past.Deeds.GetValueOrDefault(hexName), past.CountStars(map));
        var isRecord = before == null || before.BattleTime == 0 || seconds < before.BattleTime;
        past.Deeds[hexName] = new(Math.Max(stars, before?.Stars ?? 0), isRecord ? seconds : before!.BattleTime);
        past.Sieges.Remove(hexName);
        if (before != null && isRecord) AnnounceRecord(player, hexName);
        CountStars(entered, starsBefore);
        if (before != null) return false;
        Open(entered, tile);
        return true;
    }

    /// <summary>The world has grown: what the player has done in it opens the new maps, too.</summary>
    public static void OpenAgain(PlayerRequest player, Difficulty difficulty)
    {
        foreach (var entered in player.Config.HexMapsConfig.HexMaps.Select(map => new Entered(player, map, difficulty)))
            foreach (var tile in entered.Map.Tiles.Where(tile => entered.Past.Deeds.ContainsKey(tile.Name))) Open(entered, tile);
    }

    /// <summary>What a place guards that the player has won or reached.</summary>
    static void Open(Entered entered, HexMapTileConfig tile)
    {
        var (player, map, difficulty) = entered;
        player.Open(tile.Tags);
        if (player.Config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, difficulty)?.Tags.Contains(BattleHexTag.UnlockRegion) == true)
            OpenNext(player, map.Id, difficulty);
    }

    /// <summary>Opens a chest for stars.</summary>
    public (HexMapState State, List<RewardItem> Prizes) OpenChest(PlayerRequest player, string mapId, Difficulty difficulty, int stars)
    {
        var entered = Enter(player, mapId, difficulty);
        if (entered.Chests.Find(chest => chest.Stars == stars) is not { } chest) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such chest.");
        if (entered.Past.CountStars(entered.Map) < stars) throw new RequestRefused(ServerError.NOT_ALLOWED, "This chest takes more stars.");
        if (entered.Past.OpenedChests.Contains(stars)) throw new RequestRefused(ServerError.LIMIT_REACHED, "This chest is empty.");
        entered.Change().OpenedChests.Add(stars);
        return (Describe(entered), prizes.Give(player, chest.Rewards));
    }

    static void CountStars(Entered entered, int before)
    {
        var (player, map, difficulty) = entered;
        var now = entered.Past.CountStars(map);
        if (now > before) player.Change(s => s.Commander).BattleStars += now - before;
        if (player.ChangeRegions(difficulty).GetRegion(map.Id) is { } region)
        {
            region.CompletedGrades = now;
            region.TotalGrades = map.CountStars();
            region.Progress = (float)now / region.TotalGrades;
        }
    }

    static void AnnounceRecord(PlayerRequest player, string hexName)
    {
        player.Withdraw<NewTimeRecordNotificationDetails>(notice => notice.HexTileId == hexName);
        player.Notify(new NewTimeRecordNotificationDetails { Type = NotificationType.NEW_TIME_RECORD, HexTileId = hexName });
    }

    /// <summary>The region after this one; after the last, the next difficulty.</summary>
    static void OpenNext(PlayerRequest player, string mapId, Difficulty difficulty)
    {
        var campaign = player.Config.RegionsMapConfig.FindAll(region =>
            player.Config.HexMapsConfig.GetHexMapConfig(region.MapId) is { MapType: MapType.CAMPAIGN });
        var next = campaign.FindIndex(region => region.MapId == mapId) + 1;
        if (next < campaign.Count) player.OpenRegion(campaign[next].MapId, difficulty);
        else if (difficulty < Difficulty.INFERNO) player.Open(difficulty + 1);
    }
}
