namespace Thornvale.Core.Model.Config;

/// <summary>A statistic, and whether it is added flat or as a factor.</summary>
public record StatModifier
{
    public ModificationType ModificationType { get; set; }
    public Statistics Statistics { get; set; }
}
