using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Rows;

public sealed class ShopGroupHeaderPresenter : PanelBase<ShopGroupHeader>
{
    [SceneField] Heading _heading = null!;

    protected override void BindModel() => _heading.TitleIds = LocalizationHelper.ShopHeaderLabel(Model.Group);
}
