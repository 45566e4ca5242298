namespace Thornvale.Client.Tests.Example;

public sealed class AlmanacPanelPresenter : PanelBase<AlmanacPanel>
{
    [SceneField] ActionButton _explain = null!;

    protected override void BindModel() => DisposeOnUnbind(_explain.Subscribe(Model.Explain));
}
