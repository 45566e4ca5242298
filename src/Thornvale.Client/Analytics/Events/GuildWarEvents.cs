/*
 * Builds the analytics events for guild wars: rewards, purchases, deposits, teams, towers,
 * markers, members and the final summary. Public methods chain parameters onto CreateEvent and
 * return the event, while private helpers at the end turn chests, results, rewards and member
 * lists into the form that is sent. Where the war id may be null, it goes through AddParamIfSet;
 * where it is required, through AddParam. The class keeps no fields of its own, so the calls do
 * not depend on each other's order.
 */
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Client.Analytics;

/// <summary>Guild wars outside the attacks themselves.</summary>
public sealed class GuildWarEvents(AnalyticsContext context) : EventBase(context, EventCategories.GUILD_WAR)
{
    /// <summary>
    /// COMMON and TREASURE have tier codes in TierCode; the other two are reported as -1 by
    /// RewardEventNew. A new kind of chest needs an arm there to get a code of its own.
    /// </summary>
    public enum ChestType { UNDEFINED, INDIVIDUAL, COMMON, TREASURE }
    public enum IndividualProgressActionType { COMPLETION, PROGRESS }
    public enum BuyAction { View, Buy }
    public enum BuyItemType { Machine, Trap }

    public static class TeamAction
    {
        public const string ADD = "Add", EDIT_NAME = "Edit_name", EDIT_HEROES = "Edit_heroes", EDIT_DRAGON = "Edit_dragon", DELETE = "Delete";
    }

    /// <summary>
    /// The values for FieldTeamActionEvent, which concerns a team on a tower; TeamAction holds
    /// those for editing the team itself. Both events take a string, so passing a value from the
    /// wrong class would compile.
    /// </summary>
    public static class FieldTeamAction
    {
        public const string ADD = "Add", DELETE = "Delete", BLOCK = "Block", UNBLOCK = "Unblock", SET_TRAP = "Set_trap";
    }

    public static class MoreTrapAction
    {
        public const string VIEW = "View", GO_TO_SHOP = "Go_to_shop";
    }

    public static class SetMarkerAction
    {
        public const string SET = "Set", REMOVE = "Remove", CLEAR = "Clear";
    }

    /// <summary>
    /// Shares the name "guild_war_reward" with RewardEventNew, but "Tier" means something else:
    /// here it is the opponent's league as text, there a number for the chest and its state.
    /// Whoever reads the events has to tell the two forms apart.
    /// </summary>
    public AnalyticsEvent RewardEvent(string opponentGuildId, string? warId, ChestType chestType, string opponentGuildLeague,
        IEnumerable<RewardItem> prizes, long timestamp) =>
        CreateEvent("guild_war_reward").AddParamIfSet("War_id", warId).AddParam("Chest_type", chestType).AddParam("Tier", opponentGuildLeague)
            .AddParam("Opponet_guild_id", opponentGuildId).AddParam("Prizes", Pairs(prizes)).AddParam("War_date", timestamp);

    /// <summary>
    /// The tier comes from the chest and its damage, so the opponent's league moves to a key of its
    /// own. A damaged COMMON chest, for instance, is sent with tier 1.
    /// </summary>
    public AnalyticsEvent RewardEventNew(ChestType chestType, string? warId, bool isDamaged, string opponentGuildId, string opponentGuildLeague,
        IEnumerable<RewardItem> prizes, long timestamp) =>
        CreateEvent("guild_war_reward").AddParamIfSet("War_id", warId).AddParam("Chest_type", chestType)
            .AddParam("Tier", TierCode(chestType, isDamaged)).AddParam("Opponent_guild_id", opponentGuildId)
            .AddParam("Opponent_guild_id_league", opponentGuildLeague).AddParam("Prizes", Pairs(prizes)).AddParam("War_date", timestamp);

    /// <summary>
    /// The step and the running total are adjacent ints and are sent as given; neither is computed
    /// from the other.
    /// </summary>
    public AnalyticsEvent IndividualProgressEvent(string warId, IndividualProgressActionType actionType, string section, int amount,
        int totalAmount) =>
        CreateEvent("guild_war_individual_progress").AddParam("War_id", warId).AddParam("Action", actionType).AddParam("Section", section)
            .AddParam("Amount", amount).AddParam("Total_amount", totalAmount);

    public AnalyticsEvent BuyGuildWarItemEvent(string? warId, BuyAction buyAction, BuyItemType buyItemType, WarPhase warPhase, string itemId,
        int price, int amount) =>
        CreateEvent("buy_gw").AddParamIfSet("War_id", warId).AddParam("Action", buyAction).AddParam("Type", buyItemType).AddParam("Item_Id", itemId)
            .AddParam("War_phase ", warPhase).AddParam("Price", price).AddParam("Amount", amount);

