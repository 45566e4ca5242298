using Thornvale.Client.Contracts.Help;
using static Thornvale.Client.Contracts.Help.WebViewHelpContent;

namespace Thornvale.Client.Ui.Help;

/// <summary>Which page explains what. The server has them in a folder of its world, one for each language.</summary>
public sealed class WebViewHelpLinksData
{
    const string NotExisting = "page_not_exists.html";

    readonly Dictionary<WebViewHelpContent, string> _links = new()
    {
        [ARTIFACTS] = "artifacts.html", [HEROES] = "heroes.html", [GUILDS] = "guilds.html", [EXPLORATION] = "exploration.html", [ALTAR] = "altar.html",
        [TEAM_SELECTION] = "team_selection.html", [MARKET] = "market.html", [ARENA] = "training.html", [QUESTS] = "quests.html",
        [HOW_TO_PLAY] = "how_to_play.html", [BATTLE] = ".html", [PRESTIGE] = "prestige.html", [GOLIATH_RIFT] = "goliath_rift.html",
        [PHOENIX_RIFT] = "phoenix_rift.html", [STAR_REWARDS_BAR] = ".html", [MULTI_BATTLE] = "multibattle.html", [PVP_CYCLES] = "pvp-cycles.html",
        [PVP_SEASON] = "pvp-seasons.html", [PVP_RANKING] = "pvp-rankings.html", [CRYSTALIUM] = "pvp-cabinet.html", [PVP_LEAGUES] = "pvp-leagues.html",
        [PVP_ARENA] = "pvp-arena.html", [REFERRALS] = "referrals.html", [AUTO_EQUIP] = "auto_equip.html", [ALTAR_SCROLLS] = "altar_scrolls.html",
        [ALTAR_GRACE] = "altar_mercy.html", [ALTAR_FUSIONS] = "altar_fusion.html", [ARTIFACTS_SETS] = "artifacts_sets.html",
        [ARTIFACTS_STATS] = "artifacts_stats.html", [ARTIFACTS_UPGRADING] = "artifacts_upgrading.html", [ARTIFACTS_GATHERING] = "artifacts_obtaining.html",
        [ARTIFACTS_EQUIPPING] = "auto_equip.html", [AWAKENING_DUST] = "awake_collecting_dust.html", [AWAKENING_MIXER] = "awake_mixer.html",
        [AWAKENING_BONUSES] = "awake_bonuses.html", [EXPLORATION_REGIONS] = "exploration_regions.html",
        [EXPLORATION_DIFFICULTIES] = "exploration_difficulty_levels.html", [EXPLORATION_BATTLES] = "exploration_battle.html",
        [EXPLORATION_STAR_REWARDS] = "exploration_rewards_from_stars.html", [RIFTS_GOLIATH] = "goliath_rift.html", [RIFTS_FENIX] = "phoenix_rift.html",
        [RIFTS_STARDUST_RED] = "awake_red.html", [RIFTS_STARDUST_BLUE] = "awake_blue.html", [RIFTS_STARDUST_GREEN] = "awake_green.html",
        [RIFTS_STARDUST_YELLOW] = "awake_yellow.html", [RIFTS_STARDUST_PURPLE] = "awake_purple.html", [RIFTS_MOONDUST] = "awake_silver.html",
        [GUILDS_JOINING] = "guilds_joining.html", [GUILDS_BANNERS] = "guilds_banners.html", [GUILDS_BOSSES] = "guilds_raid_boss.html",
        [GUILDS_RANKING] = "guilds_ranking.html", [HEROES_COLORS] = "heroes_colors.html", [HEROES_RARITY] = "heroes_rarity.html",
        [HEROES_FACTIONS] = "heroes_factions.html", [HEROES_ROLES_AND_CLASSES] = "heroes_roles_and_classes.html", [HEROES_STATS] = "heroes_stats.html",
        [HEROES_SPECIAL_SKILL] = "heroes_special_ability.html", [HEROES_PASSIVE_SKILL] = "heroes_passive_ability.html",
        [HEROES_LEADER_SKILL] = "heroes_leader_ability.html", [HEROES_SKILLS_LEVELING] = "skill_upgrades.html", [HEROES_STATUSES] = "heroes_statuses.html",
        [HEROES_COLLECTING] = "heroes_obtaining.html", [HEROES_LEVELING] = "heroes_upgrading.html", [HEROES_ASCENDING] = "heroes_ascending.html",
        [HEROES_AWAKENING] = "awake.html", [HOW_MOVEMENT_COUNTER] = "how_to_play_moves_counter.html", [HOW_POWER_GEMS] = "how_to_play_power_thornvales.html",
        [HOW_COMBO] = "how_to_play_combos.html", [HOW_COLOR_DEPENDENCIES] = "how_to_play_color_affinity.html",
        [HOW_SPECIAL_SKILL] = "how_to_play_special_ability.html", [HOW_PASSIVE_SKILL] = "how_to_play_passive_ability.html",
        [HOW_LEADER_SKILL] = "how_to_play_leader_ability.html", [HOW_DRAGON_SKILL] = "how_to_play_dragon_power.html",
        [HOW_POTIONS] = "team_selection_potions.html", [HOW_ATTACK_ORDER] = "how_to_play_attack_order.html",
        [HOW_TURN_COUNTER] = "how_to_play_wave_counter.html", [HOW_MANA_GAIN] = "how_to_play_mana_gain.html", [MARKET_MAIN] = "market_regular.html",
        [MARKET_GUILD] = "market_guild.html", [MULTIBATTLE_RULES] = "multibattle_mechanics.html", [MULTIBATTLE_SETTINGS] = "multibattle_settings.html",
        [MULTIBATTLE_SUMMARY] = "multibattle_summary.html", [PROFILE_PRESTIGE] = "prestige.html", [PROFILE_REFERRALS] = "referrals.html",
        [ARENA_ATTACK] = "pvp-arena_offense.html", [ARENA_DEFENSE] = "pvp-arena_defense.html", [ARENA_HISTORY] = "pvp-arena_history.html",
        [ARENA_RANKING] = "pvp-arena_ranking.html", [ARENA_CABINET] = "pvp-cabinet.html", [ARENA_CYCLES] = "pvp-cycles.html",
        [ARENA_LEAGUES] = "pvp-leagues.html", [ARENA_SEASONS] = "pvp-seasons.html", [QUESTS_DAILY] = "quests_daily.html",
        [QUESTS_WEEKLY] = "quests_weekly.html", [QUESTS_MONTHLY] = "quests_monthly.html", [SKILL_LEVEL_UP_DESCRIPTION] = "skill_upgrades_introduction.html",
        [SKILL_LEVEL_UP_BOOKS] = "skill_upgrades_tomes.html", [SKILL_LEVEL_UP_DUPLICATES] = "skill_upgrades_duplicates.html",
        [TEAM_SELECTION_DRAGON] = "team_selection_dragon_selection.html", [TEAM_SELECTION_HEROES] = "team_selection_team_selection.html",
        [TEAM_SELECTION_POTIONS] = "team_selection_potions.html", [TRAINING_DESCRIPTION] = "training.html", [EVENTS] = "event.html", [AWAKE] = "awake.html",
        [GUILD_WARS] = "guild_wars.html", [GUILD_WARS_BANK] = "guild_wars_bank.html", [GUILD_WARS_CASTLE] = "guild_wars_castle.html",
        [GUILD_WARS_MEMBERS] = "guild_wars_members.html", [GUILD_WARS_REWARDS] = "guild_wars_rewards.html",
        [GUILD_WARS_TREASURY] = "guild_wars_treasury.html", [GUILD_WARS_TOWER] = "guild_wars_tower.html", [GUILD_WARS_GATE] = "guild_wars_gate.html",
        [GUILD_WARS_CAMP] = "guild_wars_camp.html", [GUILD_WARS_CAMPFIRE] = "guild_wars_campfire.html", [BATTLE_PASS] = "battle_pass.html",
        [RIFTS_WITCH] = "witch_rift.html", [PITY_SYSTEM] = "altar_pitty.html", [PATH_OF_DESTINY] = "pod.html", [GIFTS_SENDING] = "gifts_sending.html",
        [RELICS] = "relics.html", [TAVERN] = "tavern.html", [DRAGON_CAVE] = "dragon_cave.html", [SPARRING] = "sparring.html", [FORGE] = "forge.html",
    };

    public string GetAddress(WebViewHelpContent content) => _links.GetValueOrDefault(content, NotExisting);
}
