using Thornvale.Client.Services.Teams;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>The war machines that the player has for the present war. They take the places of boosters.</summary>
public sealed class SiegeMachinesInfoHelper(GuildWarService war, GameConfig config) : IBoosterStock
{
    public int UnlockedBoostersSlots => Team.BOOSTER_SLOTS;
    public List<BoosterInfo> GetAllAvailableBoosters() => [.. war.GetPlayerSiegeBoosters().Select(machine => Find(machine.Name)).OfType<BoosterInfo>()];
    public List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters) => [.. selectedBoosters.Select(Find)];

    BoosterInfo? Find(string name) =>
        war.GetSiegeBoosterAmountForPlayer(name) is > 0 and var amount && config.BoostersConfig.GetBoosterConfig(name) is { } machine ? new(machine, amount) : null;
}
