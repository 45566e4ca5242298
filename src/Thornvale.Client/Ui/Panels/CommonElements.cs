using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Tells the layers who draws what all features share and none owns: waiting, the choice of a storage, a hero seen large or celebrated.</summary>
public sealed class CommonElements : RootElementBase
{
    [SceneField] ProcessingPanelPresenter _processingPanelPresenter = null!;
    [SceneField] HeroPreviewPanelPresenter _heroPreviewPanelPresenter = null!;
    [SceneField] StorageSelectorPresenter _storageSelectorPresenter = null!;
    [SceneField] HeroCelebrationPresenter _heroCelebrationPresenter = null!;
    [Inject("ProcessingLayer")] ExclusivePanelManager _processingLayer = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject] WindowStack _windowStack = null!;

    public override Task Load()
    {
        DisposeOnUnload(_processingLayer.PresenterMap.Register<ProcessingPanel>(_processingPanelPresenter));
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<HeroCelebration>(_heroCelebrationPresenter));
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<HeroPreviewPanel>(_heroPreviewPanelPresenter));
        DisposeOnUnload(_windowStack.PresenterMap.Register<StorageSelector>(_storageSelectorPresenter));
        return Task.CompletedTask;
    }
}

public sealed class PanelsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<MainLoader>();
        services.Single<ProcessingPanelHelper>(eager: true); // it hears of each decision
        services.RegisterType<HeroPreviewPanel>().ExternallyOwned();
        services.Single<DialogPanelHelper>();
        services.Single<FirstVisit>();
        services.Single<OnboardingHelper>();
    }
}
