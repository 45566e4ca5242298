namespace Thornvale.Guilds.War;

/// <summary>A page of the war's rewards.</summary>
public interface IWarRewardsTab
{
    /// <summary>Which war to show first; empty for the newest.</summary>
    void Setup(string warId) { }
}
