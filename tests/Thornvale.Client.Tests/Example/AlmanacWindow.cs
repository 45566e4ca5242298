namespace Thornvale.Client.Tests.Example;

/// <summary>Tells who wrote the almanac.</summary>
public sealed class AlmanacWindow(WindowStack windowStack)
{
    public void Close() => windowStack.Pop().Forget();
}
