namespace Thornvale.Altar.Summoning.Choice;

/// <summary>Two legends have answered, and the player takes one.</summary>
public sealed class HeroSummonSelectionPanel(Summon summon)
{
    public Summon Summon => summon;
}
