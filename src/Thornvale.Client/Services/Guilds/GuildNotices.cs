using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.Guilds;

/// <summary>Tells the player what has become of him and a guild. Each answers whether he wants to go where the button leads.</summary>
public sealed class GuildNotices(WindowStack windowStack, LocalizationManager texts, AnalyticsManager analytics)
{
    public Task<bool> ShowCreated(string banner, string name) => Tell("guild.create_guild.title", banner, name, "guild.create_guild.create_summary", "guild.button.view_guild");
    public Task<bool> ShowJoined(string banner, string name) => Tell("guild.windows.joined_label", banner, name, "guild.windows.guild_joined", "guild.button.view_guild");
    public Task<bool> ShowRequestSent(Guild guild) =>
        Tell("guild.windows.request_sent_label", guild.Banner, guild.Name, "guild.windows.request_confirm_description", "guild.button.ok");
    public Task<bool> ShowFull(Guild guild) => Tell("guild.windows.request_label", guild.Banner, guild.Name, "guild.windows.full", "guild.button.ok");

    public async Task<bool> ShowKicked(GuildKickedNotificationDetails kicked)
    {
        analytics.Send(analytics.GamePreparationEvents.GuildKickedOut(GamePreparationEvents.ContentWindowAction.VIEW, kicked.KickedByServer));
        var looksForAnother = await Ask("guild.windows.kicked_label", new(kicked.Banner, kicked.GuildName, Text.Escape(kicked.Reason)), "guild.button.find_guild", "guild.button.view_map");
        analytics.Send(analytics.GamePreparationEvents.GuildKickedOut(GamePreparationEvents.ContentWindowAction.CLOSE, kicked.KickedByServer));
        return looksForAnother;
    }

    Task<bool> Tell(string title, string banner, string name, string words, string button) => Ask(title, new(banner, name, texts.GetText(words, Text.Escape(name))), button);

    async Task<bool> Ask(string title, GuildNotice notice, string button, string? other = null) => await windowStack.Ask(new GenericContentWindow(windowStack)
    {
        Title = title,
        Content = notice,
        Option1 = other == null ? null : ButtonConfigHelper.EmptyCancel(other),
        Option2 = ButtonConfigHelper.Default(button),
    }) == ConfirmWindow2.ActionType.OPTION_2;
}
