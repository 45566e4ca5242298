using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Teams;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles.Modes.GuildWar;

[GallerySamples]
static class GuildWarSamples
{
    public static TeamPanel WarTeam(GuildWarBattleMode mode, SoundsManager sounds, GameConfig config) => new(mode, Run(config), mode.Editing, sounds);

    public static GuildWarTestBattleTrapsWindow WarPracticeTrap(WindowStack windowStack, GuildWarService war) => new(windowStack, war.GetTraps(), "swamp");

    internal static BattleRun Run(GameConfig config)
    {
        var heroes = config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0).Skip(6).Take(4);
        var squad = new TeamData
        {
            Power = 8_420, Dragon = new("mossback", 7),
            Heroes = [.. heroes.Select((hero, slot) => new GuildWarHero { Id = 1 + slot, CreatureConfigId = hero.CreatureConfigId, Level = 24, Ascension = 3 })],
        };
        var duel = new Duel(new()
        {
            ProfileInfo = new() { Username = "Bad Luck Bo", Level = 24, Tags = ["computer"], Avatar = new() { AvatarName = "gloamcat" } }, BattlefieldName = "guild_castle",
            DefenseTeam = WarDefenders.Describe(squad, new() { HeroesHealth = { [2] = 0 } }),
        })
        {
            Start = _ => Task.FromResult(new Result<DuelStart>(new ErrorData("", "", -1))),
            Finish = (_, _) => Task.FromResult(new Result<DuelEnd>(new DuelEnd())),
        };
        return new(duel.CreateBattle(new() { BattleType = BattleType.GUILD_WAR }, config.CreaturesConfig))
        {
            Title = "team.war", Duel = duel,
            War = new("swamp", "guild_war_weary_2", 12, 16)
            {
                UseCount = 2, Record = new(WinStreak: 3, LostFights: 1, WonFights: 4), Health = [1, .62f, .2f], Machines = 6,
            },
            Team = Team.Empty(Team.GUILD_WAR_HERO_SLOTS, nameof(BattleType.GUILD_WAR), dragonId: 1),
        };
    }
}
