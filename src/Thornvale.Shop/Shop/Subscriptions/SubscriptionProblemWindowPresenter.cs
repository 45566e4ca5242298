namespace Thornvale.Shop.Shop.Subscriptions;

public sealed class SubscriptionProblemWindowPresenter : WindowPresenter<SubscriptionProblemWindow>
{
    [SceneField] ImageFromBundle2 _badge = null!;
    [SceneField] GenericActionButton _ok = null!, _settings = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        _badge.Setup(Model.PrimeGold ? "prime_gold" : "prime_silver");
        _ok.Setup(ButtonConfigHelper.EmptyCancel("shop.subscription.problem_window.ok"));
        _settings.Setup("shop.subscription.problem_window.open");
        DisposeOnUnbind(_ok.Subscribe(Model.Close));
        DisposeOnUnbind(_settings.Subscribe(Model.OpenSubscriptions));
    }
}
