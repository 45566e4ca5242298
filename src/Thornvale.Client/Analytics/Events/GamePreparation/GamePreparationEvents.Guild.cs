/*
 * Builds the events of guild membership, ranks, check-ins, titan rewards, notes and rules, and of
 * the chats. The private method Guild fixes the guild category and takes the event's name; the
 * public methods chain their parameters onto its result. The global and announcement chat events
 * do not use it and so fall under the class's own category. Enums declared here give callers a
 * closed set of actions and are handed to AddParam as values, not as texts.
 */
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Contracts.Guilds;

namespace Thornvale.Client.Analytics;

/// <summary>Guilds and chats.</summary>
public sealed partial class GamePreparationEvents
{
    /// <summary>
    /// The members name the occasion of a check-in and are passed on unchanged by GuildCheckIn;
    /// their lower-case spelling is what the enum's ToString returns.
    /// </summary>
    public enum CheckInType { check_in, mission_end }
    public enum CheckInRewardsAction { Claim, View, Close }
    public enum ChestType { Individual, Guild }
    public enum SetGuildRankAction { View, Change }
    public enum AdminTransmissionAction { View, Transfer }
    public enum GuildRulesAction { View, Add, Edit, Delete }
    public enum GuildLeaderAction { ADD, EDIT, DELETE, MORE_INFO }

    public AnalyticsEvent GuildView(bool isInGuild) => Guild("guild_view").AddParam("In_guild", isInGuild);
    public AnalyticsEvent GuildJoinRequest() => Guild("join_request");
    public AnalyticsEvent GuildCancelRequest() => Guild("cancel_request");
    public AnalyticsEvent GuildJoin(bool quickJoin) => Guild("join_guild").AddParam("Quick_join", quickJoin ? "Yes" : "No");
    public AnalyticsEvent GuildLeave() => Guild("leave_guild");

    /// <summary>
    /// The cause of the removal is told by the event's name, not by a parameter: a kick by the
    /// server is "kick_out_inactivity", any other "kick_out_guild". Counting all removals means
    /// adding up both names.
    /// </summary>
    public AnalyticsEvent GuildKickedOut(ContentWindowAction action, bool isKickedByServer) =>
        Guild(isKickedByServer ? "kick_out_inactivity" : "kick_out_guild").AddParam("Action", action);

    /// <summary>
    /// Sends the same parameters as GuildEdit under another name. In both the type is cast to
    /// object, which steers the choice of AddParam overload, so keep the two alike.
    /// </summary>
    public AnalyticsEvent GuildCreate(GuildType type, string language) =>
        Guild("guild_create").AddParam("Type", (object)type).AddParam("Language", language);

    public AnalyticsEvent GuildEdit(GuildType type, string language) =>
        Guild("guild_edit").AddParam("Type", (object)type).AddParam("Language", language);

    public AnalyticsEvent GuildAcceptRequest() => Guild("accept_request");
    public AnalyticsEvent GuildRejectRequest() => Guild("decline_request");
    public AnalyticsEvent GuildKickOutMember(int memberId) => Guild("kick_out_member").AddParam("Member_id", memberId);

    public AnalyticsEvent GuildKickOutMessage(string message, int memberId) =>
        Guild("kick_out_message").AddParam("Member_id", memberId).AddParam("Message", message);

    public AnalyticsEvent GuildCheckIn(CheckInType checkInType) => Guild("check_in").AddParam("Type", checkInType);
    public AnalyticsEvent GuildCheckInRewardAction(CheckInRewardsAction action) => Guild("daily_guild_reward").AddParam("Action", action);
    public AnalyticsEvent GuildCheckInInfoView() => Guild("banners_info");
    public AnalyticsEvent GuildChatOpen() => Guild("guild_chat");

    /// <summary>
    /// The flag becomes one of two texts, so the receiver sees "our_profile" or "other_players" and
    /// no boolean.
    /// </summary>
    public AnalyticsEvent GuildFightProfileView(bool isOurPlayer) =>
        Guild("profile_view").AddParam("Type", isOurPlayer ? "our_profile" : "other_players");

