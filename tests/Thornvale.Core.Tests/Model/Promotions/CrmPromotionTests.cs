using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Tests.Model.Promotions;

public class CrmPromotionTests
{
    static readonly CrmPromotionList Promotions = ModelJson.Read<CrmPromotionList>("""
        [
          { "PromotionId": 1, "Type": "MailingListMessage" },
          { "PromotionId": 2, "Type": "SpecialOfferMessage", "Content": { "PackageId": "p1", "Package": { "Id": "p1" } } },
          { "PromotionId": 3, "Type": "SpecialMultiOfferMessage", "Content": { "Variants": [
            { "PackageId": "p2", "Package": { "Id": "p2" } }, { "PackageId": "p3", "Package": { "Id": "p3" } }] } },
          { "PromotionId": 4, "Type": "PathOffer", "Content": { "FakePackage": { "Id": "p6" }, "Path": [
            { "Type": "Package", "Package": { "Id": "p4" } }, { "Type": "package", "Package": { "Id": "p8" } },
            { "Type": "Package", "Package": { "Id": "p5" } }] } },
          { "PromotionId": 5, "Type": "SpecialFreeOfferMessage", "Content": { "PackageId": "p7", "Package": { "Id": "p7" } } },
          { "PromotionId": 6, "Type": "GuildOffer", "Content": { "PackageId": "p2", "Package": { "Id": "p2" } } },
          { "PromotionId": 7, "Type": "InboxMessageWithRewards", "Content": null },
          { "PromotionId": 8, "Type": "Tomorrow", "Content": { "X": 1 }, "Progress": { "Steps": 3 } },
          { "PromotionId": 9 }
        ]
        """)!;

    [Fact]
    public void Finds_packages_wherever_they_are_offered()
    {
        Assert.Equal(["p1", "p2", "p2", "p3", "p4", "p5", "p6", "p7"], Promotions.GetPackages().Select(package => package.Id));
        Assert.Equal(["p1", "p2", "p2", "p3", "p4", "p5"], Promotions.GetSpecialOfferMessages().Select(offer => offer.PackageId));
        Assert.Equal([2, 3, 3, 4, 4, 5, null], new[] { "p1", "p2", "p3", "p5", "p6", "p7", "p8" }.Select(id => Promotions.GetCrmPromotion(id)?.PromotionId));
    }

    [Fact]
    public void The_inbox_shows_rewards_first() =>
        Assert.Equal([7, 1], Promotions.GetInboxPromotions().Select(promotion => promotion.PromotionId));

    [Fact]
    public void Survives_promotions_that_it_does_not_know()
    {
        Assert.Equal(typeof(CrmContent), Promotions.GetCrmPromotionById(8)!.Content.GetType());
        Assert.Equal(3, (int)Promotions.GetCrmPromotionById(8)!.Progress!["Steps"]!);
        Assert.Equal(typeof(CrmContent), Promotions.GetCrmPromotionById(9)!.Content.GetType());
    }

    [Theory]
    [InlineData("""{ "Type": "FirstPurchaseOfferClaimed", "Content": {} }""", true)]
    [InlineData("""{ "Type": "FirstPurchaseOfferClaimed", "Content": { "IsClaimed": false } }""", false)]
    [InlineData("""{ "Type": "FirstPurchaseOffer" }""", false)]
    public void The_type_presets_whether_an_offer_is_claimed(string json, bool claimed) =>
        Assert.Equal(claimed, Assert.IsType<FirstPurchaseOfferContent>(ModelJson.Read<CrmPromotion>(json)!.Content).IsClaimed);
}
