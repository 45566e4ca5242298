namespace Thornvale.Client.Contracts.Heroes;

/// <summary>Opens the list of heroes, or one of a hero's pages.</summary>
public sealed record HeroesSceneParameters
{
    public enum Mode
    {
        LIST, DETAILS, LEVEL_UP, ASCENSION, SKILLS_LEVEL_UP, EQUIPMENT, SELECT_HERO, STORAGE, AWAKENING, RELICS, SKILL_TREE, SACRIFICE_DUPLICATE_HEROES,
    }

    public Mode OpenMode { get; set; }
    public int HeroId { get; set; }
    public ChangeHeroPanelSource ChangeHeroPanelSource { get; set; }
}

/// <summary>What somebody wants to choose another hero for.</summary>
public enum ChangeHeroPanelSource { GEAR, RELIC }
