namespace Thornvale.Client.Analytics;

public sealed partial class GamePreparationEvents
{
    /// <summary>A hero that was taken out of a storage.</summary>
    public sealed record StorageHero(int Id, string ConfigId, int Level, int Ascension, int Awakening, int StorageIndex, int BloodStars)
    {
        public StorageHero(Creature hero)
            : this(hero.Id, hero.CreatureConfigId, hero.Level, hero.Ascension, hero.Awakening, hero.StorageIndex, hero.BloodStars) { }
    }
}
