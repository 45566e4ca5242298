namespace Thornvale.Social.Chat;

/// <summary>One of the channels, or of the languages in which there are rooms.</summary>
public sealed class ChatLanguageButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _ground = null!;
    [SceneField] Text _words = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Sprite _chosen = null!, _other = null!, _closed = null!;
    Action _clicked = () => { };

    /// <param name="isOpen">Otherwise a click says why it can't be chosen.</param>
    public void Setup(string label, bool selected, Action clicked, bool isOpen = true)
    {
        _clicked = clicked;
        _name.IDS = label;
        _words.Color = isOpen ? Palette.Text : Palette.TextOff;
        _ground.Sprite = !isOpen ? _closed : selected ? _chosen : _other;
    }

    protected override void Awake() => _button.Subscribe(() => _clicked());
}
