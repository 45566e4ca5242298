namespace Thornvale.Server.Players;

/// <summary>What heroes wear: gear and relics. A piece and its hero always agree on who wears it.</summary>
public sealed class Wardrobe(HeroRecords heroes, Purse purse)
{
    static readonly GearSlotType[] AllSlots = [.. Enum.GetValues<GearSlotType>().Where(slot => slot != GearSlotType.UNDEFINED)];

    /// <summary>What it costs to free these slots of a hero, unless it is free now.</summary>
    public static int GetCost(PlayerRequest player, Creature hero, IEnumerable<GearSlotType> slots) =>
        slots.Sum(slot => Worn(player, hero, slot) is { } gear ? player.Config.GearTakeOffCost.GetCost(gear.Stars) : 0);

    /// <summary>Those slots that would change, of pieces that a player wants to put on a hero. What the player can't want is refused.</summary>
    public static Dictionary<GearSlotType, int> GetChanges(PlayerRequest player, Creature hero, IReadOnlyDictionary<GearSlotType, int> wanted)
    {
        foreach (var (slot, id) in wanted)
            if (player.State.GearCollection.GetItem(id) is not { } gear || gear.SlotType != slot)
                throw new RequestRefused(ServerError.BAD_REQUEST, "This piece does not fit there.");
        return wanted.Where(piece => hero.Equipment.GearIdInSlot(piece.Key) != piece.Value).ToDictionary();
    }

    /// <summary>Puts pieces on a hero, also such as others wear. Only what has to come off for them costs.</summary>
    public Creature PutOn(PlayerRequest player, int heroId, IReadOnlyDictionary<GearSlotType, int> gear)
    {
        var hero = HeroOf(player, heroId);
        gear = GetChanges(player, hero, gear);
        Pay(player, GetCost(player, hero, gear.Keys));
        foreach (var (slot, id) in gear)
        {
            if (Worn(player, hero, slot) is { } old) player.ChangeItem(s => s.GearCollection, old.Id).UsedBy = Gear.FREE;
            var piece = player.ChangeItem(s => s.GearCollection, id);
            if (player.State.HeroCollection.ContainsKey(piece.UsedBy)) heroes.Change(player, piece.UsedBy, other => Dress(other, slot, Equipment.EMPTY_SLOT));
            piece.UsedBy = heroId;
        }
        return heroes.Change(player, heroId, changed => Dress(changed, gear));
    }

    public static void Dress(Creature hero, IReadOnlyDictionary<GearSlotType, int> gear)
    {
        foreach (var (slot, id) in gear) Dress(hero, slot, id);
    }

    /// <summary>Takes the gear of these slots off, back into the bag.</summary>
    /// <returns>What that costs, also when it is free now.</returns>
    public int TakeOff(PlayerRequest player, int heroId, params IEnumerable<GearSlotType> slots)
    {
        var hero = HeroOf(player, heroId);
        GearSlotType[] worn = [.. slots.Where(slot => Worn(player, hero, slot) != null)];
        if (player.State.GearCollection.AllNotUsedGears.Count() + worn.Length > player.State.GearCollection.Capacity)
            throw new RequestRefused(ServerError.LIMIT_REACHED, "Your bag is full.");
        int cost = GetCost(player, hero, worn);
        Pay(player, cost);
        Strip(player, hero, worn);
        heroes.Change(player, heroId, _ => { });
        return cost;
    }

    public int TakeOffAll(PlayerRequest player, int heroId) => TakeOff(player, heroId, AllSlots);

    /// <summary>A hero goes for good and leaves all that he wears, however full the bag is.</summary>
    public void LeaveAll(PlayerRequest player, int heroId)
    {
        var hero = player.ChangeItem(s => s.HeroCollection, heroId);
        Strip(player, hero, AllSlots);
        TakeOffRelic(player, hero);
    }

    public void PutOnRelic(PlayerRequest player, int heroId, int relicId)
    {
        var relic = player.ChangeItem(s => s.RelicsCollection, relicId);
        if (relic.UsedBy == heroId) return;
        if (player.State.HeroCollection.ContainsKey(relic.UsedBy)) TakeOffRelic(player, relic.UsedBy);
        heroes.Change(player, heroId, hero =>
        {
            TakeOffRelic(player, hero);
            hero.Relic = new() { Id = relic.Id, ConfigId = relic.ConfigId, Level = relic.Level };
        });
        relic.UsedBy = heroId;
    }

    public void TakeOffRelic(PlayerRequest player, int heroId) => heroes.Change(player, heroId, hero => TakeOffRelic(player, hero));

    static void TakeOffRelic(PlayerRequest player, Creature hero)
    {
        if (hero.Relic is { } relic && player.State.RelicsCollection.ContainsKey(relic.Id)) player.ChangeItem(s => s.RelicsCollection, relic.Id).UsedBy = Gear.FREE;
        hero.Relic = null;
    }

    static void Strip(PlayerRequest player, Creature hero, IEnumerable<GearSlotType> slots)
    {
        foreach (var slot in slots)
        {
            if (Worn(player, hero, slot) is { } gear) player.ChangeItem(s => s.GearCollection, gear.Id).UsedBy = Gear.FREE;
            Dress(hero, slot, Equipment.EMPTY_SLOT);
        }
    }

    static void Dress(Creature hero, GearSlotType slot, int gearId)
    {
        var equipment = hero.Equipment;
        equipment.SetGearIdInSlot(slot, gearId);
        hero.Equipment = equipment;
    }

    static Gear? Worn(PlayerRequest player, Creature hero, GearSlotType slot) => player.State.GearCollection.GetItem(hero.Equipment.GearIdInSlot(slot));

    static Creature HeroOf(PlayerRequest player, int id) =>
        player.State.HeroCollection.GetItem(id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");

    void Pay(PlayerRequest player, int cost)
    {
        if (!player.State.IsGearRemovalFree(player.Now)) purse.Pay(player, "coin", cost);
    }
}
