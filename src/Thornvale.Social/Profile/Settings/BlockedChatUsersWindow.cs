using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Players;

namespace Thornvale.Social.Profile;

/// <summary>Those of whom the player reads nothing, and the way back for them.</summary>
public sealed class BlockedChatUsersWindow(WindowStack windows, ChatService chat, UserDetailsService users, AnalyticsManager analytics)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<BlockedUserItem> Items =>
        [.. chat.BlockedUsers.Select(id => new BlockedUserItem(id, users.GetUserDetails(id, UserDetails.Sections.BaseInfo).BaseInfo!))];

    public override void Selected()
    {
        users.OnUserDetailsUpdated += Update;
        DisposeOnDeselect(new GenericDisposable(() => users.OnUserDetailsUpdated -= Update));
    }

    /// <summary>He leaves the list at once, and comes back if the server refuses.</summary>
    public async Task<Result> Unblock(int userId)
    {
        analytics.Send(analytics.SettingsEvents.ChatIgnoreEvent(
            SettingsEvents.ChatIgnoreAction.Unblock, "", $"{userId}", SettingsEvents.ChatIgnoreMessageType.Settings, "Settings"));
        var unblocking = chat.UnblockUser(userId);
        OnChange?.Invoke();
        var result = await unblocking;
        OnChange?.Invoke();
        return result;
    }

    public Task Close() => windows.Close(this);

    void Update(int userId, UserDetails details)
    {
        if (chat.BlockedUsers.Contains(userId)) OnChange?.Invoke();
    }
}

public sealed record BlockedUserItem(int UserId, UserDetailsBaseInfo Player);
