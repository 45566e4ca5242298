namespace Thornvale.Core.Model.Config;

/// <summary>When the altar shows a scroll.</summary>
public enum ScrollVisibility
{
    HIDDEN,
    WHEN_OWNED,
    ALWAYS,
}
