using Thornvale.Core.Model.Config;

namespace Thornvale.Server.World;

/// <summary>All that a world consists of.</summary>
/// <param name="Config">What players' clients know, too.</param>
/// <param name="Translations">The texts of each language, by key.</param>
public sealed record WorldContent(GameConfig Config, IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Translations)
{
    public Switches Switches { get; init; } = new([], []);
    public Economy Economy { get; init; } = new();
    /// <summary>By id. Players' clients ask for those that they show.</summary>
    public IReadOnlyDictionary<string, HeroSkillTreeConfig> SkillTrees { get; init; } = new Dictionary<string, HeroSkillTreeConfig>();
    public CreatureBuilder Creatures { get; init; } = new(Config, new Profiles());
}
