namespace Thornvale.Battles.Units.Heroes;

public enum HeroPresenterState
{
    /// <summary>Dimmed: it neither acts nor has a skill to use.</summary>
    INACTIVE,
    ACTIVE,
    DEAD,
}
