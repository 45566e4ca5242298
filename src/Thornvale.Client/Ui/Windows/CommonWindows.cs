using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells the window stack and the panel layer who draws the windows that all features share.</summary>
public sealed class CommonWindows : RootElementBase
{
    [SceneField] ConfirmWindowPresenter _confirmWindow = null!;
    [SceneField] FeatureAvailabilityWindowPresenter _featureAvailabilityWindow = null!;
    [SceneField] ErrorPanelPresenter _errorPanel = null!;
    [SceneField] CreatureWindowPresenter _creatureWindow = null!;
    [SceneField] GenericContentWindowPresenter _contentWindow = null!;
    [SceneField] DetailCardPresenter _detailCard = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] LogicRegistry _logicRegistry = null!;

    public override Task Load()
    {
        DisposeOnUnload(_windowStack.PresenterMap.Register<ConfirmWindow2>(_confirmWindow));
        DisposeOnUnload(_windowStack.PresenterMap.Register<FeatureAvailabilityWindow>(_featureAvailabilityWindow));
        DisposeOnUnload(_windowStack.PresenterMap.Register<CreatureWindow>(_creatureWindow, window => !window.IsBattle));
        DisposeOnUnload(_windowStack.PresenterMap.Register<GenericContentWindow>(_contentWindow));
        DisposeOnUnload(_contentWindow.Contents.Register<DetailCard>(_detailCard));
        DisposeOnUnload(_logicRegistry.Register(GenericContentWindow.Contents, _contentWindow.Contents));
        DisposeOnUnload(_panels.PresenterMap.Register<ErrorPanel>(_errorPanel));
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
        if (error is { Code: not MessageResult.Cancelled }) WindowsHelper.PushErrorWindow(_windowStack, error).Forget();
    }
}
