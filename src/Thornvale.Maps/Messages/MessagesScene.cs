using Thornvale.Client.Ui.Framework;

namespace Thornvale.Maps.Messages;

public sealed class MessagesScene : RootElementBase
{
    [SceneField] MessageWindowPresenter _message = null!;
    [Inject] WindowStack _windows = null!;

    public override Task Load()
    {
        DisposeOnUnload(_windows.PresenterMap.Register<MessageWindow>(_message));
        return Task.CompletedTask;
    }
}
