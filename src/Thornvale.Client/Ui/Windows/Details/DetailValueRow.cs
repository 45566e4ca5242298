namespace Thornvale.Client.Ui.Windows;

public sealed class DetailValueRow : Component
{
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _value = null!;

    public void Setup(DetailValue value)
    {
        _name.IDS = value.Name;
        _value.Value = value.Value;
        _value.Color = value.IsMain ? Palette.TextGold : Palette.Text;
    }
}
