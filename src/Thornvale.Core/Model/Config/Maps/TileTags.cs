namespace Thornvale.Core.Model.Config;

/// <summary>The tags of tiles that the client knows.</summary>
public static class TileTags
{
    public const string ContentFinished = "ContentFinished";

    /// <summary>A hand leads newcomers there.</summary>
    public const string Hand = "hand";

    /// <summary>A word is said of it when the player comes there.</summary>
    public const string Crossroads = "crossroads", Awakening = "awakening";

    public const string UnlockQuest = "UnlockQuest";
    public const string UnlockArena = "UnlockArena";
    public const string UnlockGuild = "UnlockGuild";
    public const string UnlockMarket = "UnlockMarket";
    public const string UnlockDungeon1 = "UnlockDungeon1";
    public const string UnlockDungeon2 = "UnlockDungeon2";
    public const string UnlockDungeon3 = "UnlockDungeon3";
    public const string UnlockPvP = "UnlockPvP";
    public const string UnlockCrystalium = "UnlockCrystalium";
    public const string UnlockAwakening = "UnlockAwakening";
    public const string UnlockDragons = "UnlockDragons";
}
