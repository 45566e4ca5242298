namespace Thornvale.Client.Ui.Components;

/// <summary>What a feature says of a button: words, price and appearance. The component that draws it does the rest.</summary>
public class ButtonConfig
{
    public enum AppearanceType { DEFAULT, PURCHASE, NEGATIVE, ALTERNATIVE, UNIMPORTANT }

    /// <summary>The key of the words; empty for a button that shows only its price.</summary>
    public string Label { get; set; } = "";
    /// <summary>The words themselves, such as a price in the player's own money. They stand in place of the key.</summary>
    public string Words { get; set; } = "";
    public int Price { get; set; }
    /// <summary>The item that is paid; empty for a button without a price.</summary>
    public string Currency { get; set; } = "";
    public AppearanceType Appearance { get; set; }
    public bool Enabled { get; set; } = true;
    public bool Visible { get; set; } = true;
    /// <summary>The price always stands below the words.</summary>
    public bool DoubleLine { get; set; }
    public bool Strikethrough { get; set; }
}

public static class ButtonConfigHelper
{
    public static ButtonConfig Default(string label) => new() { Label = label };
    public static ButtonConfig Ok(string label) => new() { Label = label };
    public static ButtonConfig Cancel(string label) => new() { Label = label };
    public static ButtonConfig EmptyCancel(string label) => new() { Label = label, Appearance = ButtonConfig.AppearanceType.UNIMPORTANT };
    public static ButtonConfig Quit(string label) => new() { Label = label, Appearance = ButtonConfig.AppearanceType.NEGATIVE };
    public static ButtonConfig BuySoft(int price, string label = "") => Buy(new(price, "coin"), label);
    public static ButtonConfig BuyHard(int price, string label = "") => Buy(new(price, "gold"), label);
    public static ButtonConfig Buy(Price price, string label = "") =>
        new() { Label = label, Price = price.Cost, Currency = price.CurrencyItem, Appearance = ButtonConfig.AppearanceType.PURCHASE };
}
