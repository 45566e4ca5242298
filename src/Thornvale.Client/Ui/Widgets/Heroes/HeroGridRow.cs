namespace Thornvale.Client.Ui.Widgets;

/// <summary>A row of a <see cref="HeroGrid"/>: the name of a rarity, or some of its heroes.</summary>
public sealed class HeroGridRow : Component
{
    public sealed record Item(CreatureRarity Rarity, int Number, IReadOnlyList<CreatureConfig> Heroes)
    {
        public bool IsHeader => Heroes.Count == 0;
        public string Key => $"{Rarity} {Number}";
    }

    [SceneField] SceneObject _header = null!, _heroes = null!;
    [SceneField] Text _title = null!;
    [SceneField] LocalizableText _rarity = null!;
    [SceneField] Template _icon = null!;
    readonly List<HeroGridIcon> _icons = [];

    public void Show(Item item, HeroGrid grid)
    {
        _header.SetActive(item.IsHeader);
        _heroes.SetActive(!item.IsHeader);
        _rarity.IDS = LocalizationHelper.RarityOfHeroes(item.Rarity);
        _title.Color = RarityColorSet.GetColor(item.Rarity);
        while (_icons.Count < item.Heroes.Count) _icons.Add(_icon.Instantiate<HeroGridIcon>(_heroes));
        foreach (var (place, icon) in _icons.Index())
        {
            icon.Object.SetActive(place < item.Heroes.Count);
            if (place < item.Heroes.Count) icon.Show(item.Heroes[place], grid);
        }
    }
}
