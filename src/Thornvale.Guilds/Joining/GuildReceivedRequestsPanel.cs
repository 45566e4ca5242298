using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;

namespace Thornvale.Guilds;

/// <summary>Who asks to join the player's guild. Those for whom there is no room any more stand below a line.</summary>
public sealed class GuildReceivedRequestsPanel(GuildsService guilds, GuildDetails guild, UserDetailsService userDetails, MemberWindows windows,
    GuildSettings settings, InGameNotificationsService notifications, AnalyticsManager analytics) : GuildPanelBase(guilds, userDetails), IGuildPanel
{
    public Guild Guild => guild.ToGuild();
    public IReadOnlyList<MemberData> Requests { get; private set; } = [];
    /// <summary>So many of them still find a place. Computed members make way, unless they lead the guild.</summary>
    public int FreePlaces => Math.Max(0, guild.MaxMembers - guild.MembersIds.Count(id => id > 0 || id == guild.AdminUserId));

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.RECEIVED_REQUESTS;

    public override void Selected()
    {
        ClearNews();
        base.Selected();
        ValidateState();
    }

    public override void Deselected()
    {
        ClearNews();
        base.Deselected();
    }

    public Task OpenSettings() => settings.Open();
    public Task Leave() => settings.Leave();
    public Task OpenGuildMemberWindow(int userId) => windows.OpenProfile(userId);

    public async Task<Result> ResponseRequest(int userId, bool accept)
    {
        ClearNews();
        var answered = await Guilds.ResponseJoinRequest(userId, accept);
        if (answered.Success) analytics.Send(accept ? analytics.GamePreparationEvents.GuildAcceptRequest() : analytics.GamePreparationEvents.GuildRejectRequest());
        ValidateState();
        return answered;
    }

    protected override void ValidateState()
    {
        if (!Guilds.IsInGuild) return;
        Requests = [.. guild.InternalDetails.PendingRequestsIds.Select(id => Guilds.GetMemberData(id, guild))];
        NotifyChanges();
    }

    void ClearNews() => notifications.Clear(NotificationType.NEW_GUILD_JOIN_REQUEST);
}
