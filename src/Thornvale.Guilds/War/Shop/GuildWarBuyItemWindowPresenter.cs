namespace Thornvale.Guilds.War;

public sealed class GuildWarBuyItemWindowPresenter : WindowPresenter<GuildWarBuyItemWindow>
{
    [SceneField] DetailCardPresenter _card = null!;
    [SceneField] ValueSelectorPresenter _amount = null!;
    [SceneField] ActionButton _cancel = null!, _buy = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.Card, _card);
        RegisterPresenter(model => model.Amount, _amount);
    }

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.TitleIds;
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_buy.Subscribe(Model.Buy));
        Model.Amount.OnChange += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => Model.Amount.OnChange -= Refresh));
        Refresh(Model.Amount.CurrentValue);
    }

    void Refresh(int amount)
    {
        _buy.SetIconWithValue(Model.Price);
        _buy.Off = !Model.CanAfford;
    }
}
