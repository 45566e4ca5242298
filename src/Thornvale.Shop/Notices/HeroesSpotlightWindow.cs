using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Notices;

/// <summary>Presents up to one hero of each colour. Those who have not come yet are described by the promotion alone.</summary>
public sealed class HeroesSpotlightWindow(HeroesSpotlightMessage news, GameConfig config, CreatureSkills skills, LocalizationManager texts, WindowStack windows)
    : IQuestion<bool>, IChanges
{
    /// <summary>Someone of whom a newer server speaks may be unknown here.</summary>
    readonly HeroSpotlight[] _heroes = [.. news.Heroes.Where(hero => hero.HeroId.Length == 0 || config.CreaturesConfig.GetCreatureConfig(hero.HeroId) != null)];
    TileColor? _chosen;

    public event Action? OnChange;

    public HeroesSpotlightMessage News => news;
    public IReadOnlyCollection<TileColor> ColorOptions => [.. _heroes.Select(hero => hero.Color)];
    public TileColor CurrentChosenColor => _chosen ?? (ColorOptions.Contains(TileColor.RED) ? TileColor.RED : ColorOptions.FirstOrDefault());

    /// <summary>Nobody, when all are unknown.</summary>
    public HeroSpotlight? CurrentHero => Array.Find(_heroes, hero => hero.Color == CurrentChosenColor);
    public CreatureConfig? Creature => config.CreaturesConfig.GetCreatureConfig(CurrentHero?.HeroId ?? "");

    public string CurrentHeroName => Creature is { } known ? texts.GetText(LocalizationHelper.CreatureName(known.CreatureConfigId)) : Word("hero_name");
    public string CurrentHeroClass => Creature is { } known
        ? texts.GetText(texts.SaidOf(LocalizationHelper.CreatureName(known.CreatureConfigId), LocalizationHelper.CreatureClass(known.Class))) : Word("hero_class");

    /// <summary>With their words, in the player's language.</summary>
    public IEnumerable<CreatureSkill> Skills => Creature is { } known
        ? skills.Of(known).Select(skill => (skill.Use == SkillUse.LEADER ? Described(SkillUse.LEADER) : null) ?? Translate(skill))
        : ((SkillUse[])[SkillUse.ACTIVE, SkillUse.PASSIVE, SkillUse.LEADER]).Select(Described).OfType<CreatureSkill>();

    CreatureSkill Translate(CreatureSkill skill) => skill with { Name = texts.GetText(skill.Name), Description = texts.GetText(skill.Description) };

    /// <returns>Nothing when the promotion has no words for it.</returns>
    CreatureSkill? Described(SkillUse use)
    {
        var kind = use.ToString().ToLowerInvariant();
        if (Word($"hero_{kind}_skill_name") is not { Length: > 0 } name) return null;
        return new(use, CurrentHero?.Assets.GetValueOrDefault(kind) ?? "", name, Word($"hero_{kind}_skill_description"))
        {
            Bonus = Word($"hero_{kind}_skill_value"),
        };
    }

    string Word(string key) => CurrentHero == null ? "" : texts.GetWords(CurrentHero.Texts, key);

    public void ColorChosen(TileColor color)
    {
        if (color == CurrentChosenColor || !ColorOptions.Contains(color)) return;
        _chosen = color;
        OnChange?.Invoke();
    }

    public void Close() => windows.Close(this).Forget();
}
