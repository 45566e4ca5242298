using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Arena;
using Thornvale.Battles.Modes.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

[GallerySamples]
static class TeamSamples
{
    public static HeroesEditPanel TeamHeroes(Func<ITeamOwner, TeamEditing> edit, GameConfig config) => edit(new Squad(config)).EditHeroes();
    public static HeroesEditPanel TeamAgainstRival(Func<ITeamOwner, TeamEditing> edit, GameConfig config) =>
        edit(new Squad(config) { Opponents = DuelSamples.Run(config) }).EditHeroes();
    public static HeroesEditPanel TeamAgainstSquad(Func<ITeamOwner, TeamEditing> edit, GameConfig config) =>
        edit(new Squad(config) { Opponents = GuildWarSamples.Run(config), MaxRarity = CreatureRarity.EPIC }).EditHeroes();
    public static DragonEditPanel TeamDragon(Func<ITeamOwner, TeamEditing> edit, GameConfig config) => edit(new Squad(config)).EditDragon();
    public static BoostersEditPanel TeamBoosters(Func<ITeamOwner, TeamEditing> edit, GameConfig config) => edit(new Squad(config)).EditBoosters();

    /// <summary>Four heroes before the first battle.</summary>
    sealed class Squad(GameConfig config) : ITeamOwner
    {
        public Team Team { get; private set; } = new();
        public CreatureRarity MaxRarity { get; init; } = CreatureRarity.LEGENDARY;
        public TeamRules Rules => new() { Places = 4, MaxRarity = MaxRarity };
        public object Opponents { get; init; } = new BattleRun(config.BattleActionsConfig.Configs[0]) { Team = new(), Stars = 2 };

        public Task<Result> Save(Team team)
        {
            Team = team;
            return Task.FromResult(Result.Ok);
        }
    }
}
