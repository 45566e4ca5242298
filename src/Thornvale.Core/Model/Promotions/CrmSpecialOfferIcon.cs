namespace Thornvale.Core.Model.Promotions;

/// <summary>The button that opens an offer.</summary>
public class CrmSpecialOfferIcon
{
    public int Slot { get; set; }
    public string BackgroundColor { get; set; } = "";

    /// <summary>Such as #2C0B4F.</summary>
    public string RibbonColor { get; set; } = "";

    /// <summary>Where the picture is; the client's own begin with bundle://.</summary>
    public string AssetUri { get; set; } = "";
    public string Label { get; set; } = "";
}
