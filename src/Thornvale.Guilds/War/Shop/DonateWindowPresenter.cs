using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

public sealed class DonateWindowPresenter : WindowPresenter<DonateWindow>
{
    [SceneField] ItemIcon _own = null!, _guild = null!;
    [SceneField] ValueSelectorPresenter _amount = null!;
    [SceneField] ActionButton _cancel = null!, _exchange = null!;

    public override void Initialize() => RegisterPresenter(model => model.CoinToDonate, _amount);

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_exchange.Subscribe(Model.Exchange));
        Model.CoinToDonate.OnChanged += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => Model.CoinToDonate.OnChanged -= Refresh));
        Refresh(Model.CoinToDonate.CurrentValue);
    }

    void Refresh(int amount)
    {
        _own.Setup(new GameItem { Name = GuildWarBankTab.OwnCoin, Amount = Model.OwnCoins - amount });
        _guild.Setup(new GameItem { Name = GuildWarBankTab.GuildCoin, Amount = amount });
        _exchange.Off = amount < 1;
    }
}
