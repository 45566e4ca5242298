namespace Thornvale.Combat.Engine;

/// <summary>Something that happened in a battle. The screen plays the actions of a step one by one, in their order.</summary>
public interface IBattleFieldAction;
