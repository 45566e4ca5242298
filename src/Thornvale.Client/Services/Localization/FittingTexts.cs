namespace Thornvale.Client.Services.Localization;

/// <summary>
/// Words that change with whom or what they are said of: in most languages a relic is rare in another way than a hero, and a heroine in yet another.
/// </summary>
public static partial class LocalizationHelper
{
    /// <summary>The name of the rarity itself, which goes with all kinds of things.</summary>
    public static string Rarity(CreatureRarity rarity) => $"heroes.rarity.{Lower(rarity)}";
    /// <summary>Of several heroes.</summary>
    public static string RarityOfHeroes(CreatureRarity rarity) => $"{Rarity(rarity)}.heroes";
    public static string RarityOfRelics(CreatureRarity rarity) => $"{Rarity(rarity)}.relics";
    /// <summary>Of a piece of gear, a relic or a skillbook.</summary>
    public static string Rarity(CreatureRarity rarity, GameItemCategory thing) => $"{Rarity(rarity)}.{Lower(thing)}";
    /// <summary>As sentences need it: there each language has the same kind of word beside it, such as "rarity" or "hero".</summary>
    public static string DescribeRarity(this LocalizationManager texts, CreatureRarity rarity) => texts.GetText($"{Rarity(rarity)}.in_sentence");

    /// <summary>
    /// The key of a word as it is said of this creature. Each language gives names a gender of its own, so its text <c>creature.she</c> lists whom it calls "she".
    /// </summary>
    /// <param name="name">The key of the creature's name.</param>
    public static string SaidOf(this LocalizationManager texts, string name, string word)
    {
        var fitting = $"{word}.{(IsShe(name.AsSpan(name.LastIndexOf('.') + 1)) ? "she" : "he")}";
        return texts.HasText(fitting) ? fitting : word;

        bool IsShe(ReadOnlySpan<char> id)
        {
            var all = texts.GetText("creature.she").AsSpan(); // each card in a list asks
            foreach (var one in all.Split(' ')) if (all[one].SequenceEqual(id)) return true;
            return false;
        }
    }
}
