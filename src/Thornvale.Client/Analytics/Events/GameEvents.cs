/*
 * Builds the events of fights: map battles, titans, arena duels, guild wars, event battles, and
 * the multi-battles and speed tickets around them. A start method takes what is known before the
 * fight, such as heroes, dragon and boosters; its end method adds the outcome and reads the
 * counters from BattlefieldStats. The caller passes the same battle id to both, because nothing is
 * kept here between the calls. Events go to the game category unless the method names another, as
 * the titan, duel, guild war and event battle methods do.
 */
using Thornvale.Combat.Engine;

namespace Thornvale.Client.Analytics;

/// <summary>Battles from their start to their end.</summary>
public sealed class GameEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME)
{
    public enum MultiBattleSource { battle, after_battle }

    /// <summary>
    /// Hex_coordinates joins the map id with both axial coordinates, so map "m" with Q 3 and R -2
    /// gives "m_3_-2". Dragon is likewise one text of config id, stars and level. The three flags
    /// are sent as 1 or 0, not as booleans.
    /// </summary>
    public AnalyticsEvent StartBattleEvent(string mapId, string hexTileName, Axial hexCoords, List<KeyValuePair<string, string>> heroes,
        string battleId, IReadOnlyDictionary<string, int> boosters, Difficulty difficulty, DragonData dragon, BattleType mode, bool multiBattle,
        bool artifactSpace, bool speedBattle) =>
        CreateEvent("start_battle").AddParam("Hex_name", hexTileName).AddParam("Hex_coordinates", HexCoordinates(mapId, hexCoords))
            .AddParam("Heroes", heroes).AddParam("BattleId", battleId).AddParam("Difficulty", difficulty).AddParam("Dragon", Dragon(dragon))
            .AddParam("Mode", mode.ToModeParam()).AddParam("Multibattle", multiBattle ? 1 : 0).AddParam("Artifact_space", artifactSpace ? 1 : 0)
            .AddParam("Boosters", boosters).AddParam("Speed_ticket", speedBattle ? 1 : 0);

    /// <summary>
    /// The prizes are split by status: those marked LOST go to Lost_artifacts and the rest to
    /// Prizes. The two filters are opposites, so each prize lands in exactly one of them, and a
    /// change to one filter needs the same change in the other. Boosters come from the stats here,
    /// so they are the used ones, while StartBattleEvent sends the ones it was given. First_game
    /// goes out as a boolean, unlike Multibattle and Speed_ticket, which are 1 or 0.
    /// </summary>
    public AnalyticsEvent EndBattleEvent(string mapId, string hexTileName, Axial hexCoords, int win, string battleId,
        IReadOnlyCollection<RewardItem> prizes, List<KeyValuePair<string, int>> allHeroes, List<KeyValuePair<string, int>> xp, Difficulty difficulty,
        int stars, bool firstBattle, BattleType mode, bool multiBattle, bool speedBattle, BattlefieldStats stats) =>
        CreateEvent("end_battle").AddParam("Hex_name", hexTileName).AddParam("Hex_coordinates", HexCoordinates(mapId, hexCoords)).AddParam("Win", win)
            .AddParam("Boosters", stats.UsedBoosters).AddParam("Auto_play", stats.Autoplay)
            .AddParam("General_skill", BattleStatsHelper.GetDragonSkillCount(stats)).AddParam("Viewfinder", stats.TargetSelectorUsesCount)
            .AddParam("Skills", stats.HeroSkillsManualActivated).AddParam("BattleId", battleId).AddParam("Difficulty", difficulty)
            .AddParam("First_game", firstBattle).AddParam("Speed", GetSpeedUp(stats.SpeedUp)).AddParam("Mode", mode.ToModeParam())
            .AddParam("Multibattle", multiBattle ? 1 : 0).AddParam("Speed_ticket", speedBattle ? 1 : 0)
            .AddParam("Prizes", RewardsFieldsHelper.PrepareRewardsMap(prizes.Where(prize => prize.Status != RewardStatus.LOST)))
            .AddParam("Lost_artifacts", RewardsFieldsHelper.PrepareRewardsMap(prizes.Where(prize => prize.Status == RewardStatus.LOST)))
            .AddParam("Revive", stats.RevivesCount).AddParam("Turn", stats.TurnsCount).AddParam("Losses", allHeroes)
            .AddParam("Power_gem", stats.PowerGems).AddParam("XP", xp).AddParam("Stars", stars);

