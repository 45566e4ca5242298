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
        Assert.False(Saves());
        Assert.True(!isClosed && squad.Team.Heroes is [-1, -1, -1, -1]);
        squad.IsRefused = false;
        Assert.True(Saves());
        Assert.True(isClosed && squad.Team.Heroes is [-1, -1, 1, -1]);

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
        public TeamRules Rules { get; } = new() { Places = 4, Lists = hero => hero.Rarity <= CreatureRarity.RARE };
        public object? Opponents => null;

        public Task<Result> Save(Team team)
        {
            if (IsRefused) return Task.FromResult(new Result("full", "There is no room", -1));
            Team = team;
            return Task.FromResult(Result.Ok);
        }
    }
}
