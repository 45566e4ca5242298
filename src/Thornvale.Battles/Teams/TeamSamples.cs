using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Teams;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

[GallerySamples]
static class TeamSamples
{
    public static HeroesEditPanel TeamHeroes(Func<ITeamOwner, TeamEditing> edit) => edit(new Squad()).EditHeroes();
    public static DragonEditPanel TeamDragon(Func<ITeamOwner, TeamEditing> edit) => edit(new Squad()).EditDragon();
    public static BoostersEditPanel TeamBoosters(Func<ITeamOwner, TeamEditing> edit) => edit(new Squad()).EditBoosters();

    /// <summary>Four heroes who don't know yet whom they will meet.</summary>
    sealed class Squad : ITeamOwner
    {
        public Team Team { get; private set; } = new();
        public TeamRules Rules { get; } = new() { Places = 4 };
        public object? Opponents => null;

        public Task<Core.Shared.Result> Save(Team team)
        {
            Team = team;
            return Task.FromResult(Core.Shared.Result.Ok);
        }

        public Task CloseEditor() => Task.CompletedTask;
    }
}
