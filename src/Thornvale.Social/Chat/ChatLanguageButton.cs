namespace Thornvale.Social.Chat;

/// <summary>One of the channels, or of the languages in which there are rooms.</summary>
public sealed class ChatLanguageButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Sprite _on = null!, _off = null!;
    Action _clicked = () => { };

    public void Setup(string label, bool selected, Action clicked)
    {
        _clicked = clicked;
        _name.IDS = label;
        _ground.Sprite = selected ? _on : _off;
    }

    protected override void Awake() => _button.Subscribe(() => _clicked());
}
