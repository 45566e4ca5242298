using Thornvale.Client.Services.Downloads;

namespace Thornvale.Shop.Offers;

/// <summary>A thing in an offer, with the picture that the offer brings for it. Without one, or until it comes, with its own.</summary>
public sealed class OfferItem : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] Image _picture = null!;
    [SceneField(Optional = true)] LocalizableText? _name = null;
    /// <summary>Its number and its name, in place of a number in the picture.</summary>
    [SceneField(Optional = true)] Text? _line = null;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] SpriteDownloadService _pictures = null!;
    string _address = "";

    /// <param name="picture">Its address; empty for the usual one.</param>
    /// <param name="clicked">Nothing lets taps through.</param>
    public void Setup(RewardItem item, string picture, Func<Task>? clicked)
    {
        Release();
        var look = _looks.Of(item);
        if (_line != null)
        {
            var name = _texts.GetText(LocalizationHelper.GameItemName(item.Name));
            _line.Value = $"{_texts.FormatAsShortNumber(item.Amount, withSign: true)} <color=white>{name}</color>";
            look = look with { Amount = "" };
        }
        _icon.Setup(look);
        _icon.Clicked = clicked;
        if (_name != null) _name.IDS = LocalizationHelper.GameItemName(item.Name);
        if (picture.Length > 0) ShowPicture(_address = picture, look).Forget();
    }

    async Task ShowPicture(string address, ItemLook look)
    {
        var sprite = await _pictures.GetSprite(address, this, Lifetime);
        if (sprite == null || address != _address) return;
        _icon.Setup(look with { Picture = "" });
        _picture.SetSprite(sprite);
    }

    void Release()
    {
        _picture.SetSprite(null);
        if (_address.Length > 0) _pictures.ReleaseSprite(_address, this);
        _address = "";
    }

    protected override void OnDestroy() => Release();
}
