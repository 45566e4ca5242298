namespace Thornvale.Core.Model.Config;

/// <summary>An item that players pay with. A <see cref="CurrencyType"/> is one, and so is the name of any other item.</summary>
public readonly record struct Currency(string Item)
{
    public static implicit operator Currency(CurrencyType type) => new(type.ToItemType()!);
    public static implicit operator Currency(string item) => new(item);

    /// <summary>Nobody can have more of it than so many.</summary>
    public bool HasMaxValue => Item is "titan_key" or "default_energy" or "pvp_ticket";
}
