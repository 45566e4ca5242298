using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Heroes.Growth.SkillTrees;

namespace Thornvale.Heroes;

/// <summary>Registers all panels and windows of this project; none has to be listed.</summary>
public sealed class HeroesSceneRoot : RootElementBase
{
    /// <summary>Inactive, so that panels awake when they are first opened.</summary>
    [SceneField] SceneObject _shelf = null!;
    [Inject] RootPanel _rootPanel = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject] HeroesScene _heroesScene = null!;
    [Inject] Templates _templates = null!;

    public override Task Load()
    {
        foreach (var presenter in typeof(HeroesSceneRoot).Assembly.GetTypes().Where(type => !type.IsAbstract))
        {
            if (presenter.IsAssignableTo(typeof(IHeroPanelPresenter)))
                DisposeOnUnload(_templates.Get(presenter.Name).Instantiate<IHeroPanelPresenter>(_shelf).Register(_rootPanel.DefaultPanel.PresenterMap));
            if (presenter.IsAssignableTo(typeof(ISharedWindow)))
                DisposeOnUnload(_templates.Get(presenter.Name).Instantiate<ISharedWindow>(_shelf).Register(_windowStack.PresenterMap));
        }
        DisposeOnUnload(_logicRegistry.Get<PresenterMap>(GenericContentWindow.Contents)!.Register<HeroStep>(_templates.Get(nameof(HeroStepPresenter)).Instantiate<HeroStepPresenter>(_shelf)));
        DisposeOnUnload(_navigationManager.Register(ApplicationFeatures.HEROES, _heroesScene));
        return Task.CompletedTask;
    }
}
