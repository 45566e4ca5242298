namespace Thornvale.Heroes.Growth;

/// <summary>One of the pages on which a hero grows. They lie side by side: going back leads to where the player was before the first of them.</summary>
public interface IAdvancedSubTab : IHeroPanel;
