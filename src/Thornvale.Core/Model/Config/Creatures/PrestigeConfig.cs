namespace Thornvale.Core.Model.Config;

public class PrestigeConfig
{
    /// <summary>The highest prestige that an account can reach.</summary>
    public int MaxPrestige { get; set; }
}
