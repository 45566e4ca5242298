using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Client.Tests.Ui.Teams;

public class TeamEditingTests
{
    [Fact]
    public void A_squad_chooses_among_its_own_and_an_editor_stays_open_until_its_owner_has_taken_the_team()
    {
        using var game = new RunningGame();
        game.App.Get<GameConfig>().CreaturesConfig.Creatures.AddRange([new() { CreatureConfigId = "hagar" }, new() { CreatureConfigId = "barley" }]);
        var heroes = game.App.Get<Gamestate>().HeroCollection;
        heroes.SetItem(1, new() { Id = 1, CreatureConfigId = "hagar", Rarity = CreatureRarity.RARE, LeaderSkillConfigId = "courage" });
        heroes.SetItem(2, new() { Id = 2, CreatureConfigId = "barley", Rarity = CreatureRarity.LEGENDARY });
        var (squad, isClosed) = (new Squad { IsRefused = true }, false);
        game.App.Get<BackButtonManager>().PushPriorityAction(() => isClosed = true);
        var editor = game.App.Get<Func<ITeamOwner, TeamEditing>>()(squad).EditHeroes(place: 2);
        editor.Selected();
        Assert.Equal([1], editor.List.FilteredHeroes.Select(choice => choice.Hero.Id));

        editor.Team.HeroChosen(1);
        editor.Selected(); // back from the help
        Assert.False(Saves());
        Assert.True(!isClosed && squad.Team.Heroes is [-1, -1, -1, -1]);
        squad.IsRefused = false;
        Assert.True(Saves());
        Assert.True(isClosed && squad.Team.Heroes is [-1, -1, 1, -1]);

        (squad.Team.Heroes, squad.Team.LeaderSlot, squad.Rules) = ([-1, -1, 2, 1], 3, squad.Rules with { Places = 2 });
        editor = game.App.Get<Func<ITeamOwner, TeamEditing>>()(squad).EditHeroes();
        Assert.Equal([2, 1], editor.Team.GetHeroesIds()); // nobody is lost behind a closed place
        Assert.Equal(1, editor.Team.GetLeader()!.Id);

        bool Saves()
        {
            Result? saved = null;
            game.Game.Loop.Run(async () => saved = await editor.Save());
            return saved!.Success;
        }
    }

    sealed class Squad : ITeamOwner
    {
        public bool IsRefused { get; set; }
        public Team Team { get; private set; } = Team.Empty(4, "squad", dragonId: 0);
        public TeamRules Rules { get; set; } = new() { Places = 4, Lists = hero => hero.Rarity <= CreatureRarity.RARE };
        public object? Opponents => null;

        public Task<Result> Save(Team team)
        {
            if (IsRefused) return Task.FromResult(new Result("full", "There is no room", -1));
            Team = team;
            return Task.FromResult(Result.Ok);
        }
    }
}
