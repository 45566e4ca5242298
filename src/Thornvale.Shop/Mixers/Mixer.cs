namespace Thornvale.Shop;

/// <summary>A tab of the mixer with what the player has chosen on it.</summary>
public sealed class Mixer
{
    readonly MixersConfig _recipes;

    /// <param name="neededItem">What makes it is chosen, where something does.</param>
    public Mixer(MixerTable table, MixersConfig recipes, string neededItem)
    {
        (Table, _recipes) = (table, recipes);
        foreach (var (category, choice) in table.Categories.Index())
            foreach (var (item, option) in choice.Items.Index())
                if (!Makes && recipes.GetConfig(option.MixId)?.OutputItem.Name == neededItem) (CategoryIndex, ItemIndex, Makes) = (category, item, true);
    }

    public MixerTable Table { get; }
    /// <summary>It knows how to make what the player needs.</summary>
    public bool Makes { get; }
    public int CategoryIndex { get; private set; }
    public int ItemIndex { get; private set; }

    public IReadOnlyList<MixerItem> Items => Table.Categories[CategoryIndex].Items;

    /// <summary>One that the server does not have makes nothing of nothing.</summary>
    public MixerConfig Recipe => Items[ItemIndex] is var item && _recipes.GetConfig(item.MixId) is { } recipe ? recipe
        : new() { MixId = item.MixId, InputItem = new() { Name = item.Name }, OutputItem = new() { Name = item.Name }, Price = new(0, "coin") };

    public void SelectCategory(int index) => (CategoryIndex, ItemIndex) = (index, 0);

    /// <returns>False when nothing is made of it.</returns>
    public bool SelectItem(int index)
    {
        if (Items[index].MixId.Length == 0) return false;
        ItemIndex = index;
        return true;
    }
}
