namespace Thornvale.Social.Chat;

/// <summary>One of the two channels that share a tab.</summary>
public sealed class ChatRoomButton : Component, IClickable
{
    [SceneField] Image _ground = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _choice = null!, _news = null!;
    [SceneField] Sprite _on = null!, _off = null!;

    /// <param name="hasMore">A click on the chosen one offers others in its place.</param>
    /// <param name="isForNews">Guilds look for members there.</param>
    public void Setup(bool selected, bool hasMore, bool isForNews, string name, params string[] parameters)
    {
        _news.SetActive(isForNews);
        _name.Object.Rect.Fill(isForNews ? 88 : 28, 0, 28, 0);
        _ground.Sprite = selected ? _on : _off;
        _choice.SetActive(selected && hasMore);
        _name.SetIdsWithParams(name, parameters);
    }
}
