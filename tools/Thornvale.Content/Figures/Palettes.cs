using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>The tones of one creature by role (skin, hide, cloth, trim, hair, boot, tile); any other word is a tone of its own.</summary>
sealed class Palettes(CreatureBook book, CreatureRecipe creature, string color)
{
    public FigureTone this[string role] => Of(role switch
    {
        "skin" => book.Tone(creature.Skin),
        "hide" => book.Tone(creature.Hide ?? creature.Skin),
        "cloth" => book.Tone(creature.Cloth ?? Own().Cloth),
        "trim" => book.Tone(creature.Trim ?? Own().Trim),
        "hair" => book.Tone(creature.Hair ?? creature.Trim ?? Own().Trim),
        "boot" => book.Tone("bark"),
        "tile" => Tones.Get(color.ToLowerInvariant()),
        _ => book.Tone(role),
    });

    (string Cloth, string Trim) Own() => color switch
    {
        "RED" => ("crimson", "gold"),
        "GREEN" => ("forest", "gold"),
        "BLUE" => ("royal", "steel"),
        "YELLOW" => ("ochre", "cream"),
        _ => ("plum", "gold"),
    };

    static FigureTone Of(Tone t) => new((uint)t.Light, (uint)t.Mid, (uint)t.Dark);
}
