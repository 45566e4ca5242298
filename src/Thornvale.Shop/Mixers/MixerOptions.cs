namespace Thornvale.Shop;

/// <summary>A row of things of which one is chosen.</summary>
public sealed class MixerOptions : Component
{
    [SceneField] Template _option = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<ItemIcon> _icons = [];

    public Action<int>? Clicked { get; set; }

    /// <param name="items">With how many of each there are, where that matters.</param>
    public void Show(IReadOnlyList<(string Name, int? Owned, bool Off)> items, int selected)
    {
        Object.SetActive(items.Count > 1);
        while (_icons.Count < items.Count) _icons.Add(Create(_icons.Count));
        foreach (var (index, icon) in _icons.Index())
        {
            icon.Object.SetActive(index < items.Count);
            if (index >= items.Count) continue;
            var (name, owned, off) = items[index];
            icon.Setup(_looks.Of(name) with
            {
                Rarity = index == selected ? CreatureRarity.RARE : CreatureRarity.COMMON,
                Amount = owned is { } amount ? _texts.FormatAsCurrency(amount) : "",
            });
            (icon.Selected, icon.Off) = (index == selected, off);
        }
    }

    ItemIcon Create(int index)
    {
        var icon = _option.Instantiate<ItemIcon>(Object);
        icon.Rect.SizeDelta = new(Rect.Local.H);
        icon.Clicked = () =>
        {
            Clicked?.Invoke(index);
            return Task.CompletedTask;
        };
        return icon;
    }
}
