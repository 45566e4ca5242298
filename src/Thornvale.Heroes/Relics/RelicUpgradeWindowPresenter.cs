namespace Thornvale.Heroes.Relics;

public sealed class RelicUpgradeWindowPresenter : WindowPresenter<RelicUpgradeWindow>
{
    [SceneField] RelicInfo _current = null!, _next = null!;
    [SceneField] SceneObject _arrow = null!, _better = null!, _finished = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    [SceneField] ActionButton _cancel = null!, _done = null!;
    [SceneField] GenericActionButton _upgrade = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancel.Subscribe(Model.Close));
        DisposeOnUnbind(_done.Subscribe(Model.Close));
        DisposeOnUnbind(_upgrade.Subscribe(Model.UpgradeAction, Model.UpgradeDisabledAction));
        Model.OnUpgraded += ShowUpgrade;
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.OnUpgraded -= ShowUpgrade;
        base.UnbindModel();
    }

    void ShowUpgrade()
    {
        _sparks.Play();
        _current.Rect.ScaleTo(1, .4f).From(new(1.08f)).Ease(Eases.OutBack);
        Refresh();
    }

    void Refresh()
    {
        var next = Model.NextLevel;
        _current.Setup(Model.Relic);
        _better.SetActive(next != null);
        _finished.SetActive(next == null);
        _arrow.SetActive(next != null);
        if (next is { } better) _next.Setup(better);
        _cancel.Object.SetActive(next != null);
        _done.Object.SetActive(next == null);
        _upgrade.Object.SetActive(next != null);
        if (Model.Price is { } price) _upgrade.Setup(new ButtonConfig
        {
            Label = "hero.relics.upgrade_relic_window.upgrade_button", Price = price.Cost, Currency = price.CurrencyItem, DoubleLine = true, Enabled = Model.CanPay,
            Appearance = ButtonConfig.AppearanceType.PURCHASE,
        });
    }
}
