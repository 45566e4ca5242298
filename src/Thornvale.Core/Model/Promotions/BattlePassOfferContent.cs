/*
 * Tells whether a "BattlePassOffer" promotion is about the current or previous pass.
 */
namespace Thornvale.Core.Model.Promotions;

public class BattlePassOfferContent : CrmContent
{
    public BattlePassType BattlePassType { get; set; }
}

public enum BattlePassType
{
    CURRENT,
    PREVIOUS,
}
