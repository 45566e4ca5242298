/*
 * Carries the configuration of a special gacha as a promotion's content.
 */
namespace Thornvale.Core.Model.Promotions;

public class SpecialGachaContent : CrmContent
{
    public SpecialGachaConfig Config { get; set; } = new();
}
