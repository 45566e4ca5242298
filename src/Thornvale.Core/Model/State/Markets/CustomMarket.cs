using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.State;

/// <summary>A market whose slots are of several kinds.</summary>
[JsonConverter(typeof(CustomMarketConverter))]
public class CustomMarket
{
    public const string CUSTOM_MARKET = "CUSTOM_MARKET";

    public IReadOnlyList<ICustomMarketSlot> Slots { get; set; } = [];
}

public interface ICustomMarketSlot;

public class MissingHeroShardsMarketSlot : ICustomMarketSlot
{
    [JsonProperty("limit")] public int Limit { get; set; }
    [JsonProperty("item_bought")] public bool ItemBought { get; set; }
    [JsonProperty("has_multiple_shards")] public bool HasMultipleShards { get; set; }
    [JsonProperty("cost")] public Price Cost { get; set; }
    [JsonProperty("item")] public ShardReward ShardReward { get; set; } = new();
    [JsonProperty("refresh_timestamp")] public long RefreshTimestamp { get; set; }
}

public class RewardForMedalMarketSlot : ICustomMarketSlot
{
    [JsonProperty("cost")] public Price Cost { get; set; }
    [JsonProperty("reward")] public RewardItem Reward { get; set; } = new();
    [JsonProperty("is_unlocked")] public bool IsUnlocked { get; set; }
}

public class DailyGearMarketSlot : ICustomMarketSlot
{
    [JsonProperty("item_bought")] public bool ItemBought { get; set; }
    [JsonProperty("refresh_timestamp")] public long RefreshTimestamp { get; set; }
    [JsonProperty("reward")] public RewardItem Reward { get; set; } = new();
    [JsonProperty("cost")] public Price Cost { get; set; }
}

public class SimpleItemWithPriceMarketSlot : ICustomMarketSlot
{
    [JsonProperty("cost")] public Price Cost { get; set; }
    [JsonProperty("reward")] public RewardItem Reward { get; set; } = new();
    [JsonProperty("end_timestamp")] public long EndTimestamp { get; set; }
    [JsonProperty("has_unlimited_purchase_time")] public bool HasUnlimitedPurchaseTime { get; set; }
    [JsonProperty("limit")] public MarketSlotLimit? Limit { get; set; }
    [JsonProperty("item_bought")] public bool ItemBought { get; set; }
}

/// <summary>Slots of a kind that this client does not know are left out.</summary>
sealed class CustomMarketConverter : JsonConverter<CustomMarket>
{
    const string SlotType = "slot_type";

    static readonly Dictionary<string, Type> Kinds = new()
    {
        ["MISSING_HERO_SHARDS_SLOT"] = typeof(MissingHeroShardsMarketSlot),
        ["REWARD_FOR_MEDAL_SLOT_TYPE"] = typeof(RewardForMedalMarketSlot),
        ["DAILY_GEAR_SLOT"] = typeof(DailyGearMarketSlot),
        ["SIMPLE_ITEM_WITH_PRICE_SLOT"] = typeof(SimpleItemWithPriceMarketSlot),
    };

    public override CustomMarket ReadJson(JsonReader reader, Type objectType, CustomMarket? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var slots = JObject.Load(reader)["Slots"] as JArray ?? throw new JsonSerializationException("A custom market has no member \"Slots\".");
        var known = new List<ICustomMarketSlot>();
        foreach (var slot in slots)
        {
            var kind = slot[SlotType]?.ToString() ?? throw new JsonSerializationException($"A slot of the custom market has no member \"{SlotType}\".");
            if (Kinds.TryGetValue(kind, out var type)) known.Add((ICustomMarketSlot)slot.ToObject(type, serializer)!);
        }
        var market = existingValue ?? new CustomMarket();
        market.Slots = known;
        return market;
    }

    public override void WriteJson(JsonWriter writer, CustomMarket? value, JsonSerializer serializer)
    {
        var slots = new JArray((value?.Slots ?? []).Select(slot => new JObject(JObject.FromObject(slot, serializer).Properties())
        {
            [SlotType] = Kinds.First(kind => kind.Value == slot.GetType()).Key,
        }));
        new JObject { ["Slots"] = slots }.WriteTo(writer);
    }
}
