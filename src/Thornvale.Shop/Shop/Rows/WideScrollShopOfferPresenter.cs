using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

/// <summary>Also tells which heroes its scrolls can call, what else is in it, and how many are left.</summary>
public sealed class WideScrollShopOfferPresenter : ShopItemBasePresenter<ShopWideScrollItem>
{
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] SceneObject _left = null!, _right = null!;
    [SceneField] Text _leftAmount = null!, _rightAmount = null!;
    [SceneField] LocalizableText _limit = null!;
    [Inject] GameConfig _config = null!;

    protected override void BindModel()
    {
        base.BindModel();
        _rarities.Show([.. Model.Package.Items.Where(item => _config.GameItemsConfig.GetCategory(item.Name) == GameItemCategory.SCROLL)
            .SelectMany(item => _config.ScrollsConfig.Get(item.Name).HeroesProbabilities ?? [])
            .Where(chance => chance.Value > 0).Select(chance => chance.Key).Distinct().Order()]);
        Show(_left, _leftAmount, "coin");
        Show(_right, _rightAmount, "gold");
        _limit.Object.SetActive(Model.DayLimit >= 0);
        if (Model.DayLimit >= 0) _limit.SetIdsWithParams(LocalizationHelper.GetOfferLimit(Model.Package.Limits!.ResetDays),
            [Texts.FormatAsRawNumber(Model.AlreadyBought), Texts.FormatAsRawNumber(Model.DayLimit)]);
    }

    void Show(SceneObject place, Text amount, string item)
    {
        var prize = Model.Package.Items.Find(reward => reward.Name == item)?.Amount ?? 0;
        place.SetActive(prize > 0);
        amount.Value = Texts.FormatAsNumber(prize);
    }
}
