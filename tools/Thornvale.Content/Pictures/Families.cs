namespace Thornvale.Content.Pictures;

/// <summary>Words in braces that stand for each value of a family: "badge_{tile}" makes six badges.</summary>
public static class Families
{
    static readonly Dictionary<string, string[]> Values = new()
    {
        ["tile"] = ["red", "green", "blue", "yellow", "purple", "neutral"],
        ["color"] = ["red", "green", "blue", "yellow", "purple"],
        ["rarity"] = ["common", "uncommon", "rare", "epic", "legendary"],
        // What a skill can do to somebody beside harm and healing.
        ["state"] = ["buff", "debuff", "shield", "poison", "curse", "balance", "mana_burn", "cleanse", "time", "haste", "burn", "bleed", "freeze", "stun",
            "sleep", "silence", "taunt", "bomb"],
        // The heroes whose skills look like nobody else's.
        ["signature"] = ["brannoc", "solenne", "vulkana", "sylvenna", "astra-fern", "oldwick", "yuki-ro", "ser-aldous", "rook", "sister-corda", "nyx",
            "count-vesper", "siren-isaura"],
        // What the skill trees raise.
        ["attribute"] = ["health", "attack", "defense"],
        ["power"] = ["1", "2", "3", "4"],
        // In which most leagues are divided.
        ["step"] = ["1", "2", "3"],
    };

    /// <summary>The name and the recipe for each value. In capitals the word gives its values in capitals.</summary>
    public static IEnumerable<(string Name, string Recipe)> Expand(string name, string recipe)
    {
        foreach (var (word, values) in Values)
            if (name.Contains($"{{{word}}}", StringComparison.OrdinalIgnoreCase))
                return values.SelectMany(value => Expand(Fill(name, word, value), Fill(recipe, word, value)));
        return [(name, recipe)];
    }

    static string Fill(string text, string word, string value) =>
        text.Replace($"{{{word}}}", value, StringComparison.Ordinal)
            .Replace($"{{{word.ToUpperInvariant()}}}", value.ToUpperInvariant(), StringComparison.Ordinal);
}
