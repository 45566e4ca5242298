using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells the toast layer who draws the toasts that all features share.</summary>
public sealed class CommonToasts : RootElementBase
{
    [SceneField] Template _toast = null!, _icon = null!, _reward = null!;
    [Inject] ToastManager2 _toastManager = null!;

    public override Task Load()
    {
        var presenters = _toastManager.PresenterMap;
        var toasts = new PresenterFactory<ToastPresenter2>(_toast, Object);
        DisposeOnUnload(presenters.Register<Toast>(toasts));
        DisposeOnUnload(presenters.Register<ColoredToast>(toasts));
        DisposeOnUnload(presenters.Register<IconToast>(new PresenterFactory<IconToastPresenter>(_icon, Object)));
        DisposeOnUnload(presenters.Register<RewardToast>(new PresenterFactory<RewardToastPresenter>(_reward, Object)));
        return Task.CompletedTask;
    }
}

public sealed class CommonToastsModule : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<ToastMessageCreator>();
}