    /// <summary>
    /// An empty opponent id is replaced by "none", but null is not. The result is sent as a number
    /// from ResultCode, while the two player numbers and the two scores are each grouped under one
    /// key: 300 against 250 gives the pairs our_guild 300 and opponent_guild 250.
    /// </summary>
    public AnalyticsEvent WarSummaryEvent(string warId, string guildOpponentId, BattleStatus status, int mvp, int svp, int individualChestPoints,
        int ourGuildPoints, int opponentGuildPoints, int treasureHouses) =>
        CreateEvent("war_summary").AddParam("War_id", warId).AddParam("Opponent", guildOpponentId == "" ? "none" : guildOpponentId)
            .AddParam("Win", ResultCode(status)).AddParam("MVP", Pairs(("mvp", mvp), ("svp", svp))).AddParam("Chest_points", individualChestPoints)
            .AddParam("Points", Pairs(("our_guild", ourGuildPoints), ("opponent_guild", opponentGuildPoints)))
            .AddParam("TreasureHouse", treasureHouses);

    public AnalyticsEvent CurrencyDeposit(string? warId, int amount, WarPhase warPhase) =>
        CreateEvent("currency_deposit").AddParamIfSet("War_id", warId).AddParam("Amount", amount).AddParam("War_phase ", warPhase);

    public AnalyticsEvent ViewHistory(string? warId, WarPhase warPhase) =>
        CreateEvent("deposit_history").AddParamIfSet("War_id", warId).AddParam("War_phase ", warPhase);

    /// <summary>
    /// The heroes arrive as a finished list of pairs and are sent unchanged, whereas
    /// FieldTeamActionEvent builds its hero map from the team. Power and rarity are likewise the
    /// caller's figures.
    /// </summary>
    public AnalyticsEvent WarTeamAction(string? warId, string action, List<KeyValuePair<string, string>> heroes, DragonData dragon, long teamPower,
        CreatureRarity teamRarity, string teamId, string teamName) =>
        CreateEvent("war_team_action").AddParamIfSet("War_id", warId).AddParam("Action", action).AddParam("Heroes", heroes)
            .AddParam("Dragon", Dragon(dragon)).AddParam("Power", teamPower).AddParam("Team_rarity", teamRarity).AddParam("Team_id", teamId)
            .AddParam("Name", teamName);

    public AnalyticsEvent UnlockTeamPopup(string? warId, string teamId, int ownerId) =>
        CreateEvent("unblock_team_popup").AddParamIfSet("War_id", warId).AddParam("Team_id", teamId).AddParam("Owner_id", ownerId);

    /// <summary>
    /// Takes the points after the change and the difference separately, and does not check that
    /// they agree.
    /// </summary>
    public AnalyticsEvent GuildEloChanged(string warId, int newPoints, string newLeague, int pointsChange) =>
        CreateEvent("guild_elo").AddParam("War_id", warId).AddParam("Points", newPoints).AddParam("League", newLeague)
            .AddParam("Change", pointsChange);

    public AnalyticsEvent MoreTraps(string? warId, string action, int trapUsed) =>
        CreateEvent("more_traps").AddParamIfSet("War_id", warId).AddParam("Action", action).AddParam("Trap_used", trapUsed);

    /// <summary>
    /// Any channel other than GUILD_WAR is reported as "Allies", and that would include a channel
    /// type added later. The cast to object on the phase influences which AddParam overload is
    /// chosen.
    /// </summary>
    public AnalyticsEvent WarChat(string warId, ChatChannelType channelType, WarPhase warPhase) =>
        CreateEvent("war_chat").AddParam("War_id", warId).AddParam("Type", channelType == ChatChannelType.GUILD_WAR ? "Overall" : "Allies")
            .AddParam("Phase", (object)warPhase);

    /// <summary>
    /// Leaves the member parameters to AddMembers, as LeaveWar does, so both events describe the
    /// members alike; joining adds a status before them.
    /// </summary>
    public AnalyticsEvent JoinWar(string status, IReadOnlyCollection<GuildWarMember> warMembers, long timeToStartWar) =>
        AddMembers(CreateEvent("join_war").AddParam("Status", status), warMembers, timeToStartWar);

    public AnalyticsEvent LeaveWar(IReadOnlyCollection<GuildWarMember> warMembers, long timeToStartWar) => AddMembers(CreateEvent("leave_war"), warMembers, timeToStartWar);

    /// <summary>
    /// League and rating are joined into one text, so a rating of 1200 ends up after the league's
    /// name as "_1200".
    /// </summary>
    public AnalyticsEvent GuildRankingTab(string rankingTab, GuildWarLeague league, int elo) =>
        CreateEvent("guild_rankings").AddParam("Ranking", rankingTab).AddParam("Guild_elo", $"{league}_{elo}");

