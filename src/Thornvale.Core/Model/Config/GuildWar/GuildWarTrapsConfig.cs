namespace Thornvale.Core.Model.Config;

public class GuildWarTrapsConfig : List<GuildWarTrapConfig>
{
    public GuildWarTrapConfig? GetConfig(string id) => Find(trap => trap.Id == id);
}

public class GuildWarTrapConfig
{
    public string Id { get; set; } = "";
    public string Icon { get; set; } = "";
    public Price CostToBuy { get; set; }
    public Price CostToUnlock { get; set; }
}
