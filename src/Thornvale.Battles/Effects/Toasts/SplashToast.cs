namespace Thornvale.Battles.Effects.Toasts;

/// <summary>Words, and a value where there is one.</summary>
public sealed class SplashToast : SplashToastBase
{
    [SceneField] LocalizableText _headerText = null!, _descriptionText = null!;
    [SceneField] Text _valueText = null!;
    [SceneField] SceneObject _valueBackground = null!;
    /// <summary>Where the words stand when there is no value below them.</summary>
    [SceneField] System.Numerics.Vector2 _textOffset = new(0, -45);

    public void Setup(string header, string description, string value)
    {
        (_headerText.IDS, _descriptionText.IDS, _valueText.Value) = (header, description, value);
        var hasValue = !string.IsNullOrWhiteSpace(value);
        _valueBackground.SetActive(hasValue);
        TextsGroup.Rect.AnchoredPosition = hasValue ? default : _textOffset;
    }
}
