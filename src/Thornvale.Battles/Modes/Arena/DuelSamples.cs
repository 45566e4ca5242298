using Thornvale.Battles.Outcome;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles.Modes.Arena;

[GallerySamples]
static class DuelSamples
{
    public static TeamPanel DuelTeam(PvpBattleMode mode, SoundsManager sounds, GameConfig config) =>
        new(mode, Run(config), mode.Editing, sounds)
        {
            Player = new() { Username = "Arden", Level = 27, Avatar = new() { AvatarName = "sylvenna" }, CurrentLeagueId = "silver_2" },
        };

    public static PvpBattleResultPanel DuelResult(PvpArena arena, ItemTooltipHelper items, Gamestate gamestate, GameConfig config) =>
        Result(Won(), arena, items, gamestate, config);

    public static PvpBattleResultPanel LostDuel(PvpArena arena, ItemTooltipHelper items, Gamestate gamestate, GameConfig config) =>
        Result(new("", BattleStatus.LOSS) { Duel = new() { ScoreChange = -12 } }, arena, items, gamestate, config);

    static PvpBattleResultPanel Result(BattleResults results, PvpArena arena, ItemTooltipHelper items, Gamestate gamestate, GameConfig config)
    {
        (gamestate.PvpData.CurrentLeagueData, gamestate.PvpData.WinStreakLevel) = (new() { CurrentLeagueId = "bronze_2", CurrentPoints = 471, CurrentRank = 214 }, 3);
        return new(results, arena, "bronze_2", Run(config).Duel!.Enemy.DefenseTeam.Heroes.ConvertAll(hero => hero.ToCreature(config.CreaturesConfig)), items,
            onCompleted: () => { });
    }

    public static DuelSummaryPanel DuelSummary(PvpBattleMode mode, SummaryServices services, GameConfig config, OwnProfile player)
    {
        var run = Run(config);
        var rivals = run.Duel!.Enemy.DefenseTeam.Heroes.ConvertAll(hero => hero.ToCreature(config.CreaturesConfig));
        BattleStatsFightData Did(Creature hero, int part) =>
            new() { HeroId = hero.Id, Alive = part < 4, DealtDamage = 12_000 / part, ReceiveDamage = 900 * part, Healed = part == 2 ? 3_100 : 0 };
        run.Statistics.Add(new()
        {
            HeroBattleStatsTeam = new() { Creatures = rivals }, EnemyBattleStatsTeam = new() { Creatures = rivals },
            HeroFightDataPerWave = { [0] = [.. rivals.Select((hero, index) => Did(hero, index + 1))] },
            EnemyFightDataPerWave = { [0] = [.. rivals.Select((hero, index) => Did(hero, index + 2))] },
        });
        return new(mode, run, Won(), services, player, canRetry: true);
    }

    static BattleResults Won() => new("", BattleStatus.WON)
    {
        Prizes = [new() { Name = "arena_coin", Amount = 12 }, new() { Name = "arena_crystals", Amount = 16 }], Duel = new() { ScoreChange = 21, WinStreakPoints = 3 },
    };

    internal static BattleRun Run(GameConfig config)
    {
        var duel = new Duel(new()
        {
            ProfileInfo = new() { Username = "Bad Luck Bo", Level = 24, Tags = ["computer"], Avatar = new() { AvatarName = "gloamcat" } },
            DefenseTeam = new()
            {
                TeamPower = 13_020, Dragon = new("mossback", 7),
                Heroes =
                [
                    .. config.CreaturesConfig.Creatures.Take(5)
                        .Select((hero, slot) => new PvpSimpleHero { Id = -1 - slot, CreatureConfigId = hero.CreatureConfigId, Level = 24, Ascension = 3 }),
                ],
            },
        })
        {
            Start = _ => Task.FromResult(new Result<DuelStart>(new ErrorData("", "", -1))),
            Finish = (_, _) => Task.FromResult(new Result<DuelEnd>(new DuelEnd())),
        };
        return new(duel.CreateBattle(config.PvpBattleConfig.BattleConfig, config.CreaturesConfig)) { Title = "team.duel", Duel = duel, Team = new() };
    }
}
