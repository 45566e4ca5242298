using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>What the castle's shop sells: machines, or traps.</summary>
public abstract class WarGoods(GuildWarService war, GuildsService guilds, GuildAction permission)
{
    /// <summary>How the keys of their texts go on.</summary>
    public abstract string Kind { get; }
    public abstract GuildWarEvents.BuyItemType ReportedAs { get; }
    public abstract IEnumerable<WarGood> Items { get; }
    public int TotalCount => Items.Sum(item => item.Amount);
    public abstract int TotalLimit { get; }
    public abstract int LimitPerKind { get; }
    /// <summary>They are sold by so many.</summary>
    public virtual int Step => 1;
    public bool HasPermission => guilds.IsActionPossible(permission);
    /// <summary>The shop is open until the squads are placed for the last time.</summary>
    public bool CanBuy => HasPermission && war.CurrentPhase is >= WarPhase.UNAVAILABLE and <= WarPhase.PREPARATION;
    protected GuildWarService War => war;

    /// <summary>Whether the guild has so much.</summary>
    public bool CanPay(Price price) => guilds.GetItemAmount(price.CurrencyItem) >= price.Cost;

    public BuyAvailability Check(string id, int amount)
    {
        var item = Items.First(item => item.Id == id); // others may have bought some meanwhile
        return amount + TotalCount > TotalLimit || amount + item.Amount > LimitPerKind ? BuyAvailability.LIMIT_REACHED
            : CanPay(item.Cost with { Cost = item.Cost.Cost * amount }) ? BuyAvailability.AVAILABLE : BuyAvailability.NOT_ENOUGH_CURRENCY;
    }

    public abstract Task<Result> Buy(string id, int amount);
    public abstract Task<Result> Unlock(string id);
    public abstract void PlaySound(string id);
}

/// <param name="Amount">How many the guild has.</param>
/// <param name="Shown">How many its tile tells of: in the war the player's own ones.</param>
public sealed record WarGood(string Id, string Icon, int Amount, int Shown, Price Cost, Price CostToUnlock, bool IsLocked);

public enum BuyAvailability { AVAILABLE, NOT_ENOUGH_CURRENCY, LIMIT_REACHED }
