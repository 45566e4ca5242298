namespace Thornvale.Heroes.Growth;

/// <summary>One of the pages on which a hero grows. They lie side by side under the same tabs.</summary>
public interface IAdvancedSubTab : IHeroPanel;
