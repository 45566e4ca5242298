using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Framework;
using static Thornvale.Client.Contracts.Chat.ChatChannelType;

namespace Thornvale.Client.Services.Chat;

/// <summary>Follows the channel that the player has read last, for a line on other screens. A click opens the chat.</summary>
/// <param name="openChat">What leads to the whole chat from there.</param>
public sealed class ChatBar(Action openChat, ChatService chat, SettingsManager settings, SignalBus signals) : SelectableModelBase
{
    ChatChannelType _type = DEFAULT;

    public event Action<IReadOnlyList<ChatMessage>>? OnNewMessages;

    public IReadOnlyList<ChatMessage> Messages { get; private set; } = [];

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnLocalSettingsChangedSignal>(FollowSavedTab));
        chat.OnChannelStatusChange += ChannelStatusChange;
        Move(Wanted);
    }

    public override void Deselected()
    {
        base.Deselected();
        chat.OnChannelStatusChange -= ChannelStatusChange;
        Move(DEFAULT);
    }

    /// <summary>Followed wherever it exists, whatever the player has read last.</summary>
    public ChatChannelType Favourite { get; set; } = DEFAULT;

    public void RequestFullChat() => openChat();

    ChatChannelType Saved => (ChatChannelType)settings.ChatTab;

    /// <summary>The one that he has read last may be gone, with his guild or its war.</summary>
    ChatChannelType Wanted => chat.IsChannelUnlocked(Favourite) ? Favourite
        : Saved == DEFAULT && chat.IsChannelUnlocked(GUILD) ? GUILD : chat.IsChannelUnlocked(Saved) ? Saved : GLOBAL;

    void FollowSavedTab()
    {
        if (Saved != DEFAULT && Wanted != _type) Move(Wanted);
    }

    void Move(ChatChannelType type)
    {
        chat.Unsubscribe(Update, _type);
        _type = type;
        chat.Subscribe(Update, type);
    }

    void ChannelStatusChange(ChatChannelType type, bool ready)
    {
        if (chat.IsChannelUnlocked(Favourite))
        {
            if (_type != Favourite) Move(Favourite);
            return;
        }
        if (ready && _type != type && Saved == type) Move(type);
        if (type is not (GUILD or GUILD_WAR)) return;
        if (!ready && _type == type) Move(GLOBAL);
        else if (ready && _type != type && Saved == DEFAULT && _type is GLOBAL or GUILD or GUILD_WAR) Move(type);
    }

    void Update(IReadOnlyList<ChatMessage> messages)
    {
        var before = Messages;
        Messages = messages;
        // Their count stops at fifty. When the last one goes, the one before it is no news.
        if (messages.Count > 0 && !before.Any(message => message.Id == messages[^1].Id)) OnNewMessages?.Invoke(messages);
    }
}
