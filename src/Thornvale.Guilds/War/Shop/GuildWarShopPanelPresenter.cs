using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

public sealed class GuildWarShopPanelPresenter : TabbedPanelPresenter<GuildWarShopPanel>
{
    [SceneField] CurrencyPill _coins = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Refresh()
    {
        _coins.Value = _texts.FormatAsCurrency(Model.GuildCoins);
        base.Refresh();
    }
}
