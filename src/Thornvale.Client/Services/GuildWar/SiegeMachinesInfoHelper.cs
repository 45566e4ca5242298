using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Services.GuildWar;

/// <summary>The war machines that the player has for the present war. They take the places of boosters.</summary>
public sealed class SiegeMachinesInfoHelper(GuildWarService war, GameConfig config) : IBoosterStock
{
    public int UnlockedBoostersSlots => Team.BOOSTER_SLOTS;
    public int MostOfAKind => Team.MACHINES_OF_A_KIND;
    public string NoteIds => "guild_war.team_selection.machines_go";
    public string NoneIds => "guild_war.team_selection.no_machines";
    public List<BoosterInfo> GetAllAvailableBoosters() => [.. war.GetPlayerSiegeBoosters().Select(machine => Find(machine.Name)).OfType<BoosterInfo>()];
    /// <summary>Of two of a kind one is missing when only one is left.</summary>
    public List<BoosterInfo?> GetBoostersCard(IEnumerable<string> selectedBoosters)
    {
        string[] selected = [.. selectedBoosters];
        return [.. selected.Select((name, place) =>
            Find(name) is { } machine && selected.Take(place).Count(other => other == name) < machine.Amount ? machine : null)];
    }

    BoosterInfo? Find(string name) =>
        war.GetSiegeBoosterAmountForPlayer(name) is > 0 and var amount && config.BoostersConfig.GetBoosterConfig(name) is { } machine ? new(machine, amount) : null;
}
