namespace Thornvale.Core.Model.State;

/// <summary>The running war as a whole. One instance lives on and takes over what the war's replies bring.</summary>
public class GuildWarState
{
    public string Id { get; set; } = "";
    public string[] ActiveFeatures { get; set; } = [];
    /// <summary>By guild id.</summary>
    [Replaced] public Dictionary<string, GuildSimpleInfo> Guilds { get; set; } = [];
    public bool Started { get; set; }
    /// <summary>By user id.</summary>
    [Replaced] public Dictionary<int, HeroesUsedState> HeroesUsed { get; set; } = [];
    public WarState WarState { get; set; } = new();
    public string ChatChannelId { get; set; } = "";
    public string AlliesChatChannelId { get; set; } = "";

    public void UpdateFrom(GuildWarState other)
    {
        (Id, Started, ActiveFeatures, Guilds) = (other.Id, other.Started, other.ActiveFeatures, other.Guilds);
        (HeroesUsed, WarState, ChatChannelId, AlliesChatChannelId) = (other.HeroesUsed, other.WarState, other.ChatChannelId, other.AlliesChatChannelId);
    }

    /// <summary>The chat channels stay.</summary>
    public void Clear()
    {
        (Id, Started, ActiveFeatures, WarState) = ("", false, [], new());
        Guilds.Clear();
        HeroesUsed.Clear();
    }
}

public class GuildSimpleInfo
{
    public string Name { get; set; } = "";
    public string Banner { get; set; } = "";
}

public class HeroesUsedState
{
    public int[] Used { get; set; } = [];
}
