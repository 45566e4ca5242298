/*
 * Shares a hero, given by id, to a chat channel described by type, language and id.
 */
namespace Thornvale.Core.Net.Routes;

public class ShareHeroOnChatMessage : ResponseOnlyMessage<ShareHeroOnChatMessage.Request, BaseResponseMsg>
{
    public override string Name => "chat/ShareHero";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("channel_type")] public string ChannelType { get; set; } = "";
        [JsonProperty("channel_language")] public string ChannelLanguage { get; set; } = "";
        /// <summary>
        /// An integer here, unlike the string channel ids of the other chat requests.
        /// </summary>
        [JsonProperty("channel_id")] public int ChannelId { get; set; }
        [JsonProperty("hero_id")] public int HeroId { get; set; }
    }
}
