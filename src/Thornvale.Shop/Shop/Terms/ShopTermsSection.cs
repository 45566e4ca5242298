using Thornvale.Client.Services.Downloads;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Shop.Terms;

/// <summary>What a buyer should know, with the ways to the terms of service and to what happens with his data.</summary>
/// <param name="description">A key.</param>
public sealed class ShopTermsSection(string description, StaticContentManager pages, LocalizationManager texts, ISystemLinks links) : IShopListed
{
    public string Key => "Terms";
    public ShopSectionLayout Layout => ShopSectionLayout.TERMS;
    public string Description => description;

    public void OpenTermsOfService() => Open("terms-of-service");
    public void OpenPrivacyPolicy() => Open("privacy-policy");

    void Open(string page) => pages.OpenPage(page, texts.CurrentLanguage, links);

    public override bool Equals(object? other) => other is ShopTermsSection terms && terms.Description == Description;
    public override int GetHashCode() => Description.GetHashCode(StringComparison.Ordinal);
}
