namespace Thornvale.Server.Maps;

/// <summary>Opens parts of the game, regions and difficulties.</summary>
public static class Unlocks
{
    /// <summary>What a place on the map opens: a part of the game, and the maps that belong to it.</summary>
    static readonly Dictionary<string, (ContentType Content, string[] Maps)> ByTag = new()
    {
        [TileTags.UnlockQuest] = (ContentType.QUEST, []),
        [TileTags.UnlockArena] = (ContentType.ARENA, []),
        [TileTags.UnlockGuild] = (ContentType.GUILD, []),
        [TileTags.UnlockMarket] = (ContentType.MARKET, []),
        [TileTags.UnlockPvP] = (ContentType.PVP_INFO, []),
        [TileTags.UnlockCrystalium] = (ContentType.PVP_CRYSTALIUM, []),
        [TileTags.UnlockDragons] = (ContentType.DRAGONS, []),
        [TileTags.UnlockDungeon1] = (ContentType.DUNGEONS, ["ashen_woods"]),
        [TileTags.UnlockDungeon2] = (ContentType.DUNGEONS, ["profaned_grove"]),
        [TileTags.UnlockDungeon3] = (ContentType.DUNGEONS, ["witch_rift"]),
        [TileTags.UnlockAwakening] =
            (ContentType.AWAKENING, ["moondust", "stardust_red", "stardust_green", "stardust_blue", "stardust_yellow", "stardust_purple"]),
    };

    /// <summary>Those that somebody on the client's side waits for; a notice of any other would stay for ever.</summary>
    static readonly ContentType[] Announced =
    [
        ContentType.QUEST, ContentType.ARENA, ContentType.GUILD, ContentType.MARKET, ContentType.PVP_INFO, ContentType.DRAGONS, ContentType.DUNGEONS,
    ];

    public static void Open(this PlayerRequest player, IEnumerable<string> tileTags)
    {
        foreach (var tag in tileTags)
        {
            if (!ByTag.TryGetValue(tag, out var opened)) continue;
            player.Open(opened.Content);
            foreach (var map in opened.Maps) player.OpenRegion(map, Difficulty.NORMAL);
        }
    }

    public static void Open(this PlayerRequest player, ContentType content)
    {
        if (player.State.OnBoardProgress.IsUnlocked(content)) return;
        player.Change(s => s.OnBoardProgress).UnlockedContents.Add(content);
        if (Announced.Contains(content))
            player.Notify(new NewContentNotificationDetails { Type = NotificationType.NEW_CONTENT_UNLOCKED, ContentType = content });
    }

    public static void OpenRegion(this PlayerRequest player, string mapId, Difficulty difficulty)
    {
        if (player.ChangeRegions(difficulty).GetRegion(mapId) is { } region) region.Unlocked = true;
    }

    /// <summary>A difficulty never opens without a region to play, nor without the lesson that shows it.</summary>
    public static void Open(this PlayerRequest player, Difficulty difficulty)
    {
        if (player.State.Commander.UnlockedDifficulties.Contains(difficulty)) return;
        player.Change(s => s.Commander).UnlockedDifficulties.Add(difficulty);
        player.OpenRegion(player.Config.RegionsMapConfig[0].MapId, difficulty);
        player.Open(difficulty switch
        {
            Difficulty.HARD => ContentType.DIFFICULTY_HARD,
            Difficulty.BRUTAL => ContentType.DIFFICULTY_BRUTAL,
            _ => ContentType.DIFFICULTY_INFERNO,
        });
    }

    public static PlayerRegionsMap Regions(this Gamestate state, Difficulty difficulty) => difficulty switch
    {
        Difficulty.HARD => state.HardRegions,
        Difficulty.BRUTAL => state.BrutalRegions,
        Difficulty.INFERNO => state.InfernoRegions,
        _ => state.NormalRegions,
    };

    public static PlayerRegionsMap ChangeRegions(this PlayerRequest player, Difficulty difficulty) => difficulty switch
    {
        Difficulty.HARD => player.Change(s => s.HardRegions),
        Difficulty.BRUTAL => player.Change(s => s.BrutalRegions),
        Difficulty.INFERNO => player.Change(s => s.InfernoRegions),
        _ => player.Change(s => s.NormalRegions),
    };
}
