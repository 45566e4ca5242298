using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Arena.Pvp;

/// <summary>The best players, and the player's own place among all.</summary>
public sealed class PvpRankingTab(PvpArena arena, GameConfig config, Gamestate gamestate, OwnProfile player, GuildDetails guild,
    PlayerTeamsService teams, WindowStack windowStack, PlayerInfoOpener players) : SelectableModelBase, IPvpTab, IChanges
{
    const int Batch = 100;
    /// <summary>By their rows: players with equal points share a place.</summary>
    readonly RankingList<(int Row, SimpleOpponentInfo Player)> _ranking = new(entry => entry.Row);

    public event Action? OnChange;

    public PvpTab Tab => PvpTab.RANKING;
    public bool LoadingRanking { get; private set; }
    /// <summary>Somebody may have moved from one page to the next while they came.</summary>
    public IReadOnlyList<SimpleOpponentInfo> Items => [.. _ranking.Select(entry => entry.Player).DistinctBy(player => player.ProfileInfo.UserId)];

    /// <summary>The player as others see him. Since his last fight somebody may have passed him, which the list knows first.</summary>
    public SimpleOpponentInfo Own => new()
    {
        ProfileInfo = player.Get(), GuildName = gamestate.ClanId == guild.Id ? guild.Name : "", GuildBanner = guild.Banner,
        ArenaPoints = arena.Current.CurrentRankingPoints,
        RankPlace = Items.FirstOrDefault(other => other.ProfileInfo.UserId == gamestate.HeroId)?.RankPlace ?? arena.Current.CurrentRankingPlace,
        DefenseTeam = teams.GetTeam(BattleType.PVP_DEFENSE).Describe(gamestate, config),
    };

    public override void Selected() => Load().Forget();

    async Task Load()
    {
        var cancel = CancelOnDeselect();
        _ranking.Clear();
        LoadingRanking = true;
        OnChange?.Invoke();
        Result<List<SimpleOpponentInfo>> page;
        int rows = 0;
        do
        {
            page = await arena.Current.GetRanking(Batch, rows, cancel);
            if (cancel.IsCancellationRequested) return;
            var first = rows;
            if (page.Success) _ranking.Add([.. page.Data!.Select((player, row) => (first + row, player))]);
            rows += page.Data?.Count ?? 0;
        } while (page is { Success: true, Data.Count: > 0 } && rows < LastPlace);
        LoadingRanking = false;
        OnChange?.Invoke();
        if (!page.Success) await WindowsHelper.PushErrorWindow(windowStack, page.Error);
    }

    /// <summary>Beyond it no league asks for a place.</summary>
    int LastPlace => config.PvpLeaguesConfig.Max(league => league.Requirements.RankingPlace);

    public void ShowEnemyDetails(SimpleOpponentInfo player) => players.Open(player, "Ranking");
}
