namespace Thornvale.Core.Model.Config;

/// <summary>An amount of a game item, such as "coin" or "gold", that something costs.</summary>
public record struct Price(int Cost, string CurrencyItem);
