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
