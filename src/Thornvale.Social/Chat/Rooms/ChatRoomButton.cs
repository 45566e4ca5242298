using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Social.Chat;

/// <summary>One of the two channels that share a tab.</summary>
public sealed class ChatRoomButton : Component, IClickable
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _choice = null!;
    [SceneField] Sprite _on = null!, _off = null!;

    /// <param name="hasMore">A click on the chosen one offers others in its place.</param>
    public void Setup(bool selected, bool hasMore, string name, params string[] parameters)
    {
        _ground.Sprite = selected ? _on : _off;
        _choice.SetActive(selected && hasMore);
        _name.SetIdsWithParams(name, parameters);
    }
}
