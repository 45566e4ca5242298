using System.Collections;

namespace Thornvale.Core.Model.State;

/// <summary>What the player owns in countable amounts. Reading an amount first adds what has refilled since the last reply.</summary>
[JsonConverter(typeof(PlayerGameItemsConverter))]
public class PlayerGameItems : IEnumerable<GameItem>
{
    Dictionary<string, GameItem> _items = [];
    GameItemsConfig? _config;
    PlayerRegenerators? _regenerators;

    /// <summary>Once at start.</summary>
    public void Connect(GameItemsConfig config, PlayerRegenerators regenerators) => (_config, _regenerators) = (config, regenerators);

    /// <summary>Fails for a name that comes twice, and then keeps the old items.</summary>
    public void SetItems(IEnumerable<GameItem> items) => _items = items.Where(item => !string.IsNullOrEmpty(item.Name)).ToDictionary(item => item.Name);

    /// <summary>Adds to an amount, or takes from it when it is negative. Only the server does: the client merges what that one sends.</summary>
    public void Add(string name, int amount)
    {
        if (!_items.TryGetValue(name, out var item)) _items[name] = item = new() { Name = name };
        item.Amount = (int)Math.Clamp((long)item.Amount + amount, 0, int.MaxValue);
    }

    public IEnumerator<GameItem> GetEnumerator() => _items.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The stored amounts, without what has refilled since.</summary>
    public IEnumerable<GameItem> QueryCategory(GameItemCategory category) =>
        _items.Values.Where(item => (_config?.GetCategory(item.Name) ?? GameItemCategory.UNDEFINED) == category);

    public int GetAmount(string? name)
    {
        if (name == null || !_items.TryGetValue(name, out var item)) return 0;
        _regenerators?.RefreshGameItemAmount(item);
        return item.Amount;
    }

    public bool CanPay(Price price) => GetAmount(price.CurrencyItem) >= price.Cost;
}

sealed class PlayerGameItemsConverter : PartConverter<PlayerGameItems, List<GameItem>>
{
    protected override void Fill(PlayerGameItems part, List<GameItem> json) => part.SetItems(json);
    protected override List<GameItem> ToJson(PlayerGameItems part) => [.. part];
}
