namespace Thornvale.Core.Model.Config;

public class InAppPurchaseSubscriptionConfig : List<InAppPurchaseSubscription>;

public class InAppPurchaseSubscription
{
    public string Id { get; set; } = "";
    public string TrialId { get; set; } = "";

    /// <summary>An empty id in a store means that the store knows the subscription's own.</summary>
    public string IdGoogle { get; set; } = "";
    public string IdApple { get; set; } = "";

    /// <summary>What the subscriber gets, by the names in <see cref="CommanderBoost"/>.</summary>
    public Dictionary<string, float> Bonuses { get; set; } = [];

    public int GetBonus(string name) => (int)Bonuses.GetValueOrDefault(name);
}
