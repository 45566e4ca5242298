namespace Thornvale.Altar.Summoning.Chances;

/// <summary>After how many scrolls of each kind a great hero is certain.</summary>
public sealed class MercySystemInfoWindow(WindowStack windowStack)
{
    public void Close() => windowStack.Pop().Forget();
}
