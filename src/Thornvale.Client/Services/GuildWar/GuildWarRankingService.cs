namespace Thornvale.Client.Services.GuildWar;

/// <summary>The places of guilds in the leagues of the war. They are remembered until the ranking is left or a war ends.</summary>
public sealed class GuildWarRankingService(GuildWarService war, GetGuildWarRankingMessage ranking, GuildDetails guild, GameConfig config)
{
    /// <summary>Who asks for the same again waits for the same answer.</summary>
    readonly Dictionary<GuildWarLeague, Task<Result<GuildWarRankEntry[]>>> _pages = [];
    GuildWarRankEntry? _own;
    (int War, bool IsOver) _known;

    /// <param name="league">All guilds without one.</param>
    public async Task<Result<GuildWarRankEntry[]>> GetRanksByLeague(GuildWarLeague league)
    {
        ForgetLastWar();
        if (!_pages.TryGetValue(league, out var page)) _pages[league] = page = Load(league);
        var entries = await page;
        if (!entries.Success && _pages.GetValueOrDefault(league) == page) _pages.Remove(league);
        foreach (var entry in entries.Data ?? []) Rename(entry);
        return entries;
    }

    /// <summary>Null without a guild, and when nobody knows.</summary>
    public async Task<GuildWarRankEntry?> GetPlayerGuildRank()
    {
        ForgetLastWar();
        await Task.WhenAll(_pages.Values);
        if (_own?.GuildId != guild.Id) _own = null;
        if (_own == null)
        {
            ClearCache(); // what is known came without it
            await GetRanksByLeague(GuildWarLeague.UNDEFINED);
        }
        if (_own != null) Rename(_own);
        return _own;
    }

    public void ClearCache() => _pages.Clear();

    /// <summary>Each war changes the places, also the player's own guild's.</summary>
    void ForgetLastWar()
    {
        var now = (guild.WarData.CurrentWarIndex, war.CurrentPhase == WarPhase.FINISHED);
        if (now == _known) return;
        ClearCache();
        (_known, _own) = (now, null);
    }

    async Task<Result<GuildWarRankEntry[]>> Load(GuildWarLeague league)
    {
        var limits = config.GuildWarConfig;
        var shown = league == GuildWarLeague.UNDEFINED ? limits.TopGuildsDisplayCount : limits.LeagueGuildsDisplayCount;
        var reply = await ranking.SendAsync(new() { League = league, Limit = shown });
        if (!reply.Success) return reply;
        _own = reply.Response.MyGuild ?? _own;
        return new(reply.Response.Ranking);
    }

    /// <summary>The player's guild may have another name and banner by now.</summary>
    void Rename(GuildWarRankEntry entry)
    {
        if (entry.GuildId == guild.Id) (entry.GuildName, entry.GuildBanner) = (guild.Name, guild.Banner);
    }
}
