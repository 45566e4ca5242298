using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Promotions.Gifts;

namespace Thornvale.Guilds;

/// <summary>What can be seen of a player, and done with a member of the own guild.</summary>
public sealed class MemberWindows(WindowStack windowStack, GuildsService guilds, GuildDetails guild, UserDetailsService userDetails, LocalizationManager texts,
    ToastManager2 toasts, AnalyticsManager analytics, SendGiftService gifts, CreatureWindowManager creatureWindows,
    Func<MemberData, GuildEditMemberRankWindow> editRank)
{
    const int LongestReason = 180;

    public Task OpenProfile(int userId) => windowStack.Push(new UserInfoWindow(windowStack, userDetails, userId)
    {
        OpenHeroWindow = hero => creatureWindows.OpenGuildMemberHeroWindow(hero, CreatureWindowLocation.GUILD), GoToGifts = GiftsFor(userId),
    });

    public async Task OpenMember(MemberData member)
    {
        var answer = await windowStack.Ask(new UserInfoWindow(windowStack, userDetails, member.UserId)
        {
            OpenHeroWindow = hero => creatureWindows.OpenGuildMemberHeroWindow(hero, CreatureWindowLocation.TITAN_SUMMARY),
            Day = GetDay(member), CanBeKicked = CanKick(member.UserId), GoToGifts = GiftsFor(member.UserId),
        });
        if (answer == UserInfoWindow.Result.KICK) await Kick(member);
    }

    Action? GiftsFor(int userId) => gifts.CanSendGift(userId) ? () => gifts.Open(userId, "guild") : null;

    public bool CanEditRank(int userId) => !guilds.IsCurrentUser(userId) && guilds.IsActionPossible(GuildAction.GRANT_RANK, userId);
    public bool CanKick(int userId) => !guilds.IsCurrentUser(userId) && guilds.IsActionPossible(GuildAction.KICK_MEMBER, userId);

    public Task EditRank(MemberData member) => windowStack.Push(editRank(member));

    public Task Kick(MemberData member) => CreateFarewell(member).Ask();

    /// <summary>He is told why, if anybody writes it down.</summary>
    public InputFieldWindow CreateFarewell(MemberData member) => new(windowStack, toasts, "")
    {
        Subject = (member.UserDetailsBaseInfo, texts.GetText(LocalizationHelper.GetGuildRankLabel(member.Rank, member.RankGender))),
        HeaderIds = "guild.kicking_member.reason_header", DescriptionIds = "guild.kicking_member.reason_placeholder",
        DescriptionIdsParams = [Text.Escape(member.UserDetailsBaseInfo.Username)], MaxCharactersLimit = LongestReason, Save = reason => Kick(member.UserId, reason),
    };

    async Task<Result> Kick(int userId, string reason)
    {
        var kicked = await guilds.KickMember(userId, reason);
        if (!kicked.Success) return kicked;
        if (reason.Length > 0) analytics.Send(analytics.GamePreparationEvents.GuildKickOutMessage(reason, userId));
        analytics.Send(analytics.GamePreparationEvents.GuildKickOutMember(userId));
        return kicked;
    }

    MemberDay GetDay(MemberData member)
    {
        var userId = member.UserId;
        TitanFightSummary[] fights = [.. guild.RaidBoss?.FightHistory.AllItemsEnumerable.Where(fight => fight.PlayerId == userId && fight.EndTimestamp > 0) ?? []];
        var name = guild.RaidBoss?.Titan is { } titan
            ? $"{texts.GetText(LocalizationHelper.CreatureName(titan.CreatureConfigId))} {StringExtensions.STAR_IMAGE}{titan.Ascension}" : "";
        return new(guilds.GetCheckInCount(userId, 1, 2), name, fights.Length,
            fights.Sum(fight => fight.TitanReceiveDamage), member.LastActivityTimestamp, guilds.IsMemberOnline(userId));
    }
}
