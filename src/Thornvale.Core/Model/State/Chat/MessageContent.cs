/*
 * Holds the body of a chat message: MessageContentSend has the text alone, and MessageContent adds
 * what the various kinds of message show. One flat class serves them all, so members that a
 * message does not bring keep an empty string, 0, null or an empty list. ChatMessage.Type tells
 * the kind.
 */
namespace Thornvale.Core.Model.State;

/// <summary>What a player writes.</summary>
public class MessageContentSend
{
    [JsonProperty("text")] public string Text { get; set; } = "";
}

/// <summary>What a chat message shows: words, or a hero, gear, a battle, a guild.</summary>
public class MessageContent : MessageContentSend
{
    [JsonProperty("username")] public string UserName { get; set; } = "";
    [JsonProperty("userId")] public string UserId { get; set; } = "";
    [JsonProperty("avatar")] public string Avatar { get; set; } = "";
    [JsonProperty("heroId")] public string HeroId { get; set; } = "";
    [JsonProperty("scrollId")] public string ScrollId { get; set; } = "";
    /// <summary>
    /// Text here, while HeroSpotlight has its Ascension as a number.
    /// </summary>
    [JsonProperty("ascension")] public string Ascension { get; set; } = "";
    /// <summary>
    /// Null when the message brings no gear; the other nullable members work alike, so check them
    /// before use.
    /// </summary>
    [JsonProperty("gear")] public Gear? Gear { get; set; }
    [JsonProperty("creature")] public Creature? Creature { get; set; }
    /// <summary>
    /// The underscore makes the explicit name necessary, as Json.NET would not match it to
    /// SharedHero by itself.
    /// </summary>
    [JsonProperty("shared_hero")] public Creature? SharedHero { get; set; }
    [JsonProperty("shared_hero_gear")] public SharedHeroGear? SharedHeroGear { get; set; }
    [JsonProperty("guildId")] public string GuildId { get; set; } = "";
    [JsonProperty("guildName")] public string GuildName { get; set; } = "";
    [JsonProperty("guildAvatar")] public string GuildAvatar { get; set; } = "";
    [JsonProperty("guildMembersCount")] public int GuildMembersCount { get; set; }
    [JsonProperty("maxGuildMembersCount")] public int MaxGuildMembersCount { get; set; }
    [JsonProperty("amount")] public int Amount { get; set; }
    [JsonProperty("warPoints")] public int WarPoints { get; set; }
    [JsonProperty("pointsForVictory")] public int PointsForVictory { get; set; }
    [JsonProperty("warResultInfo")] public WarResultInfo? WarResultInfo { get; set; }
    [JsonProperty("warFieldInfo")] public WarFieldInfo? WarFieldInfo { get; set; }
    [JsonProperty("heroes")] public List<SimpleHero> Heroes { get; set; } = [];
    [JsonProperty("sparring_team_id")] public string SparringTeamId { get; set; } = "";
    [JsonProperty("sparring_team_expiration_timestamp")] public long SparringTeamExpirationTimestamp { get; set; }
    [JsonProperty("sparring_id")] public string SparringId { get; set; } = "";
    /// <summary>
    /// Not nullable, so a message without a result leaves the type's default value here.
    /// </summary>
    [JsonProperty("sparring_result")] public BattleStatus SparringResult { get; set; }
}

/// <summary>
/// Has no JsonProperty names, so renaming a member changes the JSON name it is read from.
/// </summary>
public class WarFieldInfo
{
    public string InteractiveId { get; set; } = "";
    public string GuildBaseOwner { get; set; } = "";
    public string Name { get; set; } = "";
    public int DisplayIndexOwn { get; set; }
    public int DisplayIndexOpposite { get; set; }
}

/// <summary>
/// Status refers to the guilds by their position here, so whoever swaps the two must also swap the
/// winner.
/// </summary>
public class WarResultInfo
{
    public WarResultGuildData FirstGuildData { get; set; } = new();
    public WarResultGuildData SecondGuildData { get; set; } = new();
    public WarResultStatus Status { get; set; }
}

public class WarResultGuildData
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public int Points { get; set; }
}

/// <summary>
/// Says nothing of the player's own guild by itself. To learn whether that guild won, find out
/// first whether its id is in FirstGuildData or SecondGuildData: FIRST_GUILD_WIN is a defeat for
/// the second.
/// </summary>
public enum WarResultStatus
{
    FIRST_GUILD_WIN,
    SECOND_GUILD_WIN,
    DRAW,
}
