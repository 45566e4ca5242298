using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Panels;

/// <summary>A hero fills the screen, to be looked at.</summary>
public sealed class HeroPreviewPanel(ApplicationNavigation applicationNavigation)
{
    public string CreatureConfigId { get; private set; } = "";
    public string CreatureAppearanceId { get; private set; } = "";
    public int Ascension { get; private set; }
    public int Awakening { get; private set; }
    public int BloodStars { get; private set; }
    public TileColor CreatureColor { get; private set; }
    public CreatureRarity Rarity { get; private set; }

    /// <param name="forceMaxAwakening">All of his stars are shown awakened.</param>
    public void Initialize(Creature creature, bool forceMaxAwakening = false)
    {
        (CreatureConfigId, CreatureAppearanceId, CreatureColor, Rarity) = (creature.CreatureConfigId, creature.AppearanceId, creature.Color, creature.Rarity);
        (Ascension, Awakening, BloodStars) = (creature.Ascension, forceMaxAwakening ? creature.Ascension : creature.Awakening, creature.BloodStars);
    }

    /// <summary>Somebody whom the player does not have.</summary>
    public void Initialize(CreatureConfig config)
    {
        (CreatureConfigId, CreatureAppearanceId, CreatureColor, Rarity) = (config.CreatureConfigId, config.AppearanceId, config.Color, config.Rarity);
        (Ascension, Awakening, BloodStars) = (config.BaseAscension, 0, 0);
    }

    public void Close() => applicationNavigation.GoBack();
}
