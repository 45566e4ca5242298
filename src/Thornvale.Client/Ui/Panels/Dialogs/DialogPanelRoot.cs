using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

public sealed class DialogPanelRoot : RootElementBase
{
    [SceneField] DialogPanelPresenter _dialogPanelPresenter = null!;
    [SceneField] SimpleDialogPanelPresenter _simpleDialogPanelPresenter = null!;
    [SceneField] EmptyPanelPresenter _dimmedPanelPresenter = null!;
    [Inject("TutorialLayer")] ExclusivePanelManager _tutorialLayer = null!;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject] DialogPanelHelper _dialogPanelHelper = null!;

    public override Task Load()
    {
        DisposeOnUnload(_tutorialLayer.PresenterMap.Register<DialogPanel>(_dialogPanelPresenter));
        DisposeOnUnload(_tutorialLayer.PresenterMap.Register<SimpleDialogPanel>(_simpleDialogPanelPresenter));
        DisposeOnUnload(_tutorialLayer.PresenterMap.Register<EmptyPanel>(_dimmedPanelPresenter));
        DisposeOnUnload(_logicRegistry.Register("DialogPanelHelper", _dialogPanelHelper));
        return Task.CompletedTask;
    }
}
