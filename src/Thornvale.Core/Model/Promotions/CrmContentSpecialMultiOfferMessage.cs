namespace Thornvale.Core.Model.Promotions;

/// <summary>Several special offers to choose from.</summary>
public class CrmContentSpecialMultiOfferMessage : CrmWindowContent
{
    public List<CrmContentSpecialOfferMessage> Variants { get; set; } = [];
    public string HeaderType { get; set; } = "";
}
