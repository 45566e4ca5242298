using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class SellShardsWindowPresenter : WindowPresenter<SellShardsWindow>
{
    [SceneField] ItemIcon _heroIcon = null!;
    [SceneField] LocalizableText _heroName = null!;
    [SceneField] ValueSelectorPresenter _selectedAmount = null!;
    [SceneField] PriceTag _profit = null!;
    [SceneField] ActionButton _cancelButton = null!, _confirmButton = null!;
    [Inject] IAssets _assets = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => RegisterPresenter(model => model.SelectedAmount, _selectedAmount);

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _heroName.IDS = LocalizationHelper.CreatureName(Model.HeroId);
        DisposeOnUnbind(_cancelButton.Subscribe(Model.Close));
        DisposeOnUnbind(_confirmButton.Subscribe(Model.ConfirmAction));
        Model.SelectedAmount.OnChange += Refresh;
        DisposeOnUnbind(new GenericDisposable(() => Model.SelectedAmount.OnChange -= Refresh));
        Refresh(Model.SelectedAmount.CurrentValue);
    }

    void Refresh(int amount)
    {
        _heroIcon.Setup(new ShardReward { RelatedGameItem = Model.HeroId, Amount = Model.AvailableAmount });
        _profit.Icon = Model.Currency.Length > 0 ? _assets.Get<Sprite>(AssetPaths.ItemIconSmall(Model.Currency)) : null;
        _profit.IconValue = _texts.FormatAsNumber(Model.Profit);
    }
}
