namespace Thornvale.Shop;

/// <summary>A thing that is found in pieces: its own picture shows how many are still missing.</summary>
public sealed class JigsawIcon : Component
{
    /// <summary>In which order they come to their places.</summary>
    static readonly int[] Order = [4, 1, 3, 7, 5, 8, 0, 6, 2];

    [SceneField] ItemIcon _icon = null!;
    [SceneField] List<Image> _gaps = null!;

    public void Show(ForgeItem item)
    {
        _icon.Setup(item.Look with { Stars = "" }); // it would lie over the pieces
        var there = item.IsReady ? _gaps.Count : Math.Min(item.Owned * _gaps.Count / item.Required, _gaps.Count - 1);
        foreach (var (index, gap) in Order.Index()) _gaps[gap].Object.SetActive(index >= there);
    }
}

static class ForgeItemExtensions
{
    public static void ShowPieces(this Text text, ForgeItem item, LocalizationManager texts) =>
        (text.Value, text.Color) = (texts.FormatAsScope(item.Owned, item.Required), item.IsReady ? Palette.Positive : Palette.TextGold);
}
