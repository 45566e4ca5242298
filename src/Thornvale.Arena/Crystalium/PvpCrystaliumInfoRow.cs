namespace Thornvale.Arena.Crystalium;

/// <summary>A level of a crystal: what it gives, and what it costs.</summary>
public sealed class PvpCrystaliumInfoRow : Component
{
    [SceneField] Text _level = null!, _change = null!, _cost = null!;
    [SceneField] Image _currencyIcon = null!;
    [SceneField] SceneObject _selector = null!, _owned = null!, _price = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="nextLevel">The one that the player can buy. Those before are his.</param>
    public void Setup(CrystalLevel level, Price cost, int nextLevel)
    {
        var isOwned = level.Level < nextLevel;
        (_level.Value, _change.Value, _cost.Value) = (_texts.FormatAsNumber(level.Level), level.GetBonus(_texts, withSign: true), _texts.FormatAsNumber(cost.Cost));
        _level.Color = isOwned ? Palette.TextOff : Palette.Text;
        _change.Color = isOwned ? Palette.TextOff : Palette.TextGold;
        _currencyIcon.Sprite = _assets.Get<Sprite>(AssetPaths.ItemIconSmall(cost.CurrencyItem));
        _selector.SetActive(level.Level == nextLevel);
        _owned.SetActive(isOwned);
        _price.SetActive(!isOwned);
    }
}