    /// <summary>
    /// OfType skips empty slots and heroes that are not GuildWarHero, so the map can hold fewer
    /// heroes than the team has places. The cast to long leaves "Power" a whole number, and an
    /// empty trap id is sent as "none". Name, owner and power are read from the team, but its id
    /// and rarity come as separate arguments, which the caller has to keep in step with it.
    /// </summary>
    public AnalyticsEvent FieldTeamActionEvent(string? warId, string action, string teamId, TeamData team, CreatureRarity teamRarity, FieldIdType field, DragonData dragon,
        string trapId, int teamExhaustLevel, bool isAutofilled) =>
        CreateEvent("tower_team_action").AddParamIfSet("War_id", warId).AddParam("Action", action)
            .AddParam("Heroes", HeroTeamInfoHelper.GetCreaturesLevelMap(team.Heroes.OfType<GuildWarHero>())).AddParam("Team_id", teamId).AddParam("Power", (long)team.Power)
            .AddParam("Team_rarity", teamRarity).AddParam("Name", team.Name).AddParam("Tower_coordinates", GuildWarFieldsHelper.GetTowerCoordinates(field))
            .AddParam("Dragon", Dragon(dragon))
            .AddParam("Trap", trapId == "" ? "none" : trapId).AddParam("Owner_id", team.OwnerId).AddParam("Auto_fill", isAutofilled ? "YES" : "NO")
            .AddParam("Team_exhausted", teamExhaustLevel);

    /// <summary>
    /// The tower is written by GetTowerCoordinates, as in the team and marker events, so the three
    /// can be matched by "Tower_coordinates".
    /// </summary>
    public AnalyticsEvent FieldCapture(string warId, FieldIdType field, int points) =>
        CreateEvent("tower_capture").AddParam("War_id", warId).AddParam("Tower_coordinates", GuildWarFieldsHelper.GetTowerCoordinates(field)).AddParam("Points", points);

    public AnalyticsEvent SetMarkerEvent(string action, string warId, GuildMemberRank adminRank, FieldIdType field, FieldAimType aimType) =>
        CreateEvent("war_markers").AddParam("Action", action).AddParam("War_id", warId).AddParam("Admin_rank", adminRank)
            .AddParam("Tower_coordinates", GuildWarFieldsHelper.GetTowerCoordinates(field)).AddParam("Type", (object)aimType);

    /// <summary>
    /// Completes the event that was passed in and returns it, for leaving as well as for joining.
    /// The caller sets the name and any parameters of its own first.
    /// </summary>
    static AnalyticsEvent AddMembers(AnalyticsEvent joined, IReadOnlyCollection<GuildWarMember> members, long time)
    {
        // The helper divides the members into two values, and their order matters: the first goes
        // out as "Members", the second as "Members_removed".
        var (participating, removed) = GuildWarFieldsHelper.PrepareMembersParameters(members);
        return joined.AddParam("Members", participating).AddParam("Time", time).AddParam("Members_removed", removed);
    }

    public AnalyticsEvent PhaseChangeEvent(string warId) => CreateEvent("phase_change").AddParam("War_id", warId);
    public AnalyticsEvent FindGuildPopupEvent(string action) => CreateEvent("find_guild_popup").AddParam("Action", action);

    /// <summary>
    /// Gives each chest kind a pair of codes, the lower one for damaged: COMMON is 1 or 2, TREASURE
    /// 3 or 4. Other kinds give -1 whatever the flag says. These numbers are what gets reported, so
    /// changing one would alter the meaning of "Tier" against events already collected.
    /// </summary>
    static int TierCode(ChestType chestType, bool isDamaged) => chestType switch
    {
        ChestType.COMMON => isDamaged ? 1 : 2,
        ChestType.TREASURE => isDamaged ? 3 : 4,
        _ => -1,
    };

    /// <summary>
    /// Spells out the number for each result instead of casting the enum, so reordering
    /// BattleStatus does not change what is sent. A status other than these three gives -1.
    /// </summary>
    static int ResultCode(BattleStatus status) => status switch
    {
        BattleStatus.LOSS => 0,
        BattleStatus.WON => 1,
        BattleStatus.DRAW => 2,
        _ => -1,
    };

    /// <summary>
    /// A list keeps the order of the rewards and allows a name twice: two rewards of "wood" with 5
    /// and 10 stay two entries, where a dictionary would reject the second key or overwrite the
    /// first.
    /// </summary>
    static List<KeyValuePair<string, int>> Pairs(IEnumerable<RewardItem> prizes) =>
        [.. prizes.Select(prize => KeyValuePair.Create(prize.Name, prize.Amount))];
    /// <summary>
    /// Lets WarSummaryEvent write its values as key and number tuples and still send the same list
    /// type as the rewards. The keys are the literal names that get reported, and their order is
    /// kept.
    /// </summary>
    static List<KeyValuePair<string, int>> Pairs(params (string Key, int Value)[] pairs) =>
        [.. pairs.Select(pair => KeyValuePair.Create(pair.Key, pair.Value))];
}
