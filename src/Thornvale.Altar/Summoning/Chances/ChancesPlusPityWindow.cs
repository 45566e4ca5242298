namespace Thornvale.Altar.Summoning.Chances;

/// <summary>How often each rarity comes, and how long bad luck can last.</summary>
public sealed class ChancesPlusPityWindow(WindowStack windowStack)
{
    /// <param name="Name">The key of a text.</param>
    /// <param name="Boosted">What comes more often now.</param>
    public sealed record Row(string Name, IReadOnlyDictionary<CreatureRarity, float> Chances, CreatureRarity Boosted = default);

    public required IReadOnlyList<Row> Rows { get; init; }

    /// <summary>The text that explains it, by its key.</summary>
    public required string Pity { get; init; }

    /// <summary>Nothing is certain without one.</summary>
    public required int Guarantee { get; init; }

    /// <summary>Shown first when the next summon is a certain one.</summary>
    public bool StartsWithPity { get; init; }

    public GenericTabBar TabBar => field ??= Create();
    public ButtonConfig Button { get; } = ButtonConfigHelper.Ok("window.button.ok");

    public void CloseAction() => windowStack.Pop().Forget();

    public void ShowMercy() => windowStack.Push(new MercySystemInfoWindow(windowStack)).Forget();

    GenericTabBar Create()
    {
        GenericTabBar bar = null!;
        bar = new(tab => bar.SelectTab(tab), "altar.chances.tab", "altar.pity.tab");
        bar.SelectTab(StartsWithPity ? 1 : 0);
        return bar;
    }
}
