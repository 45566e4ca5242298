using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Contracts.Chat.ChatChannelType;

namespace Thornvale.Client.Services.Chat;

/// <summary>Asks for one of the rooms for everybody, which differ by language and number. Who has something to show may also show it to his guild.</summary>
public sealed class SelectChatChannelWindow(WindowStack windows, GameConfig config, Gamestate gamestate, ChatService chat, ToastManager2 toasts,
    AnalyticsManager analytics, Creature? hero) : IQuestion<bool>, IChanges
{
    public event Action? OnChange;

    /// <summary>The one to share, if that is what it is about.</summary>
    public Creature? Hero => hero;

    /// <summary>Tells how a fight has ended where the player has chosen. If that fails, he may choose again.</summary>
    public Func<Task<Result>>? TellResult { get; set; }

    /// <summary>The first part of the keys of its texts.</summary>
    public string Purpose => Hero != null ? "chat.share_hero" : TellResult != null ? "chat.share_score_window" : "chat.select_channel";

    /// <summary>Where it can be shown.</summary>
    public IReadOnlyList<ChatChannelType> Channels => Hero != null ? [GLOBAL, .. ((ChatChannelType[])[GUILD, GUILD_WAR, GUILD_WAR_ALLIES]).Where(chat.IsInChannel)]
        : TellResult == null ? [] : [GLOBAL, GUILD];
    public IReadOnlyList<string> Languages => config.ChatConfig.Languages;
    public int Rooms => config.ChatConfig.Channels;

    public ChatChannelType Channel { get; private set; } = GLOBAL;
    public string Language { get; private set; } = chat.ValidLanguageOrDefault();
    public int Room { get; private set; } = chat.ValidChannelOrDefault();

    /// <summary>Whoever has no guild can't tell it anything.</summary>
    public bool IsOpen(ChatChannelType channel) => channel == GLOBAL || chat.IsInChannel(channel);

    public void SelectChat(ChatChannelType channel)
    {
        if (!IsOpen(channel))
        {
            toasts.Show(new Toast { Description = "chat.no_channel.toast" });
            return;
        }
        Channel = channel;
        OnChange?.Invoke();
    }

    public void SelectLanguage(string language)
    {
        Language = language;
        OnChange?.Invoke();
    }

    /// <summary>Rooms that do not exist change nothing.</summary>
    public void SelectChannel(int room)
    {
        if (config.ChatConfig.ValidChannel(room)) Room = room;
        OnChange?.Invoke();
    }

    /// <summary>Begins there, as far as it is on offer.</summary>
    public void Select(ChatChannelType channel, string language, int room)
    {
        if (Channels.Contains(channel) && IsOpen(channel)) Channel = channel;
        if (config.ChatConfig.ValidChannel(language)) Language = language;
        SelectChannel(room);
    }

    public async Task<Result> Confirm()
    {
        if (Hero != null && await Share(Hero) is { Success: false } refused)
        {
            if (!refused.Error.Message.Contains("cooldown", StringComparison.Ordinal)) return refused;
            toasts.Show(new Toast { Description = "chat.share_score_window.cooldown" });
            return Result.Ok;
        }
        if (TellResult != null && await TellResult() is { Success: false } untold) return untold;
        await windows.Answer(this, true);
        return Result.Ok;
    }

    Task<Result> Share(Creature hero)
    {
        analytics.Send(analytics.ChatEvents.ShareHero(chat.GetChatId(Channel, Language, Room), hero, gamestate.GearCollection.GetItem));
        return chat.ShareHeroAsync(Channel, Language, Room, hero.Id);
    }

    public Task Close() => windows.Close(this);
}
