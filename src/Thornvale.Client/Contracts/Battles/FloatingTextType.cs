namespace Thornvale.Client.Contracts.Battles;

/// <summary>The words that float over a creature in battle.</summary>
public enum FloatingTextType { UNDEFINED, STRONG, POWERFUL, POWERLESS, NORMAL, WEAK, HEALTH, MANA, RESISTED, SKIPPED, FAILED }
