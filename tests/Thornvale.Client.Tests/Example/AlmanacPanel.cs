namespace Thornvale.Client.Tests.Example;

/// <summary>What to do on which day.</summary>
public sealed class AlmanacPanel(WindowStack windowStack)
{
    public Task Explain() => windowStack.Push(new AlmanacWindow(windowStack));
}
