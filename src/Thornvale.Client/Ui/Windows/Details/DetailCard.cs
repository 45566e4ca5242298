using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What a window tells of a thing: an item, a piece of gear, a relic, a booster, a trap, a skill.</summary>
/// <param name="Name">The key of the name.</param>
public sealed record DetailCard(string Name)
{
    public ItemLook? Look { get; init; }
    /// <summary>One line below the name, in the player's language.</summary>
    public string Note { get; init; } = "";
    /// <summary>In the player's language.</summary>
    public string Description { get; init; } = "";
    /// <summary>What the thing gives.</summary>
    public IReadOnlyList<DetailValue> Values { get; init; } = [];
    /// <summary>What it does at each level.</summary>
    public IReadOnlyList<DetailLevel> Levels { get; init; } = [];
    /// <summary>What may be in it.</summary>
    public IReadOnlyList<RewardItem> Contents { get; init; } = [];
}

/// <param name="Name">A key.</param>
public readonly record struct DetailValue(string Name, string Value, bool IsMain = false);

/// <param name="Text">In the player's language.</param>
/// <param name="Reached">The thing has this level, or a higher one.</param>
/// <param name="IsNew">It was reached just now.</param>
public readonly record struct DetailLevel(int Level, string Text, bool Reached, bool IsNew = false);