    /// <summary>
    /// The two-argument CreateEvent files this under the guild category instead of the class's own.
    /// Level puts the stars before the level: a titan of 3 stars at level 12 gives "3_12".
    /// TitanEndFight builds the same text, so change both together or the two events no longer
    /// match.
    /// </summary>
    public AnalyticsEvent TitanStartFight(string titanId, int titanLevel, int titanStar, string battleId, List<KeyValuePair<string, string>> heroes,
        DragonData dragon, IReadOnlyDictionary<string, int> boosters, string overkill) =>
        CreateEvent(EventCategories.GUILD, "fight_start").AddParam("Titan_id", titanId).AddParam("Level", $"{titanStar}_{titanLevel}")
            .AddParam("BattleId", battleId).AddParam("Heroes", heroes).AddParam("Dragon", Dragon(dragon)).AddParam("Overkill", overkill)
            .AddParam("Boosters", boosters);

    /// <summary>
    /// Damage and Flat_damage are separate figures, a float and a long, and both are sent as given.
    /// Unlike the other end events this one has neither Win nor Speed, so the result of a titan
    /// fight has to be read from the damage.
    /// </summary>
    public AnalyticsEvent TitanEndFight(string titanId, int titanLevel, int titanStar, string battleId, float damage, string overkill,
        long titanDamageReceived, BattlefieldStats stats) =>
        CreateEvent(EventCategories.GUILD, "fight_end").AddParam("Titan_id", titanId)
            .AddParam("Level", $"{titanStar}_{titanLevel}").AddParam("BattleId", battleId)
            .AddParam("Auto_play", stats.Autoplay).AddParam("Damage", damage).AddParam("Turn", stats.TurnsCount).AddParam("Overkill", overkill)
            .AddParam("Boosters", stats.UsedBoosters).AddParam("Flat_damage", titanDamageReceived);

    public AnalyticsEvent TitanFightBlockage() => CreateEvent(EventCategories.GUILD, "guild_titan_blockade");

    /// <summary>
    /// Hero_id holds the whole list of heroes despite its singular key, also when single is true.
    /// The flag decides the Button text and does not shorten the list.
    /// </summary>
    public AnalyticsEvent TitanHeroReviveByApple(IReadOnlyList<string> heroes, bool single) =>
        CreateEvent(EventCategories.GUILD, "revive").AddParam("Hero_id", heroes).AddParam("Button", single ? "Single" : "Multi");

    /// <summary>
    /// Revenge is the text "True" or "False", where StartBattleEvent sends its flags as 1 or 0.
    /// League and opponent rank travel as one pair under Opponent_rank.
    /// </summary>
    public AnalyticsEvent PvpStartFight(bool revenge, List<KeyValuePair<string, string>> heroes, DragonData dragon, DragonData opponentDragon,
        List<KeyValuePair<string, string>> enemies, KeyValuePair<string, int> leagueAndOpponentRank, string battleId) =>
        CreateEvent(EventCategories.PVP, "start_pvp").AddParam("Revenge", revenge ? "True" : "False").AddParam("Heroes", heroes)
            .AddParam("Opponent", enemies).AddParam("Opponent_rank", leagueAndOpponentRank).AddParam("BattleId", battleId)
            .AddParam("Dragon", Dragon(dragon)).AddParam("Opponent_team_dragon", Dragon(opponentDragon));

    /// <summary>
    /// WinStreak joins the level before the fight with the level after it: a rise from 2 to 3 gives
    /// "2_3", and a fall from 4 to 0 gives "4_0". The prizes arrive as a finished map, so they are
    /// added without RewardsFieldsHelper.
    /// </summary>
    public AnalyticsEvent PvpEndFight(int win, string battleId, IReadOnlyDictionary<string, int> prizes, List<KeyValuePair<string, int>> allHeroes,
        bool bot, BattlefieldStats stats, int previousWinStreakLevel, int currentWinStreakLevel) =>
        CreateEvent(EventCategories.PVP, "end_pvp").AddParam("Win", win).AddParam("BattleId", battleId).AddParam("Auto_play", stats.Autoplay)
            .AddParam("General_skill", BattleStatsHelper.GetDragonSkillCount(stats)).AddParam("Viewfinder", stats.TargetSelectorUsesCount)
            .AddParam("Skills", stats.HeroSkillsManualActivated).AddParam("Turn", stats.TurnsCount).AddParam("Losses", allHeroes)
            .AddParam("Power_gem", stats.PowerGems).AddParam("Speed", GetSpeedUp(stats.SpeedUp)).AddParam("Bot", bot).AddParam("Prizes", prizes)
            .AddParam("WinStreak", $"{previousWinStreakLevel}_{currentWinStreakLevel}");

