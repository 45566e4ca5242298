namespace Thornvale.Client.Ui.Widgets;

/// <summary>The number of a field in the war, on the shield of its side.</summary>
public sealed class FieldShield : Component
{
    [SceneField] Image _shield = null!;
    [SceneField] Text _number = null!;
    [SceneField] Sprite _ours = null!, _theirs = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(int number, bool isOurs)
    {
        _shield.Sprite = isOurs ? _ours : _theirs;
        _number.Value = _texts.FormatAsNumber(number);
    }
}
