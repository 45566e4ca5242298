using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>What the castle's shop sells: machines, or traps.</summary>
public interface IWarGoods
{
    /// <summary>How the keys of their texts go on.</summary>
    string Kind { get; }
    GuildWarEvents.BuyItemType ReportedAs { get; }
    IEnumerable<WarGood> Items { get; }
    int TotalCount { get; }
    int TotalLimit { get; }
    int LimitPerKind { get; }
    /// <summary>They are sold by so many.</summary>
    int Step { get; }
    bool HasPermission { get; }
    bool CanBuy { get; }
    BuyAvailability Check(string id, int amount);
    UnlockAvailability CheckUnlock(string id);
    Task<Result> Buy(string id, int amount);
    Task<Result> Unlock(string id);
    void PlaySound(string id);
}

/// <param name="Amount">How many the guild has.</param>
/// <param name="Shown">How many its tile tells of: in the war the player's own ones.</param>
public sealed record WarGood(string Id, string Icon, int Amount, int Shown, Price Cost, Price CostToUnlock, bool IsLocked);
