/*
 * Models a chat message with its channel, author, kind and content. It inherits the members of
 * BaseResponseMsg, so the same class can be read as a reply.
 */
namespace Thornvale.Core.Model.State;

/// <summary>A message of a chat channel; it also comes as a reply of its own.</summary>
public class ChatMessage : BaseResponseMsg
{
    [JsonProperty("channelId")] public string ChannelId { get; set; } = "";
    [JsonProperty("id")] public int Id { get; set; }
    [JsonProperty("isDeleted")] public bool IsDeleted { get; set; }
    [JsonProperty("content")] public MessageContent Content { get; set; } = new();
    [JsonProperty("author")] public Member? Author { get; set; }
    [JsonProperty("type")] public TextMessageType Type { get; set; }
    /// <summary>
    /// Stored apart from the Timestamp of BaseResponseMsg, which it hides: code that holds the
    /// message as its base type reads the other value.
    /// </summary>
    [JsonProperty("timestamp")] public new long Timestamp { get; set; }
}

public enum TextMessageType
{
    /// <summary>
    /// As the first value it is the default, which a message keeps when its type is not given.
    /// </summary>
    Unknown,
    TextMessage,
    JoinNotification,
    LeaveNotification,
    KickNotification,
    InfoOpenScroll,
    InfoHeroAscension,
    InfoGearLevelUp,
    InfoTitanDefeated,
    InfoFusionCompleted,
    GuildOffer,
    GuildAnnouncement,
    InfoGuildCoinsDonation,
    InfoAnonymousGuildCoinsDonation,
    AutoAdminNotification,
    WarFieldCaptureNotification,
    WarDefenceWinNotification,
    WarAttackWinNotification,
    WarWinNotification,
    WarChatUserMessage,
    SparringTeamMessage,
    SparringResultMessage,
    HeroEquipmentShare,
}
