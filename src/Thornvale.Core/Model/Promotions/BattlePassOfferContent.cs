using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Promotions;

public class BattlePassOfferContent : CrmContent
{
    public BattlePassType BattlePassType { get; set; }
}

[JsonConverter(typeof(StringOptionalEnumConverter<BattlePassType>))]
public enum BattlePassType
{
    CURRENT,
    PREVIOUS,
}
