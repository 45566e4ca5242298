using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Purchase;

/// <summary>The player chooses one of the colours that an offer has. It answers with the id of the package, or nothing.</summary>
public sealed class ShopSelectColorWindow(WindowStack windows, ShopItemBase item) : IQuestion<string>, IChanges
{
    public ShopItemBase Item => item;
    public ShopPackageBase Selected { get; private set; } = item.Packages[0];
    public event Action? OnChange;

    /// <summary>By the tag that bears its name.</summary>
    public static TileColor ColorOf(ShopPackageBase package) =>
        package.Tags.Select(tag => Enum.TryParse<TileColor>(tag, out var color) ? color : TileColor.UNDEFINED).FirstOrDefault(color => color != TileColor.UNDEFINED);

    public void Select(ShopPackageBase package)
    {
        Selected = package;
        OnChange?.Invoke();
    }

    public void Buy() => windows.Answer(this, Selected.Id).Forget();
    public void Close() => windows.Answer(this, "").Forget();
}
