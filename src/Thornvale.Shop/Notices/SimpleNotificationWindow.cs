using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>A short word with a large picture.</summary>
public sealed class SimpleNotificationWindow(SimpleNotificationMessage notice, WindowStack windows) : IQuestion<bool>
{
    public SimpleNotificationMessage Notice => notice;
    public void Close() => windows.Close(this).Forget();
}
