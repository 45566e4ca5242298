namespace Thornvale.Core.Model.State;

/// <summary>What the player has claimed for discoveries.</summary>
public class LexiconRewards
{
    [Replaced] public List<string> FamilyRewards { get; set; } = [];
    [Replaced] public List<string> HeroesRewards { get; set; } = [];
    [Replaced] public List<string> RelicsRewards { get; set; } = [];
}
