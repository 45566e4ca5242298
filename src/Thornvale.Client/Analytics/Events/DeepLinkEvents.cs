namespace Thornvale.Client.Analytics;

/// <summary>Fights of the competition mode.</summary>
public sealed class DeepLinkEvents(AnalyticsContext context) : EventBase(context, EventCategories.DEEP_LINK)
{
    public AnalyticsEvent StartBattleEvent(string bossId, int bossAscension, int bossLevel, string battleId, string battleName,
        List<KeyValuePair<string, string>> heroes, IReadOnlyDictionary<string, int> boosters) =>
        CreateEvent("deep_link_fight_start").AddParam("Boss_id", bossId).AddParam("Level", $"{bossAscension}_{bossLevel}")
            .AddParam("BattleId", battleId).AddParam("Heroes", heroes).AddParam("Boosters", boosters).AddParam("Battle_name", battleName);

    public AnalyticsEvent EndBattleEvent(string bossId, int bossAscension, int bossLevel, string battleId, float damage, bool autoPlay,
        string battleName, int turns) =>
        CreateEvent("deep_link_fight_end").AddParam("Boss_id", bossId).AddParam("Level", $"{bossAscension}_{bossLevel}")
            .AddParam("BattleId", battleId).AddParam("Damage", damage).AddParam("Auto_play", autoPlay).AddParam("Battle_name", battleName)
            .AddParam("Turn", turns);
}
