using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Social.Chat;

/// <summary>The way to the chat. Nothing pops up while the player reads and writes.</summary>
public sealed class ChatScene(ChatMainPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds) : NavigationElementBase
{
    ChatParameters? _followed;

    /// <summary>Whoever comes back from somewhere else finds the tab and the room that he has left.</summary>
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        if (parameters is ChatParameters start && !ReferenceEquals(start, _followed)) panel.SetChatStartupParameters(_followed = start);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }
}
