namespace Thornvale.Core.Model.Config;

public class SparringConfig
{
    /// <summary>The wait before the sparring team can be set again.</summary>
    public int SetTeamCooldown { get; set; }
}
