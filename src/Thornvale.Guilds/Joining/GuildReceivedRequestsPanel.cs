using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds;

/// <summary>Who asks to join the player's guild. Those for whom there is no room any more stand below a line.</summary>
public sealed class GuildReceivedRequestsPanel(GuildsService guilds, GuildDetails guild, UserDetailsService userDetails, MemberWindows windows, InGameNotificationsService notifications,
    AnalyticsManager analytics) : SelectableModelBase, IGuildPanel, IChanges
{
    public event Action? OnChange;

    public Guild Guild => guild.ToGuild();
    public IReadOnlyList<MemberData> Requests { get; private set; } = [];
    /// <summary>So many of them still find a place.</summary>
    public int FreePlaces => Math.Max(0, guild.MaxMembers - guild.MembersIds.Length);

    public bool Shows(GuildsScenePanelTab tab) => tab == GuildsScenePanelTab.RECEIVED_REQUESTS;

    public override void Selected()
    {
        ClearNews();
        guilds.OnGuildDataChanged += ValidateState;
        userDetails.OnAllUserDetailsUpdated += ValidateState;
        DisposeOnDeselect(new GenericDisposable(() =>
        {
            guilds.OnGuildDataChanged -= ValidateState;
            userDetails.OnAllUserDetailsUpdated -= ValidateState;
        }));
        ValidateState();
    }

    public override void Deselected()
    {
        ClearNews();
        base.Deselected();
    }

    public Task OpenGuildMemberWindow(int userId) => windows.OpenProfile(userId);

    public async Task<Result> ResponseRequest(int userId, bool accept)
    {
        var answered = await guilds.ResponseJoinRequest(userId, accept);
        if (answered.Success) analytics.Send(accept ? analytics.GamePreparationEvents.GuildAcceptRequest() : analytics.GamePreparationEvents.GuildRejectRequest());
        ValidateState();
        return answered;
    }

    void ValidateState()
    {
        if (!guilds.IsInGuild) return;
        Requests = [.. guild.InternalDetails.PendingRequestsIds.Select(id => guilds.GetMemberData(id, guild))];
        OnChange?.Invoke();
    }

    void ClearNews() => notifications.ClearNotification<InGameNotificationDetails>(news => news.Type == NotificationType.NEW_GUILD_JOIN_REQUEST);
}
