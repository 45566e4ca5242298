using Thornvale.Client.Services.Filters;

namespace Thornvale.Guilds.War;

/// <summary>Which squads a list shows, and in which order.</summary>
public sealed class SquadOrder(FilterWindowManager windows)
{
    public static string[] Choices { get; } =
        ["sort.guild_war_castle.by_player_name", "sort.guild_war_castle.by_team_name", "sort.by_power", "sort.guild_war.win_lose_ratio"];

    readonly SquadsFilter _filter = new();

    /// <summary>One of <see cref="Choices"/>.</summary>
    public int Sort { get; set; }
    public bool IsByOwner => Sort == 0;
    public bool FilterEnabled => _filter.IsActive;

    public Task<bool> ChooseFilter() => windows.CreateSquadsFilterWindow(_filter).Choose();
    public void Reset() => _filter.Reset();

    /// <summary>Sorted by their owners, the player's own come first, and those of each owner have numbers of their own.</summary>
    public IEnumerable<WarSquad> Apply(IEnumerable<WarSquad> squads)
    {
        var shown = squads.Where(squad =>
            _filter.Matches(squad.Rarity, squad.Team.FieldId.Length > 0, squad.Record.WonFights, squad.Record.LostFights, squad.IsMine));
        var sorted = Sort switch
        {
            0 => shown.OrderByDescending(squad => squad.IsMine).ThenBy(squad => squad.Owner.Username, StringComparer.InvariantCulture),
            1 => shown.OrderBy(squad => squad.Team.Name, StringComparer.InvariantCulture),
            2 => shown.OrderByDescending(squad => squad.Team.Power),
            _ => shown.OrderByDescending(squad => squad.Record.WonFights - squad.Record.LostFights),
        };
        var ordered = sorted.ThenByDescending(squad => squad.Team.Power);
        return IsByOwner ? ordered.GroupBy(squad => squad.Team.OwnerId).SelectMany(Number) : Number(ordered);
    }

    static IEnumerable<WarSquad> Number(IEnumerable<WarSquad> squads) => squads.Select((squad, place) => squad with { Number = place + 1 });
}
