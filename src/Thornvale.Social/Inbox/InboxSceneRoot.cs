using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Social.Inbox;

public sealed class InboxSceneRoot : RootElementBase
{
    [SceneField] InboxRewardsPresenter2 _rewards = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] InboxScene2 _scene = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<InboxRewards>(_rewards));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.INBOX, _scene));
        return Task.CompletedTask;
    }
}
