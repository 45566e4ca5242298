namespace Thornvale.Social.Chat.Entries;

/// <summary>A piece that somebody is proud of.</summary>
public sealed class ChatGear : Component
{
    [SceneField] ItemIcon _icon = null!;

    public void Setup(Gear gear, Func<Task> open)
    {
        _icon.Setup(gear);
        _icon.Clicked = open;
    }
}
