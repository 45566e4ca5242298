namespace Thornvale.Battles.Effects.Toasts;

/// <summary>Words about something that has a picture.</summary>
public sealed class SplashWithSpriteToast : SplashToastBase
{
    /// <summary>How much lower the words stand when there is no description below them.</summary>
    const float WithoutDescription = 45;
    [SceneField] LocalizableText _headerText = null!, _nameText = null!, _descriptionText = null!;
    [SceneField] Image _iconImage = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(string header, string name, string icon, string description)
    {
        (_headerText.IDS, _nameText.IDS, _descriptionText.IDS) = (header, name, description);
        _iconImage.Sprite = _assets.Get<Sprite>(icon);
        TextsGroup.Rect.AnchoredPosition = TextsGroup.Rect.AnchoredPosition with { Y = description.Length == 0 ? -WithoutDescription : 0 };
    }
}
