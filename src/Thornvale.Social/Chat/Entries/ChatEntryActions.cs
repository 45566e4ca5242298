using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Players;
using Thornvale.Client.Services.Promotions.Gifts;

namespace Thornvale.Social.Chat;

/// <summary>What a click on an entry leads to.</summary>
public sealed class ChatEntryActions(WindowStack windows, UserDetailsService users, ChatService chat, CreatureWindowManager creatures, SendGiftService gifts,
    ChatSparring sparring, ToastManager2 toasts, AnalyticsManager analytics, GuildsService guilds, ApplicationNavigation navigation, DetailCards cards,
    ProcessingPanelHelper processing)
{
    const string Place = CreatureWindowLocation.CHAT;

    public Task OpenAuthor(SpeechEntry entry)
    {
        var author = entry.Author!.UserId;
        return windows.Push(new UserInfoWindow(windows, users, author)
        {
            OpenHeroWindow = OpenHero,
            GoToGifts = entry.CanLeave && gifts.CanSendGift(author) ? () => gifts.Open(author, $"chat_{chat.CurrentChannel}") : null,
        });
    }

    public Task OpenHero(SimpleHero hero) => creatures.OpenChatHeroWindow(hero, Place);
    public bool IsLocked(SpeechEntry entry) => entry.Offer is ChatOffer.SPAR or ChatOffer.SHOW_RESULT && sparring.IsLocked;
    public Task Follow(SpeechEntry entry) => entry.Offer == ChatOffer.SEE_GUILD ? OpenGuild(entry.Message.Content.GuildId) : sparring.Follow(entry);

    public Task OpenShown(SpeechEntry entry)
    {
        if (entry.Message.Content is not { SharedHero: { } hero } shared) return creatures.OpenChatHeroWindow(entry.Shown, Place);
        var gear = shared.SharedHeroGear ?? new();
        analytics.Send(analytics.ChatEvents.ShowSharedHero(entry.Message.ChannelId, entry.Author?.UserId ?? 0, hero, gear));
        return creatures.OpenHeroSharedOnChatWindow(hero, gear, Place);
    }

    public Task OpenGear(Gear gear) => windows.Ask(new GenericContentWindow(windows) { Title = "tooltip.gear.label", Content = cards.Of(gear) });

    /// <summary>Who has no guild may join it, as long as there is one.</summary>
    async Task OpenGuild(string id)
    {
        analytics.Send(analytics.GamePreparationEvents.AnnouncementChatEvent("view_announcement"));
        var list = guilds.IsInGuild ? null : await processing.During(() => guilds.GetGuildsList());
        var canJoin = list is { Success: true } && list.Data!.Exists(guild => guild.Id == id);
        navigation.GoToFeature(ApplicationFeatures.GUILDS, canJoin
            ? new GuildParameters { StartTab = GuildsScenePanelTab.JOIN, GuildId = id }
            : new GuildParameters { StartTab = GuildsScenePanelTab.LIST }).Forget();
    }

    /// <summary>Asks first, since all of the author's words go at once.</summary>
    /// <param name="silence">The picture of what he gets.</param>
    public async Task<Result> Block(SpeechEntry entry, Sprite silence)
    {
        var author = entry.Author!;
        var name = Text.Escape(author.Username);
        var question = ConfirmWindow2.Create(windows, "chat.block_player_window.title", "chat.block_player_window.text",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Quit("chat.block_player_window.block_button"));
        question.MessageParameters = [name.ColorText(Palette.Positive)];
        if (await windows.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var blocked = await chat.BlockUser(author.UserId);
        if (!blocked.Success) return blocked;
        analytics.Send(analytics.SettingsEvents.ChatIgnoreEvent(SettingsEvents.ChatIgnoreAction.Ignore, entry.Message.Content.Text, $"{author.UserId}",
            KindOf(entry.Message.Type), $"{chat.CurrentChannel}"));
        toasts.Show(new IconToast
        {
            Icon = silence, BackgroundIconColorHex = nameof(Palette.Negative), Description = "chat.block_player.player_blocked.toast",
            DescriptionParameters = [name.ColorText(Palette.Negative)],
        });
        return blocked;
    }

    static SettingsEvents.ChatIgnoreMessageType KindOf(TextMessageType type) => type switch
    {
        TextMessageType.InfoOpenScroll => SettingsEvents.ChatIgnoreMessageType.Summoning,
        TextMessageType.InfoHeroAscension => SettingsEvents.ChatIgnoreMessageType.HeroLevelUp,
        TextMessageType.InfoGearLevelUp => SettingsEvents.ChatIgnoreMessageType.Equipment,
        TextMessageType.InfoFusionCompleted => SettingsEvents.ChatIgnoreMessageType.Fusion,
        _ => SettingsEvents.ChatIgnoreMessageType.Message,
    };
}
