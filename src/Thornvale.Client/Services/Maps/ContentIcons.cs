namespace Thornvale.Client.Services.Maps;

/// <summary>The pictures of what places on the maps open.</summary>
public static class ContentIcons
{
    static readonly Dictionary<string, string> Icons = new()
    {
        [TileTags.UnlockMarket] = "feature_market",
        [TileTags.UnlockArena] = "feature_training",
        [TileTags.UnlockGuild] = "feature_guild",
        [TileTags.UnlockQuest] = "feature_missions",
        [TileTags.UnlockDungeon1] = "feature_dungeons",
        [TileTags.UnlockDungeon2] = "feature_dungeons",
        [TileTags.UnlockDungeon3] = "feature_dungeons",
        [TileTags.UnlockPvP] = "feature_pvp",
        [TileTags.UnlockCrystalium] = "feature_arena",
        [TileTags.UnlockAwakening] = "feature_awakening",
        [TileTags.UnlockDragons] = "feature_nest",
    };

    /// <summary>That of the first tag which has one.</summary>
    public static string? GetIcon(IEnumerable<string> tags) => tags.Select(tag => Icons.GetValueOrDefault(tag)).FirstOrDefault(icon => icon != null);
}
