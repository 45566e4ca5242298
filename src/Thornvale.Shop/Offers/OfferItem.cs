using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Offers;

/// <summary>A thing in an offer, with the picture that the offer brings for it, or else its own.</summary>
public sealed class OfferItem : Component
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] ImageFromUrl _picture = null!;
    [SceneField(Optional = true)] LocalizableText? _name = null;
    [Inject] ItemLooks _looks = null!;

    /// <param name="picture">Its address; empty for the usual one.</param>
    /// <param name="clicked">Nothing lets taps through.</param>
    public void Setup(RewardItem item, string picture, Func<Task>? clicked)
    {
        var look = _looks.Of(item);
        _icon.Setup(picture.Length > 0 ? look with { Picture = "" } : look);
        _icon.Clicked = clicked;
        _picture.SetupOrDisable(picture);
        if (_name != null) _name.IDS = LocalizationHelper.GameItemName(item.Name);
    }
}
