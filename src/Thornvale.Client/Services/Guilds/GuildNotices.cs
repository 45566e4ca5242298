using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Guilds;

/// <summary>Tells the player what has become of him and a guild, and answers whether he wants to go where the button leads.</summary>
public sealed class GuildNotices(WindowStack windowStack, LocalizationManager texts, AnalyticsManager analytics)
{
    public Task<bool> ShowCreated(string banner, string name) =>
        Tell("guild.create_guild.title", banner, name, "guild.create_guild.create_summary", "guild.button.view_guild");
    public Task<bool> ShowJoined(string banner, string name) =>
        Tell("guild.windows.joined_label", banner, name, "guild.windows.guild_joined", "guild.button.view_guild");
    public Task<bool> ShowRequestSent(Guild guild) =>
        Tell("guild.windows.request_sent_label", guild.Banner, guild.Name, "guild.windows.request_confirm_description", "guild.button.ok");
    public Task<bool> ShowFull(Guild guild) => Tell("guild.windows.request_label", guild.Banner, guild.Name, "guild.windows.full", "guild.button.ok", isGood: false);

    /// <param name="reason">In the server's words, if it gives one.</param>
    public Task ShowRefused(Guild guild, string reason)
    {
        var words = reason.Length > 0 ? Text.Escape(texts.GetTextOrWords(reason)) : texts.GetText("guild.windows.join_fail.description", Text.Escape(guild.Name));
        return Ask("guild.windows.join_fail.title", new(guild.Banner, guild.Name, words, IsGood: false), "guild.button.ok");
    }

    public enum AfterKick { Nothing, ToTheMap, FindAnother }

    public async Task<AfterKick> ShowKicked(GuildKickedNotificationDetails kicked)
    {
        analytics.Send(analytics.GamePreparationEvents.GuildKickedOut(GamePreparationEvents.ContentWindowAction.VIEW, kicked.KickedByServer));
        var notice = new GuildNotice(kicked.Banner, kicked.GuildName, Text.Escape(kicked.Reason), IsGood: false);
        var answer = await Ask("guild.windows.kicked_label", notice, "guild.button.find_guild", "guild.button.view_map");
        analytics.Send(analytics.GamePreparationEvents.GuildKickedOut(GamePreparationEvents.ContentWindowAction.CLOSE, kicked.KickedByServer));
        return answer switch
        {
            ConfirmWindow2.ActionType.OPTION_1 => AfterKick.ToTheMap,
            ConfirmWindow2.ActionType.OPTION_2 => AfterKick.FindAnother,
            _ => AfterKick.Nothing,
        };
    }

    async Task<bool> Tell(string title, string banner, string name, string words, string button, bool isGood = true) =>
        await Ask(title, new(banner, name, texts.GetText(words, Text.Escape(name)), isGood), button) == ConfirmWindow2.ActionType.OPTION_2;

    Task<ConfirmWindow2.ActionType> Ask(string title, GuildNotice notice, string button, string? other = null) =>
        windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = title,
            Content = notice,
            Option1 = other == null ? null : ButtonConfigHelper.EmptyCancel(other),
            Option2 = ButtonConfigHelper.Default(button),
        });
}
