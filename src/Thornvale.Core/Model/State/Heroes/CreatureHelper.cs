namespace Thornvale.Core.Model.State;

public static class CreatureHelper
{
    public static CreatureDescription CreateCreatureDescription(this Creature creature) => new()
    {
        Rarity = creature.Rarity,
        AppearanceId = creature.AppearanceId,
        CreatureConfigId = creature.CreatureConfigId,
        Color = creature.Color,
        Ascension = creature.Ascension,
        Level = creature.Level,
        Size = creature.Size,
        Id = creature.Id,
        Awakening = creature.Awakening,
    };
}
