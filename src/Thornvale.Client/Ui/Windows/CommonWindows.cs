using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What all features share: the window of a creature, and the one that tells what went wrong.</summary>
public sealed class CommonWindows : RootElementBase
{
    [SceneField] CreatureWindowPresenter _creature = null!;
    [Inject] WindowStack _windowStack = null!;

    public override Task Load()
    {
        DisposeOnUnload(_windowStack.PresenterMap.Register<CreatureWindow>(_creature, window => !window.IsBattle)); // battles draw their own
        Game.Actions.Ended += TellFailure;
        DisposeOnUnload(new GenericDisposable(() => Game.Actions.Ended -= TellFailure));
        return Task.CompletedTask;
    }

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
        if (error != null) WindowsHelper.PushErrorWindow(_windowStack, error).Forget();
    }
}
