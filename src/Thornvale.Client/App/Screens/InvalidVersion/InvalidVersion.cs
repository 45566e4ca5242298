using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.App;

public sealed class InvalidVersionFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.INVALID_VERSION, "InvalidVersion");

/// <summary>The server no longer speaks with this version of the game. From here the player can only get a new one.</summary>
public sealed class InvalidVersion(ApplicationNavigation applicationNavigation, RootSceneHelper rootSceneHelper, InvalidVersionPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        applicationNavigation.BlockGoBack();
        return rootSceneHelper.SetupFullScreen(panel);
    }
}

public sealed class InvalidVersionPanel(ClientOptions options, LinkOpener links)
{
    public bool CanUpdate => options.UpdatePage != "";
    public void GoToShop() => links.Open(options.UpdatePage, "invalid_version");
}

public sealed class InvalidVersionPanelPresenter : PanelBase<InvalidVersionPanel>
{
    [SceneField] ActionButton _update = null!;
    [SceneField] VersionBottomBar _version = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_update.Subscribe(Model.GoToShop));
        _update.Object.SetActive(Model.CanUpdate);
        _version.Setup();
    }
}

public sealed class InvalidVersionRoot : RootElementBase
{
    [SceneField] InvalidVersionPanelPresenter _panel = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] InvalidVersion _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<InvalidVersionPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.INVALID_VERSION, _feature));
        return Task.CompletedTask;
    }
}
