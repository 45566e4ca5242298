using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

public sealed class TermsOfServiceRoot : RootElementBase
{
    [SceneField] TermsOfServicePanelPresenter _panel = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] TermsOfService2 _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<TermsOfServicePanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.TERMS_OF_SERVICE, _feature));
        return Task.CompletedTask;
    }
}
