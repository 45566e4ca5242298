using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

/// <summary>A message from the game's team, a guild or another player.</summary>
public class DeveloperMessage
{
    public int Id { get; set; }
    public long Timestamp { get; set; }
    public DeveloperMessageDetails Details { get; set; } = new();
    public bool Read { get; set; }
}

[JsonConverter(typeof(DeveloperMessageDetailsConverter))]
public class DeveloperMessageDetails
{
    public virtual DeveloperMessageType Type => DeveloperMessageType.DEFAULT;
    public string Graphic { get; set; } = "";
    public string Title { get; set; } = "";
    public string Content { get; set; } = "";
}

public class GuildOfferDeveloperMessageDetails : DeveloperMessageDetails
{
    public override DeveloperMessageType Type => DeveloperMessageType.GUILD_OFFER;
    public string BannerUrl { get; set; } = "";
    public string AuthorName { get; set; } = "";
    public List<RewardItem> Rewards { get; set; } = [];
    public string RewardTitle { get; set; } = "";
    public string GuildName { get; set; } = "";
}

public class GiftReceivedDeveloperMessageDetails : DeveloperMessageDetails
{
    public override DeveloperMessageType Type => DeveloperMessageType.GIFT_RECEIVED;
    public int SenderId { get; set; }
    public string SenderNick { get; set; } = "";
    public bool IsAnonymous { get; set; }
    public string BannerUrl { get; set; } = "";
    public List<RewardItem> Rewards { get; set; } = [];
    public string RewardTitle { get; set; } = "";
}

public enum DeveloperMessageType { DEFAULT, GUILD_OFFER, GIFT_RECEIVED }

sealed class DeveloperMessageDetailsConverter : VariantConverter<DeveloperMessageDetails>
{
    protected override DeveloperMessageDetails Create(JObject json, Type declaredType) =>
        Enum.TryParse(json["Type"]?.ToString(), out DeveloperMessageType type) ? type switch
        {
            DeveloperMessageType.GUILD_OFFER => new GuildOfferDeveloperMessageDetails(),
            DeveloperMessageType.GIFT_RECEIVED => new GiftReceivedDeveloperMessageDetails(),
            _ => new(),
        } : new();
}
