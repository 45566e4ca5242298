using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>All machines that there are. Trying them costs nothing, and in the war those that the player doesn't have stay at home.</summary>
public sealed class PracticeMachines(GameConfig config) : IBoosterStock
{
    public int UnlockedBoostersSlots => Team.BOOSTER_SLOTS;
    public int MostOfAKind => Team.MACHINES_OF_A_KIND;
    public List<BoosterInfo> GetAllAvailableBoosters() => [.. config.GuildWarSiegeBoostersConfig.Keys.Select(Find).OfType<BoosterInfo>()];
    public List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters) => [.. selectedBoosters.Select(Find)];

    BoosterInfo? Find(string name) =>
        config.GuildWarSiegeBoostersConfig.ContainsKey(name) && config.BoostersConfig.GetBoosterConfig(name) is { } machine
            ? new(machine, BoosterInfo.Endless) : null;
}
