using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Social.Chat;

/// <summary>The note above the guild's channel, and the other one above those of its war. Some ranks write them.</summary>
public sealed class PinnedNote(GuildDetails guild, GuildsService guilds, UserDetailsService users, WindowStack windows, ToastManager2 toasts,
    AnalyticsManager analytics)
{
    const int Longest = 255;

    /// <summary>The one that the player reads.</summary>
    public ChatChannelType Channel { get; set; } = ChatChannelType.DEFAULT;

    bool IsOfWar => Channel is ChatChannelType.GUILD_WAR or ChatChannelType.GUILD_WAR_ALLIES;

    public string Words => IsOfWar ? guild.WarMessage : guild.LeaderMessage;
    int AuthorId => IsOfWar ? guild.WarMessageAuthorId : guild.LeaderMessageAuthorId;
    public UserDetails Author => users.GetUserDetails(AuthorId, UserDetails.Sections.BaseInfo);

    /// <summary>Nothing for somebody who has left the guild.</summary>
    public MemberDetails? AuthorDetails => guilds.GetMemberDetails(AuthorId);

    public bool CanEdit => guilds.IsActionPossible(GuildAction.EDIT_LEADER_MESSAGE);
    public bool IsVisible => (IsOfWar || Channel == ChatChannelType.GUILD) && guilds.IsInGuild && (CanEdit || Words.Length > 0);

    public void MarkRead()
    {
        if (IsOfWar && guilds.ShouldNotifyAboutWarMessage) guilds.MarkWarMessageRead().Forget();
        else if (Channel == ChatChannelType.GUILD && guilds.ShouldNotifyAboutMessage) guilds.MarkLeaderMessageRead().Forget();
    }

    public async Task Edit()
    {
        var (isNew, isOfWar) = (Words.Length == 0, IsOfWar); // he may come to another channel meanwhile
        var window = new InputFieldWindow(windows, toasts, Words)
        {
            HeaderIds = "chat.guild.sticky_note.header", MaxCharactersLimit = Longest, MinCharactersLimit = 1, Save = words => Save(words, isOfWar),
        };
        if (await window.Ask() != null) Report(isNew ? GuildLeaderAction.ADD : GuildLeaderAction.EDIT);
    }

    public async Task<Result> Delete()
    {
        var isOfWar = IsOfWar;
        var question = ConfirmWindow2.Create(windows, "chat.guild.sticky_note_delete.header", "chat.guild.sticky_note_delete.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            ButtonConfigHelper.Quit("chat.guild.sticky_note_delete.delete_button"), withSeparator: true);
        if (await windows.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        Report(GuildLeaderAction.DELETE);
        return await Save("", isOfWar);
    }

    async Task<Result> Save(string words, bool isOfWar)
    {
        var saved = await (isOfWar ? guilds.SetWarMessage(words) : guilds.SetLeaderMessage(words));
        var (channel, deed) = (isOfWar ? "guild_war" : "guild", words.Length == 0 ? "_delete" : "");
        if (saved.Success) toasts.Show(new Toast { Description = $"chat.{channel}.sticky_note{deed}.toast" });
        return saved;
    }

    /// <summary>He has unfolded it and read it all.</summary>
    public void ReportRead() => Report(GuildLeaderAction.MORE_INFO);

    void Report(GuildLeaderAction action) =>
        analytics.Send(analytics.GamePreparationEvents.LeaderNoteAction(action, guilds.GetMemberDetails(AuthorId)?.Rank ?? GuildMemberRank.SQUAD_1,
            IsOfWar ? Channel : ChatChannelType.GUILD));
}
