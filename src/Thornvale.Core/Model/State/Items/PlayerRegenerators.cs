using System.Collections;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Model.State;

/// <summary>Refills one kind of item, a unit at a time.</summary>
public class GameItemRegenerator
{
    public string Type { get; set; } = "";
    public string GameItemName { get; set; } = "";
    /// <summary>Its share of the amount up to which the item refills.</summary>
    public int RegenerationMaxAmount { get; set; }
    public long RegenerationSeconds { get; set; }
    /// <summary>The server's time from which the next unit is counted.</summary>
    public long LastUsedTimestamp { get; set; }

    [JsonIgnore]
    public long NextTimestamp => LastUsedTimestamp + RegenerationSeconds;
}

/// <summary>The timers that refill energy and the like. Between two replies the client counts them on by the server's clock.</summary>
[JsonConverter(typeof(PlayerRegeneratorsConverter))]
public class PlayerRegenerators : IEnumerable<GameItemRegenerator>
{
    List<GameItemRegenerator> _regenerators = [];
    IServerClock? _clock;

    /// <summary>Once at start.</summary>
    public void Connect(IServerClock clock) => _clock = clock;

    public void SetRegenerators(List<GameItemRegenerator> regenerators) => _regenerators = regenerators;

    public IEnumerator<GameItemRegenerator> GetEnumerator() => _regenerators.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public bool HasRegenerator(string itemName) => Of(itemName).Any();
    public int GetMaxAmountOfRegeneratedGameItem(string itemName) => Of(itemName).Sum(r => r.RegenerationMaxAmount);
    public GameItemRegenerator? GetNextRegenerator(string itemName) => Of(itemName).MinBy(r => r.NextTimestamp);
    public long GetNextRegeneratedGameItemTime(string itemName) => GetNextRegenerator(itemName)?.NextTimestamp ?? 0;
    public long GetRegeneratedGameItemTime(string itemName) => GetNextRegenerator(itemName)?.RegenerationSeconds ?? 0;

    /// <summary>Adds the units that are due by the client's idea of the server's clock.</summary>
    public void RefreshGameItemAmount(GameItem item)
    {
        if (_clock != null) Refill(item, _clock.CurrentServerTime);
    }

    /// <summary>Adds the units that are due. Several timers of one item take turns; at the cap they all stand still.</summary>
    /// <returns>Whether there were any.</returns>
    public bool Refill(GameItem item, long now)
    {
        var before = item.Amount;
        var cap = GetMaxAmountOfRegeneratedGameItem(item.Name);
        while (item.Amount < cap && GetNextRegenerator(item.Name) is { RegenerationSeconds: > 0 } next && next.NextTimestamp < now)
        {
            item.Amount++;
            next.LastUsedTimestamp = next.NextTimestamp;
        }
        return item.Amount != before;
    }

    /// <summary>The next unit is counted from now on.</summary>
    public void Start(string itemName, long now)
    {
        foreach (var regenerator in Of(itemName)) regenerator.LastUsedTimestamp = now;
    }

    IEnumerable<GameItemRegenerator> Of(string itemName) => _regenerators.Where(r => r.GameItemName == itemName);
}

sealed class PlayerRegeneratorsConverter : PartConverter<PlayerRegenerators, List<GameItemRegenerator>>
{
    protected override void Fill(PlayerRegenerators part, List<GameItemRegenerator> json) => part.SetRegenerators(json);
    protected override List<GameItemRegenerator> ToJson(PlayerRegenerators part) => [.. part];
}
