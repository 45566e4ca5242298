namespace Thornvale.Core.Model.Config;

/// <summary>A kind of game item, known by its name.</summary>
[method: JsonConstructor]
public sealed class GameItemType(GameItemCategory category, string name, int sortValue, bool deprecated, long availableFrom, bool excludeFromLottery)
    : IEquatable<GameItemType>
{
    public GameItemCategory Category { get; } = category;
    public string Name { get; } = name;
    public int SortValue { get; } = sortValue;
    public bool Deprecated { get; } = deprecated;

    /// <summary>In seconds of the device's clock.</summary>
    public long AvailableFrom { get; } = availableFrom;
    public bool ExcludeFromLottery { get; } = excludeFromLottery;

    public bool IsAvailable => !Deprecated && TimeProvider.System.GetUtcNow().ToUnixTimeSeconds() >= AvailableFrom;

    public bool IsInLottery => IsAvailable && !ExcludeFromLottery;

    public bool Equals(GameItemType? other) => other != null && other.Name == Name;

    public override bool Equals(object? obj) => Equals(obj as GameItemType);

    public override int GetHashCode() => Name?.GetHashCode() ?? 0;
}