    public AnalyticsEvent TitanRewardView() => Guild("titan_reward");

    public AnalyticsEvent TitanRewardOpen(int tier, int titanLevel, string titanId, ChestType chestType) =>
        Guild("titan_fight_reward").AddParam("Chest_type", chestType).AddParam("Tier", tier).AddParam("Level", titanLevel)
            .AddParam("Titan_id", titanId);

    /// <summary>
    /// Member and admin each have an id and a rank of the same types, so swapped arguments would
    /// compile and report the change the wrong way round.
    /// </summary>
    public AnalyticsEvent SetGuildRank(SetGuildRankAction action, int memberId, Gender memberGender, GuildMemberRank memberRank, int adminId,
        GuildMemberRank adminRank) =>
        Guild("set_guild_rank").AddParam("Action", action).AddParam("Member_id", memberId).AddParam("Gender", memberGender)
            .AddParam("Member_rank", memberRank).AddParam("Admin_id", adminId).AddParam("Admin_rank", adminRank);

    /// <summary>
    /// Rank is the rank whose limit was reached, while Member_rank is the one passed for the
    /// member; the two may differ.
    /// </summary>
    public AnalyticsEvent ReachedGuildRankLimit(GuildMemberRank limitedRank, int memberId, GuildMemberRank memberRank, int adminId,
        GuildMemberRank adminRank) =>
        Guild("guild_rank_limit").AddParam("Rank", limitedRank).AddParam("Member_id", memberId).AddParam("Member_rank", memberRank)
            .AddParam("Admin_id", adminId).AddParam("Admin_rank", (object)adminRank);

    public AnalyticsEvent AdminTransmission(AdminTransmissionAction action, int memberId, GuildMemberRank memberRank, int adminId) =>
        Guild("guild_admin_transmission").AddParam("Action", action).AddParam("Member_id", memberId).AddParam("Member_rank", memberRank)
            .AddParam("Admin_id", adminId);

    public AnalyticsEvent GuildEventContribution(string eventId, bool isLeader, IReadOnlyDictionary<int, int> contribution) =>
        Guild("event_contribution").AddParam("Event_id", eventId).AddParam("Leader", isLeader).AddParam("Contribution", contribution);

    public AnalyticsEvent GuildHistoryView(GuildHistoryPanelTab tab) => Guild("history_view").AddParam("Tab", tab);
    public AnalyticsEvent GuildHistoryDetailsView(int memberId) => Guild("history_details").AddParam("Member_id", memberId);
    public AnalyticsEvent GuildRulesEvent(GuildRulesAction action) => Guild("rules_action").AddParam("Action", action);

    /// <summary>
    /// Only the GUILD channel gives "Guild_note"; every other channel type falls to "War_note". A
    /// new kind of channel with leader notes would be reported as war until it gets a case of its
    /// own.
    /// </summary>
    public AnalyticsEvent LeaderNoteAction(GuildLeaderAction action, GuildMemberRank rank, ChatChannelType channelType) =>
        Guild("lider_note_action").AddParam("Action", action).AddParam("Where", channelType == ChatChannelType.GUILD ? "Guild_note" : "War_note")
            .AddParam("Admin_rank", (object)rank);

    /// <summary>
    /// Language and channel form one room name, so "en" and 3 give "en_3".
    /// </summary>
    public AnalyticsEvent GlobalChatEvent(string language, int channel) => CreateEvent("chat_global").AddParam("Room", $"{language}_{channel}");

    public AnalyticsEvent AnnouncementChatEvent(string action) => CreateEvent("chat_announcement").AddParam("Action", action);

    /// <summary>
    /// Use this instead of the one-argument CreateEvent for guild events, since that one would file
    /// them under the class's own category.
    /// </summary>
    AnalyticsEvent Guild(string name) => CreateEvent(EventCategories.GUILD, name);
}
