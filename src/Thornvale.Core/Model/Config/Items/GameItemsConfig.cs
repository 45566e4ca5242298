using System.Collections.ObjectModel;
using System.Runtime.Serialization;

namespace Thornvale.Core.Model.Config;

/// <summary>The table of all kinds of game items, in the server's order. Each read replaces the whole table.</summary>
public class GameItemsConfig : KeyedCollection<string, GameItemType>
{
    /// <summary>Fails for a name that the table holds already.</summary>
    public void AddType(GameItemType type) => Add(type);

    public GameItemType? GetType(string? name) => name != null && TryGetValue(name, out var type) ? type : null;

    public GameItemCategory GetCategory(string? name) => GetType(name)?.Category ?? GameItemCategory.UNDEFINED;

    protected override string GetKeyForItem(GameItemType item) => item.Name;

    protected override void InsertItem(int index, GameItemType item)
    {
        // A gap in the server's list is no type.
        if (item != null)
            base.InsertItem(index, item);
    }

    [OnDeserializing]
    void Empty(StreamingContext context) => Clear();
}
