namespace Thornvale.Client.Services.Maps;

/// <summary>The pictures and names of what places on the maps open.</summary>
public static class ContentIcons
{
    static readonly Dictionary<string, (string Icon, string Label)> Contents = new()
    {
        [TileTags.UnlockMarket] = ("feature_market", "lobby.label.market"),
        [TileTags.UnlockArena] = ("feature_training", "lobby.label.training"),
        [TileTags.UnlockGuild] = ("feature_guild", "functionalities_locked.guilds.window_title"),
        [TileTags.UnlockQuest] = ("feature_missions", "functionalities_locked.quests.window_title"),
        [TileTags.UnlockDungeon1] = ("feature_dungeons", "functionalities_locked.goliath_rift.window_title"),
        [TileTags.UnlockDungeon2] = ("feature_dungeons", "functionalities_locked.phoenix_rift.name"),
        [TileTags.UnlockDungeon3] = ("feature_dungeons", "functionalities_locked.witchs_rift.name"),
        [TileTags.UnlockPvP] = ("feature_pvp", "lobby.label.pvp"),
        [TileTags.UnlockCrystalium] = ("feature_arena", "functionalities_locked.crystalium.name"),
        [TileTags.UnlockAwakening] = ("feature_awakening", "functionalities_locked.awakening.name"),
        [TileTags.UnlockDragons] = ("feature_nest", "functionalities_locked.dragons.window_title"),
    };

    /// <summary>That of the first tag which has one.</summary>
    public static string? GetIcon(IEnumerable<string>? tags) => Find(tags).Icon;

    /// <summary>The key of its name.</summary>
    public static string GetLabel(IEnumerable<string>? tags) => Find(tags).Label ?? "";

    static (string? Icon, string? Label) Find(IEnumerable<string>? tags) =>
        tags?.Select(tag => Contents.GetValueOrDefault(tag)).FirstOrDefault(content => content.Icon != null) ?? default;
}
