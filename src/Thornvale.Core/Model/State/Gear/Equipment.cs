namespace Thornvale.Core.Model.State;

/// <summary>The ids of the gear that a hero wears; -1 for an empty slot.</summary>
public struct Equipment : IEquatable<Equipment>
{
    public const int EMPTY_SLOT = -1;
    public const int EQUIPMENT_CAPACITY = 6;

    // The slots hold id + 1: the mapper skips a struct's constructor, and so a new record still has empty slots.
    int _head, _armor, _gloves, _offHand, _weapon, _shoes;

    public int Head { readonly get => _head - 1; set => _head = value + 1; }
    public int Armor { readonly get => _armor - 1; set => _armor = value + 1; }
    public int Gloves { readonly get => _gloves - 1; set => _gloves = value + 1; }
    public int OffHand { readonly get => _offHand - 1; set => _offHand = value + 1; }
    public int Weapon { readonly get => _weapon - 1; set => _weapon = value + 1; }
    public int Shoes { readonly get => _shoes - 1; set => _shoes = value + 1; }

    public readonly int GearIdInSlot(GearSlotType slotType) => slotType switch
    {
        GearSlotType.WEAPON => Weapon,
        GearSlotType.HEAD => Head,
        GearSlotType.OFF_HAND => OffHand,
        GearSlotType.GLOVES => Gloves,
        GearSlotType.ARMOR => Armor,
        GearSlotType.SHOES => Shoes,
        _ => EMPTY_SLOT,
    };

    public void SetGearIdInSlot(GearSlotType slotType, int gearId)
    {
        switch (slotType)
        {
            case GearSlotType.WEAPON: Weapon = gearId; break;
            case GearSlotType.HEAD: Head = gearId; break;
            case GearSlotType.OFF_HAND: OffHand = gearId; break;
            case GearSlotType.GLOVES: Gloves = gearId; break;
            case GearSlotType.ARMOR: Armor = gearId; break;
            case GearSlotType.SHOES: Shoes = gearId; break;
        }
    }

    public void Equip(GearSlotType slotType, int gearId) => SetGearIdInSlot(slotType, gearId);

    public readonly bool HasEquipped(int gearId) => GetEquippedGearCollection().Contains(gearId);

    /// <summary>The ids of all six slots, empty ones included.</summary>
    public readonly List<int> GetEquippedGearCollection() => [Weapon, Head, OffHand, Gloves, Armor, Shoes];

    public readonly int Count() => GetEquippedGearCollection().Count(id => id != EMPTY_SLOT);

    public readonly bool IsFullyEquipped() => Count() == EQUIPMENT_CAPACITY;

    public readonly bool Equals(Equipment other) =>
        (Head, Armor, Gloves, OffHand, Weapon, Shoes) == (other.Head, other.Armor, other.Gloves, other.OffHand, other.Weapon, other.Shoes);

    public override readonly bool Equals(object? obj) => obj is Equipment other && Equals(other);

    public override readonly int GetHashCode() =>
        unchecked((((((((((Head * 397) ^ Armor) * 397) ^ Gloves) * 397) ^ OffHand) * 397) ^ Weapon) * 397) ^ Shoes);
}
