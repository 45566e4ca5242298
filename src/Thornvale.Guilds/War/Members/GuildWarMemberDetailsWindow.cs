using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>A member with his squads, as they were when it was opened.</summary>
public sealed class GuildWarMemberDetailsWindow(WindowStack windowStack, GuildWarMember member, IReadOnlyList<WarSquad> squads, int maxSquads, bool isOnline)
{
    public GuildWarMember Member => member;
    public int MaxSquads => maxSquads;
    public bool IsOnline => isOnline;
    public IReadOnlyList<WarSquadItem> Squads { get; } = [.. squads.Select(squad => new WarSquadItem(squad.Id, squad))];

    public Task Close() => windowStack.Close(this);
}
