namespace Thornvale.Core.Model.State;

/// <summary>How large a heap of dust is drawn.</summary>
public enum StardustSize { SMALL, MEDIUM, BIG }