    /// <summary>
    /// Dragon is the attacker's and Team_dragon the enemy's. The leader of the enemy team is looked
    /// up by index; ElementAtOrDefault yields null when the index lies outside the list, and
    /// Team_lider is then an empty text instead of an exception. OfType leaves out null entries and
    /// those that are not a GuildWarHero before the level map is made. The battle id goes under
    /// Battle_id here and in EndAttack, while the other fights use BattleId, so a query over all
    /// fights needs both keys.
    /// </summary>
    public AnalyticsEvent StartAttack(WarTarget target, string battleId, List<KeyValuePair<string, string>> heroes, string leader, DragonData dragon, DragonData enemyDragon,
        IReadOnlyDictionary<string, int> siegeMachines) =>
        CreateEvent(EventCategories.GUILD_WAR, "start_attack").AddParam("War_id", target.WarId).AddParam("Dragon", Dragon(dragon)).AddParam("Team_dragon", Dragon(enemyDragon))
            .AddParam("Heroes", heroes).AddParam("Team_id", target.TeamId).AddParam("Power", target.Team.Power).AddParam("Team_rarity", target.MaxRarity.ToString())
            .AddParam("Team_heroes", HeroTeamInfoHelper.GetCreaturesLevelMap(target.Team.Heroes.OfType<GuildWarHero>()))
            .AddParam("Tower_coordinates", GuildWarFieldsHelper.GetTowerCoordinates(target.Field)).AddParam("Machines", siegeMachines).AddParam("Trap", target.Trap)
            .AddParam("Lider", leader).AddParam("Team_lider", target.Team.Heroes.ElementAtOrDefault(target.Team.LeaderIndex)?.CreatureConfigId ?? "")
            .AddParam("Opponet_guild_id", target.OpponentGuildId).AddParam("Battle_id", battleId)
            .AddParam("Team_owner", target.Team.OwnerId).AddParam("Team_exhausted", target.Exhaust);

    /// <summary>
    /// Losses are the player's and Team_losses the enemy's, both passed as lists of the same type,
    /// so swapped arguments would still compile. MaxRarity is handed over as an object, while
    /// StartAttack passes its text, so the two calls need not bind to the same AddParam overload.
    /// </summary>
    public AnalyticsEvent EndAttack(WarTarget target, string battleId, int win, List<KeyValuePair<string, int>> playerLosses, List<KeyValuePair<string, int>> enemyLosses,
        int individualChestPoints, List<KeyValuePair<string, int>> points, List<KeyValuePair<string, int>> defencePoints, BattlefieldStats stats) =>
        CreateEvent(EventCategories.GUILD_WAR, "end_attack").AddParam("War_id", target.WarId).AddParam("Win", win).AddParam("Auto_play", stats.Autoplay)
            .AddParam("General_skill", BattleStatsHelper.GetDragonSkillCount(stats)).AddParam("Viewfinder", stats.TargetSelectorUsesCount)
            .AddParam("Skills", stats.HeroSkillsManualActivated).AddParam("Turn", stats.TurnsCount).AddParam("Losses", playerLosses).AddParam("Power_gem", stats.PowerGems)
            .AddParam("Speed", GetSpeedUp(stats.SpeedUp)).AddParam("Tower_coordinates", GuildWarFieldsHelper.GetTowerCoordinates(target.Field)).AddParam("Power", target.Team.Power)
            .AddParam("Team_rarity", (object)target.MaxRarity).AddParam("Team_losses", enemyLosses).AddParam("Battle_id", battleId).AddParam("Team_owner", target.Team.OwnerId)
            .AddParam("Opponet_guild_id", target.OpponentGuildId).AddParam("Team_id", target.TeamId).AddParam("Chest_points", individualChestPoints).AddParam("Points", points)
            .AddParam("Defense_points", defencePoints).AddParam("Team_exhausted", target.Exhaust);

    public AnalyticsEvent OpenTooltipEvent(string tooltipType) => CreateEvent("tooltip").AddParam("Tooltip_type", tooltipType);

    /// <summary>
    /// The three switches go out as 1 or 0. The stars chosen for each rarity are sent under
    /// Equipment as the map itself, not as a text.
    /// </summary>
    public AnalyticsEvent StartMultiBattle(bool continueAfterMaxLevel, bool continueAfterLoss, bool autoRenew, int battlesCount,
        IReadOnlyDictionary<CreatureRarity, List<int>> selectedStars, bool speedBattle) =>
        CreateEvent("start_multibattle").AddParam("Max_level", continueAfterMaxLevel ? 1 : 0).AddParam("Lose_continue", continueAfterLoss ? 1 : 0)
            .AddParam("Auto_renew", autoRenew ? 1 : 0).AddParam("Battles", battlesCount).AddParam("Equipment", selectedStars)
            .AddParam("Speed_ticket", speedBattle ? 1 : 0);

