using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Modes.GuildWar;
using Thornvale.Battles.Modes.Lessons;
using Thornvale.Battles.Window.SpeedBattle;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes;

/// <summary>
/// Everything about one opened battle, from its team to its summary. Whoever has waited for something asks the mode whether this is still its battle.
/// </summary>
public sealed class BattleRun(BattleConfig config)
{
    /// <summary>Usually known before the battle is opened.</summary>
    public BattleConfig Config { get; set; } = config;
    public Difficulty Difficulty => Config.BattleKey.Difficulty;

    public Price Cost => Config.GetPrice(isLesson: Lesson != null);

    /// <summary>The enemies to prepare for.</summary>
    public IReadOnlyList<CreatureDescription> LastWave => Config.Waves[^1].Enemies;

    /// <summary>The player's saved teams for this kind of battle fight here.</summary>
    public BattleType TeamsOf { get; init; } = config.BattleType;

    /// <summary>The key of its name.</summary>
    public string Title { get; init; } = "";

    /// <summary>The other player, when it is his team that waits.</summary>
    public Duel? Duel { get; init; }

    /// <summary>The guild's own, who has more health than others of his kind and level.</summary>
    public Creature? Titan { get; set; }

    /// <summary>Only in a war of guilds.</summary>
    public WarSquadNotes? War { get; init; }

    /// <summary>Where on the maps it is fought; the player's choices for this place are remembered by it.</summary>
    public string HexMapId { get; init; } = "";
    public HexMapTileConfig Tile { get; init; } = new();

    /// <summary>The team as the player sends it; one of his saved ones.</summary>
    public required Team Team { get; set; }

    /// <summary>Where the player changes his team, or chooses how it is repeated. He finds it as he has left it when he comes back from elsewhere.</summary>
    public object? Editor { get; set; }

    /// <summary>A player who is here for the first time has nothing to choose: the one button to press shines out of the dark.</summary>
    public bool IsGuided { get; set; }

    /// <summary>Only in a battle that teaches.</summary>
    public BattleLesson? Lesson { get; set; }

    /// <summary>The player has never won here.</summary>
    public bool FirstGame { get; set; }

    /// <summary>The best so far; -1 before the first victory.</summary>
    public int Stars { get; set; }

    /// <summary>The part of their health with which the enemies begin: whoever holds a player up grows weaker every day.</summary>
    public float EnemyHealth { get; set; } = 1;

    /// <summary>The part that one of the last wave has left. Null where nobody can have lost any.</summary>
    public float? HealthOf(int place) => War?.Health.ElementAtOrDefault(place) ?? (EnemyHealth < 1 ? EnemyHealth : null);

    /// <summary>The player spends a ticket for not having to watch.</summary>
    public bool IsQuick { get; set; }

    /// <summary>The battles that nobody watches, while they are fought and until the player goes on.</summary>
    public SpeedBattleSession? Series { get; set; }

    /// <summary>How the player has had this battle repeated the last time.</summary>
    public MultiBattleOptions? LastRun { get; set; }

    /// <summary>What is being fought. It stays until the server knows its end, or the player was led away.</summary>
    public BattleFight? Fight { get; set; }
    public BattleResults? Results { get; set; }

    /// <summary>One for each battle fought since the team was last chosen.</summary>
    public List<BattleStatsData> Statistics { get; } = [];

    /// <summary>Whose statistics the player wants to see first.</summary>
    public int ShownBattle { get; set; }
    public ErrorData? Error { get; set; }

    /// <summary>What is still to be shown before the summary.</summary>
    public Queue<object> Notices { get; } = [];

    /// <summary>Tells about somebody who waits there. Of other players' heroes the client knows all that it may tell.</summary>
    public Task ShowEnemy(CreatureDescription enemy, BattleInput input) =>
        Duel?.Enemy.DefenseTeam.Heroes.Find(hero => hero.Id == enemy.Id) is { } hero ? input.ShowRival(hero, Config.BattleType)
        : Titan != null ? input.ShowFoughtEnemy(Titan, BattleInput.PREPARE)
        : input.ShowEnemy(enemy, Config, BattleInput.PREPARE);

    /// <summary>The next battle begins like the first.</summary>
    public void ClearBattle()
    {
        ClearResults();
        (Series, Editor) = (null, null);
        Statistics.Clear();
    }

    /// <summary>Another battle of the same run begins.</summary>
    public void ClearResults()
    {
        (Fight, Results, Error) = (null, null, null);
        Notices.Clear();
    }
}

/// <param name="BattleGuid">The server's id.</param>
public sealed record BattleInProgress(string BattleGuid, IBattlefield Battlefield, Window.BattlefieldRules Rules);

/// <summary>A finished battle.</summary>
public sealed record BattleResults(string BattleGuid, BattleStatus Result)
{
    /// <summary>The best <see cref="Core.Rules.BattleTime"/> before; 0 when there was none.</summary>
    public int SavedTime { get; init; }
    public int TurnCount { get; init; }
    public int Stars { get; init; }
    public List<RewardItem> Prizes { get; init; } = [];
    public List<HeroLevelChange> HeroChanges { get; init; } = [];

    /// <summary>The battle came too late to count.</summary>
    public bool ScoreRejected { get; init; }

    /// <summary>In a competition, the score; against a titan, what it has lost.</summary>
    public long? EventDamage { get; init; }
    public IReadOnlyList<BattleSummaryFightData> HeroTeamFightData { get; init; } = [];

    /// <summary>Only after a battle against a player's team.</summary>
    public DuelEnd? Duel { get; init; }

    /// <summary>Nobody has watched it, so that it brings no stars.</summary>
    public bool IsQuick { get; init; }

    /// <summary>The summary has been shown, and does not celebrate again.</summary>
    public bool AlreadySeen { get; set; }
}
