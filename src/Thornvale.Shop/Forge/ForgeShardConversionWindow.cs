using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Shop;

/// <summary>Asks whether the pieces of something are to be put together. Push it for its <see cref="Result"/>.</summary>
/// <param name="description">A key.</param>
public sealed class ForgeShardConversionWindow(WindowStack windowStack, ToastManager2 toasts, ForgeItem item, string description)
{
    public enum Result { CLOSE, CONVERT }

    public ForgeItem Item => item;
    public string Description => description;

    public void ConfirmAction() => windowStack.PopWithResult(this, Result.CONVERT).Forget();
    public void Close() => windowStack.PopWithResult(this, Result.CLOSE).Forget();

    /// <summary>There are not enough pieces.</summary>
    public void ShowToast() => toasts.Show(new Toast { Description = "forge.tab.shards_conversion_unavailable" });
}