    public AnalyticsEvent AbortMultiBattle(MultiBattleSource source) => CreateEvent("multibattle_turn_off").AddParam("Source", source);

    /// <summary>
    /// Filed under game preparation, since it is the two-argument CreateEvent that sets the
    /// category, not the class that holds the method.
    /// </summary>
    public AnalyticsEvent OpenDragonInfo(DragonData dragon) =>
        CreateEvent(EventCategories.GAME_PREPARATION, "dragon_info").AddParam("Dragon_id", Dragon(dragon));

    /// <summary>
    /// The level is sent as given; GetSpeedUp is not applied, so the caller passes the number that
    /// is to be reported.
    /// </summary>
    public AnalyticsEvent SpeedUpLevel(int level) => CreateEvent("speed").AddParam("Level", level);

    public AnalyticsEvent ResumeAfterDefeatPopupEvent(string action, string battleId) =>
        CreateEvent("revive_popup").AddParam("Action", action).AddParam("BattleId", battleId);

    /// <summary>
    /// Ticket_id carries the session id. SpeedBattleEnd sends it under the same key, so passing the
    /// same id to both joins the start and the end of a session.
    /// </summary>
    public AnalyticsEvent SpeedBattleStart(string sessionId, bool multibattle, int battleCount) =>
        CreateEvent("speed_ticket_start").AddParam("Ticket_id", sessionId).AddParam("Multibattle", multibattle ? 1 : 0)
            .AddParam("Battle_count", battleCount);

    public AnalyticsEvent SpeedBattleEnd(string sessionId, bool multibattle, int speedTicketsLeft, List<KeyValuePair<string, string>> battleIds,
        List<KeyValuePair<string, string>> battleTimes, List<KeyValuePair<string, string>> battleResult) =>
        CreateEvent("speed_ticket_end").AddParam("Ticket_id", sessionId).AddParam("Multibattle", multibattle ? 1 : 0)
            .AddParam("Battle_ids", battleIds).AddParam("Time", battleTimes).AddParam("Results", battleResult)
            .AddParam("Tickets_left", speedTicketsLeft);

    /// <summary>
    /// The event's id goes out here but not in EventBattleEnd, so the end of a battle leads back to
    /// its event through BattleId.
    /// </summary>
    public AnalyticsEvent EventBattleStart(string battleConfigId, List<KeyValuePair<string, string>> heroes, string battleId,
        IReadOnlyDictionary<string, int> boosters, DragonData dragon, string eventId, bool multibattle) =>
        CreateEvent(EventCategories.EVENT, "start_event_battle").AddParam("BattleConfigId", battleConfigId).AddParam("Heroes", heroes)
            .AddParam("BattleId", battleId).AddParam("Boosters", boosters).AddParam("Dragon", Dragon(dragon)).AddParam("Id", eventId)
            .AddParam("Multibattle", multibattle ? 1 : 0);

    /// <summary>
    /// Prizes are a finished map, with no split into kept and lost ones as in EndBattleEvent. Used
    /// boosters, revives, turns and skills are read from the stats, so these must already be
    /// complete when the method is called.
    /// </summary>
    public AnalyticsEvent EventBattleEnd(string battleConfigId, int win, List<KeyValuePair<string, int>> playerLosses, string battleId,
        BattlefieldStats stats, IReadOnlyDictionary<string, int> prizes, List<KeyValuePair<string, int>> xp, int stars, bool multiBattle) =>
        CreateEvent(EventCategories.EVENT, "end_event_battle").AddParam("BattleConfigId", battleConfigId).AddParam("Win", win)
            .AddParam("Boosters", stats.UsedBoosters).AddParam("Auto_play", stats.Autoplay)
            .AddParam("General_skill", BattleStatsHelper.GetDragonSkillCount(stats)).AddParam("Viewfinder", stats.TargetSelectorUsesCount)
            .AddParam("Skills", stats.HeroSkillsManualActivated).AddParam("BattleId", battleId).AddParam("Prizes", prizes)
            .AddParam("Revive", stats.RevivesCount).AddParam("Turn", stats.TurnsCount).AddParam("Losses", playerLosses)
            .AddParam("Power_gem", stats.PowerGems).AddParam("XP", xp).AddParam("Stars", stars).AddParam("Speed", GetSpeedUp(stats.SpeedUp))
            .AddParam("Multibattle", multiBattle ? 1 : 0);

    /// <summary>
    /// Turns the flag into the Speed value of the end events: 2 when sped up, otherwise 1. It is
    /// never 0, so an unaccelerated battle still reports a speed.
    /// </summary>
    public static int GetSpeedUp(bool speedUp) => speedUp ? 2 : 1;
}
