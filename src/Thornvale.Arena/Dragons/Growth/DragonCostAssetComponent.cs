namespace Thornvale.Arena.Dragons;

/// <summary>How much of one thing the next level takes, and how much there is. A click tells where to get it.</summary>
public sealed class DragonCostAssetComponent : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] Text _amount = null!;
    [SceneField] StarRow _stars = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] Gamestate _gamestate = null!;
    string _itemName = "";

    public IDisposable Subscribe(Action<string> clicked) => _button.Subscribe(() => clicked(_itemName));

    public void Setup(Price price)
    {
        _itemName = price.CurrencyItem;
        _icon.Setup(AssetPaths.ItemIcon(_itemName));
        var owned = _gamestate.GameItems.GetAmount(_itemName);
        _amount.Value = $"{_texts.FormatAsCurrency(owned)}/{_texts.FormatAsCurrency(price.Cost)}";
        _amount.Color = owned < price.Cost ? Palette.Negative : Palette.Text;
        var stars = _config.ResourcesWithStarsConfig.GetConfigByName(_itemName)?.Stars ?? 0;
        _stars.Object.SetActive(stars > 0);
        _stars.Count = stars;
    }
}
