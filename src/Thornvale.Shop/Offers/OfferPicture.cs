using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>A place where an offer may bring a picture of its own. What stands there in a layout file is seen without one, or until it comes.</summary>
public sealed class OfferPicture : Component
{
    [SceneField] ImageFromUrl _picture = null!;
    [SceneField] SceneObject _usual = null!;
    /// <summary>The word under which the offer has it.</summary>
    [SceneField] string _key = "";

    protected override void Awake() => _picture.OnReady += ShowUsual;

    public void Show(CrmWindowContent content)
    {
        _picture.Show(content.Assets.GetValueOrDefault(_key, ""));
        ShowUsual();
    }

    public void CleanUp() => _picture.CleanUp();

    void ShowUsual() => _usual.SetActive(_picture.Image.Sprite == null);
}
