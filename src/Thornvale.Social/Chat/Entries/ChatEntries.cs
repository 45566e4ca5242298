using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Players;
using Thornvale.Core.Net.Rest;
using static Thornvale.Core.Model.State.TextMessageType;

namespace Thornvale.Social.Chat;

/// <summary>Decides how each message is shown.</summary>
public sealed class ChatEntries(IUserAccount account, GuildsService guilds, ActiveFeaturesService features, GuildWarService war,
    ChatSparring sparring, UserDetailsService users)
{
    /// <param name="canLeave">The player may follow an offer to somewhere else.</param>
    public IReadOnlyList<ChatEntry> Create(IReadOnlyList<ChatMessage> messages, int chosen, bool canLeave)
    {
        var canBlock = features.IsFeatureActive(Features.BLOCK_CHAT_USER);
        return [.. messages.Select(message => Create(message, message.Id == chosen, canBlock, canLeave))];
    }

    ChatEntry Create(ChatMessage message, bool isChosen, bool canBlock, bool canLeave)
    {
        if (message is { Type: WarWinNotification, Content.WarResultInfo: { } result }) return Describe(message, result);
        if (IsNotice(message)) return new NoticeEntry(message);
        var (author, shown) = (message.Type == GuildAnnouncement ? null : message.Author, ShownBy(message));
        var isOurGuild = message.Type is >= WarFieldCaptureNotification and <= WarChatUserMessage ? message.Content.GuildId == war.GuildId : (bool?)null;
        return new SpeechEntry(message, author)
        {
            Profile = author == null ? null : ProfileOf(author),
            IsOwn = author?.UserId == account.UserId,
            IsLeader = author != null && guilds.GetMemberDetails(author.UserId)?.Rank == GuildMemberRank.LEADER,
            IsChosen = isChosen,
            CanBlock = canBlock && author != null && author.UserId != account.UserId,
            CanLeave = canLeave,
            Shown = shown,
            Gear = message.Type == InfoGearLevelUp ? message.Content.Gear : null,
            Team = message.Type == SparringTeamMessage ? message.Content.Heroes : [],
            IsOurGuild = isOurGuild,
            Mark = isOurGuild != null ? MarkOf(message) : null,
            Offer = !canLeave ? ChatOffer.NONE : message.Type == GuildAnnouncement ? ChatOffer.SEE_GUILD : sparring.OfferOf(message),
        };
    }

    /// <summary>As he is now. Until that is known he stands there as when he wrote.</summary>
    ProfileInfo ProfileOf(Member author) =>
        users.GetUserDetails(author.UserId, UserDetails.Sections.BaseInfo).BaseInfo is { Level: >= 0 } now ? now : author.Profile;

    WarResultEntry Describe(ChatMessage message, WarResultInfo result)
    {
        var isFirst = result.FirstGuildData.Id == war.GuildId;
        var (own, other) = isFirst ? (result.FirstGuildData, result.SecondGuildData) : (result.SecondGuildData, result.FirstGuildData);
        return new(message, own, other, result.Status == WarResultStatus.DRAW ? null : result.Status == WarResultStatus.FIRST_GUILD_WIN == isFirst);
    }

    /// <summary>Nobody speaks, or nobody knows who it was.</summary>
    static bool IsNotice(ChatMessage message) => message.Type switch
    {
        JoinNotification or LeaveNotification or KickNotification or AutoAdminNotification or InfoAnonymousGuildCoinsDonation or WarWinNotification => true,
        GuildAnnouncement or WarFieldCaptureNotification or InfoTitanDefeated => false,
        GuildOffer => message.Author == null && message.Content.GuildAvatar.Length == 0,
        _ => message.Author == null,
    };

    WarMark? MarkOf(ChatMessage message)
    {
        if (message.Type == WarChatUserMessage) return null;
        var (content, isOurSide) = (message.Content, message.Content.WarFieldInfo?.GuildBaseOwner == war.GuildId);
        return new(message.Type == WarAttackWinNotification ? content.PointsForVictory : content.WarPoints,
            (isOurSide ? content.WarFieldInfo?.DisplayIndexOwn : content.WarFieldInfo?.DisplayIndexOpposite) ?? 0, isOurSide,
            message.Type == WarFieldCaptureNotification ? PictureOf(content) : "");
    }

    /// <summary>As it was before it was taken.</summary>
    string PictureOf(MessageContent content)
    {
        var field = war.GetMapConfig().Tiles.Find(tile => tile.FieldId != null && tile.FieldId == content.WarFieldInfo?.InteractiveId);
        return (content.GuildId == war.GuildId ? field?.SpriteRed : field?.SpriteBlue) ?? "";
    }

    static SimpleHero? ShownBy(ChatMessage message) => message.Type switch
    {
        InfoTitanDefeated when message.Content.Creature is { } titan => InShort(titan),
        HeroEquipmentShare when message.Content.SharedHero is { } hero => InShort(hero),
        InfoOpenScroll or InfoHeroAscension or InfoFusionCompleted when message.Content.HeroId.Length > 0 =>
            new() { CreatureConfigId = message.Content.HeroId, Ascension = int.TryParse(message.Content.Ascension, out var stars) ? stars : 0 },
        _ => null,
    };

    static SimpleHero InShort(Creature hero) => new()
    {
        Id = hero.Id, CreatureConfigId = hero.CreatureConfigId, Relic = hero.Relic,
        Level = hero.Level, Ascension = hero.Ascension, Awakening = hero.Awakening, BloodStars = hero.BloodStars,
    };
}
