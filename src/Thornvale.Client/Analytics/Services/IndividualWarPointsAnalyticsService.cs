namespace Thornvale.Client.Analytics;

/// <summary>The points that the player earns in guild wars for his own chest.</summary>
public sealed class IndividualWarPointsAnalyticsService(Gamestate gamestate, GameConfig config, AnalyticsManager analytics, SignalBus signalBus)
    : ChangeAnalyticsService(signalBus)
{
    readonly Dictionary<(string War, string Section), int> _individualPointsCache = [];

    protected override void Remember()
    {
        _individualPointsCache.Clear();
        foreach (var (war, points) in gamestate.Wars.IndividualPoints) Remember(war, points);
    }

    protected override void Report(string command)
    {
        foreach (var (war, points) in gamestate.Wars.IndividualPoints)
        {
            if (!_individualPointsCache.ContainsKey((war, "Win"))) Remember(war, points); // seen for the first time
            foreach (var (section, value, limit) in Sections(points))
            {
                var added = value - _individualPointsCache[(war, section)];
                if (added == 0) continue;
                _individualPointsCache[(war, section)] = value;
                SendIndividualProgressEvent(war, section, added, limit, value == limit);
            }
        }
    }

    void SendIndividualProgressEvent(string war, string section, int added, int limit, bool limitReached) =>
        analytics.Send(analytics.GuildWarEvents.IndividualProgressEvent(war,
            limitReached ? GuildWarEvents.IndividualProgressActionType.COMPLETION : GuildWarEvents.IndividualProgressActionType.PROGRESS,
            section, limitReached ? limit : added, gamestate.GameItems.GetAmount("guild_war_points")));

    void Remember(string war, IndividualWarPoints points)
    {
        foreach (var (section, value, _) in Sections(points)) _individualPointsCache[(war, section)] = value;
    }

    (string Name, int Value, int Limit)[] Sections(IndividualWarPoints points)
    {
        var limits = config.GuildWarPointsConfig.IndividualChestPoints;
        return
        [
            ("Offense", points.OffensePoints, limits.Offense.Limit), ("Defense", points.DefensePoints, limits.Defense.Limit),
            ("Bank", points.BankDonationPoints, limits.BankDonation.Limit), ("Win", points.WarVictoryPoints, limits.WarVictory.Limit),
        ];
    }
}
