using Thornvale.Client.Contracts.Chat;

namespace Thornvale.Social.Chat;

/// <summary>The way to the chat. Nothing pops up while the player reads and writes.</summary>
public sealed class ChatScene(ChatMainPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds, WindowNotificationsManager news) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        if (parameters is ChatParameters start) panel.SetChatStartupParameters(start);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true);
    }

    public override Task TearDown()
    {
        news.AllowedNotification = [];
        return Task.CompletedTask;
    }
}
