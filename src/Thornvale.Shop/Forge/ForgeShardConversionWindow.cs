namespace Thornvale.Shop;

/// <summary>Asks whether the pieces of something are to be put together.</summary>
/// <param name="description">A key.</param>
public sealed class ForgeShardConversionWindow(WindowStack windowStack, ToastManager2 toasts, ForgeItem item, string description) : IQuestion<bool>
{
    public ForgeItem Item => item;
    public string Description => description;

    public void ConfirmAction() => windowStack.Answer(this, true).Forget();
    public void Close() => windowStack.Answer(this, false).Forget();

    /// <summary>There are not enough pieces.</summary>
    public void ShowToast() => toasts.Show(new Toast { Description = "forge.tab.shards_conversion_unavailable" });
}
