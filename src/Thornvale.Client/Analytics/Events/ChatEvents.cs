namespace Thornvale.Client.Analytics;

/// <summary>Heroes shown in the chat.</summary>
public sealed class ChatEvents(AnalyticsContext context) : EventBase(context, EventCategories.CHAT)
{
    static readonly GearSlotType[] Slots =
        [GearSlotType.WEAPON, GearSlotType.HEAD, GearSlotType.OFF_HAND, GearSlotType.GLOVES, GearSlotType.ARMOR, GearSlotType.SHOES];

    /// <param name="gearDetailsFunc">Finds a piece by its id.</param>
    public AnalyticsEvent ShareHero(string chatId, Creature hero, Func<int, Gear?> gearDetailsFunc) =>
        OfHero(CreateEvent("share_hero").AddParam("Chat_id", chatId), hero, slot => gearDetailsFunc(hero.Equipment.GearIdInSlot(slot)),
            slot => hero.Equipment.GearIdInSlot(slot));

    public AnalyticsEvent ShowSharedHero(string chatId, int heroOwnerId, Creature hero, SharedHeroGear sharedGear) =>
        OfHero(CreateEvent("view_hero").AddParam("Chat_id", chatId).AddParam("Hero_owner_id", heroOwnerId), hero, sharedGear.InSlot,
            slot => sharedGear.InSlot(slot)?.Id ?? Equipment.EMPTY_SLOT);

    static AnalyticsEvent OfHero(AnalyticsEvent analyticsEvent, Creature hero, Func<GearSlotType, Gear?> gear, Func<GearSlotType, int> id) =>
        analyticsEvent.AddParam("Hero_id", hero.Id).AddParam("Hero_config_id", hero.CreatureConfigId).AddParam("Ascension", hero.Ascension)
            .AddParam("Level", hero.Level).AddParam("Gear", GearMap(gear, id)).AddParam("Awake_Stars", hero.Awakening)
            .AddParam("Blood_Stars", hero.BloodStars);

    /// <summary>Ids by what the pieces are; of two equal ones the last counts. A slot without a piece goes by its own name.</summary>
    static OrderedDictionary<string, int> GearMap(Func<GearSlotType, Gear?> gear, Func<GearSlotType, int> id)
    {
        var map = new OrderedDictionary<string, int>();
        foreach (var slot in Slots) map[gear(slot) is { } piece ? $"{piece.ConfigId}_{piece.Rarity}_{piece.Level}" : $"{slot}"] = id(slot);
        return map;
    }
}
