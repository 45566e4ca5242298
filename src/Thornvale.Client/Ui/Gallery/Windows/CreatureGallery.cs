using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: the window about a hero, with all that it can hold.</summary>
public sealed class CreatureGallery : Component
{
    [SceneField] CreatureWindowBody _body = null!;
    [Inject] GameConfig _config = null!;

    protected override void Awake()
    {
        GallerySamples.Items(_config);
        var window = new CreatureWindow(null!, null!)
        {
            Details = new("brannoc", "creature.name.brannoc", Core.Model.Battle.TileColor.RED, CreatureRarity.EPIC)
            {
                Class = CreatureClass.WARRIOR, Faction = CreatureFaction.EMPIRE, Level = 48, Ascension = 5, Awakening = 2,
            },
            Vitality = new(1303, 1667, 85, 120, 300),
            Equipment = [new Gear { ConfigId = "flame_amulet", Rarity = CreatureRarity.EPIC, Stars = 5, Level = 9 }, null,
                new Gear { ConfigId = "wolf_amulet", Rarity = CreatureRarity.RARE, Stars = 4, Level = 3 }, null, null, null],
            Skills =
            [
                new(SkillUse.ACTIVE, "skill_backstab", "gallery.skill", "gallery.skill_text") { Level = 3 },
                new(SkillUse.PASSIVE, "leader", "gallery.passive", "gallery.passive_text"),
                new(SkillUse.LEADER, "leader", "gallery.passive", "gallery.passive_text") { Bonus = "+15%" },
            ],
            Stats = [new(Statistics.HEALTH, 1667), new(Statistics.ATTACK, 320, .2f), new(Statistics.RESISTANCE, .3f, -.15f)],
            Statuses = [],
        };
        window.Selected();
        _body.Show(window);
    }
}
