using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells the window stack and the panel layer who draws the windows that all features share.</summary>
public sealed class CommonWindows : RootElementBase
{
    [SceneField] ErrorPanelPresenter _errorPanel = null!;
    /// <summary>Inactive, so that windows awake when they are first opened.</summary>
    [SceneField] SceneObject _shelf = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] Templates _templates = null!;

    public override Task Load()
    {
        foreach (var window in typeof(CommonWindows).Assembly.GetTypes().Where(IsSharedWindow))
            DisposeOnUnload(_templates.Get(window.Name).Instantiate<ISharedWindow>(_shelf).Register(_windowStack.PresenterMap));
        DisposeOnUnload(_panels.PresenterMap.Register<ErrorPanel>(_errorPanel));
        Game.Actions.Ended += TellFailure;
        DisposeOnUnload(new GenericDisposable(() => Game.Actions.Ended -= TellFailure));
        return Task.CompletedTask;
    }

    /// <summary>All presenters of windows in this namespace; the scene needs no list of them.</summary>
    static bool IsSharedWindow(Type type) => !type.IsAbstract && type.IsAssignableTo(typeof(ISharedWindow)) && type.Namespace == typeof(CommonWindows).Namespace;

    /// <summary>What the player has clicked did not work.</summary>
    void TellFailure(object outcome)
    {
        var error = outcome switch
        {
            Result result => result.Error,
            MessageResult { Success: false } answer => new ErrorData(answer),
            Exception exception => new ErrorData(exception),
            _ => null,
        };
        if (error is { Code: not MessageResult.Cancelled }) WindowsHelper.PushErrorWindow(_windowStack, error).Forget();
    }
}
