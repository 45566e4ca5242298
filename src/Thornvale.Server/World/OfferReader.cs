using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.World;

/// <summary>Reads the files of offers/, and adds what is the same for all of them.</summary>
static class OfferReader
{
    const string Section = "offers";

    public static Dictionary<string, OfferPlan> Read(IEnumerable<(string Name, JObject Content)> files) =>
        files.Select(Read).OrderBy(plan => plan.IsNotice).ToDictionary(plan => plan.Promotion.PromotionSeriesId);

    static OfferPlan Read((string Name, JObject Content) file)
    {
        var plan = WorldFiles.Create<OfferPlan>(file.Content);
        plan.Promotion.PromotionSeriesId = file.Name;
        foreach (var package in new CrmPromotionList { plan.Promotion }.GetPackages())
        {
            if (package.Category == ShopItemCategory.UNDEFINED) package.Category = ShopItemCategory.SPECIAL;
            if (package.Section.Length == 0) package.Section = Section;
            if (package.Id.Length == 0) package.Id = file.Name;
        }
        switch (plan.Promotion.Content)
        {
            case CrmContentSpecialOfferMessage offer: offer.PackageId = offer.Package.Id; break;
            case CrmContentSpecialFreeOfferMessage offer: offer.PackageId = offer.Package.Id; break;
            case CrmContentRewardedVideoOfferMessage offer: offer.PackageId = offer.Package.Id = file.Name; break;
            case CrmContentSpecialMultiOfferMessage offer: offer.Variants.ForEach(variant => variant.PackageId = variant.Package.Id); break;
        }
        return plan;
    }
}
