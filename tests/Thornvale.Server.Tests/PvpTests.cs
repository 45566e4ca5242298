using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Company;
using Thornvale.Server.Players;
using Thornvale.Server.Pvp;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

public class PvpTests
{
    static ArenaPvpParticipantData Data(TestPlayer player) => player.State.ArenaPvpParticipantData;

    static ArenaPvpBattleStartMessage.Response Start(TestPlayer player, int opponent)
    {
        var state = player.State;
        return player.Ask<ArenaPvpBattleStartMessage.Response>("arenaPvp/BattleStart", new ArenaPvpBattleStartMessage.Request
        {
            Heroes = [.. state.HeroCollection.Keys.Take(5)], LeaderId = state.HeroCollection.Keys[0], DragonId = state.DragonCollection.Keys[0], DefenderUserId = opponent,
        })!;
    }

    static ArenaPvpBattleEndMessage.Response Finish(TestPlayer player, string battle, bool won) =>
        player.Ask<ArenaPvpBattleEndMessage.Response>("arenaPvp/BattleEnd", new ArenaPvpBattleEndMessage.Request
        {
            BattleId = battle, Result = won ? BattleStatus.WON : BattleStatus.LOSS, KilledEnemies = player.Player.Memory.Get<Battles.PlayerBattles>().Open?.Enemies ?? [],
        })!;

    [Fact]
    public async Task A_player_takes_part_wins_and_rises()
    {
        await using var player = new TestPlayer();
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        Assert.Equal(8, Data(player).Opponents.Count);
        var (id, opponent) = Data(player).Opponents.Last();
        Assert.Equal([ComputedPlayer.Tag], opponent.ProfileInfo.Tags);
        Assert.Equal(5, opponent.DefenseTeam.Heroes.Count);
        var (points, tickets) = (Data(player).CurrentCycle.RankingPoints, player.State.GameItems.GetAmount("pvp_ticket"));

        var battle = Start(player, id).BattleId;
        Assert.Equal(battle, Start(player, id).BattleId); // its answer was lost
        var reply = Finish(player, battle, won: true);
        Assert.Equal((opponent.PointsChange, points + opponent.PointsChange, 1, tickets - 1),
            (reply.ScoreChange, Data(player).CurrentCycle.RankingPoints, Data(player).WinStreakLevel, player.State.GameItems.GetAmount("pvp_ticket")));
        Assert.Equal(reply.ScoreChange, Finish(player, battle, won: true).ScoreChange);
        Assert.Equal(points + opponent.PointsChange, Data(player).CurrentCycle.RankingPoints);
        Assert.NotEmpty(reply.Prizes);
        Assert.Throws<Routes.RequestRefused>(() => Start(player, id)); // beaten already
        Assert.Equal(id, player.State.PvpBattlesOffensiveHistory.GetItem(battle)!.OpponentId);

        // What is lost is lost at the start, whatever becomes of the program.
        var next = Data(player).Opponents.First(other => !other.Value.IsDefeated);
        battle = Start(player, next.Key).BattleId;
        var left = Data(player).CurrentCycle.RankingPoints;
        Assert.True(left < points + opponent.PointsChange);
        Assert.Equal(left - points - opponent.PointsChange, Finish(player, battle, won: false).ScoreChange);
        Assert.Equal((left, 0), (Data(player).CurrentCycle.RankingPoints, Data(player).WinStreakLevel));
    }

    [Fact]
    public async Task New_opponents_are_free_when_they_are_due_and_when_all_are_beaten()
    {
        await using var player = new TestPlayer();
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        player.Request().Change(s => s.GameItems).Add("gold", 100);
        var gems = player.State.GameItems.GetAmount("gold");
        Assert.Throws<Routes.RequestRefused>(() => player.Ask<object>("arenaPvp/RefreshOpponents", new RefreshOpponentsMessage.Request { FreeRefresh = true }));
        player.Ask<object>("arenaPvp/RefreshOpponents", new RefreshOpponentsMessage.Request());
        Assert.Equal(gems - 20, player.State.GameItems.GetAmount("gold"));
        foreach (var id in Data(player).Opponents.Keys.ToArray()) Finish(player, Start(player, id).BattleId, won: true);
        Assert.Equal(5, Data(player).WinStreakLevel);
        Assert.DoesNotContain(Data(player).Opponents.Values, opponent => opponent.IsDefeated);
        player.Time.Pass(TimeSpan.FromHours(6));
        player.Ask<object>("arenaPvp/RefreshOpponents", new RefreshOpponentsMessage.Request { FreeRefresh = true });
        Assert.Equal((gems - 20, 0), (player.State.GameItems.GetAmount("gold"), Data(player).WinStreakLevel));
    }

    [Fact]
    public async Task Weeks_pay_who_has_fought_and_the_defence_fights_meanwhile()
    {
        await using var player = new TestPlayer();
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        Finish(player, Start(player, Data(player).Opponents.Keys.First()).BattleId, won: true);
        var first = Data(player).CurrentCycle.CycleId;
        player.Time.Pass(TimeSpan.FromDays(7));
        player.Request();
        Assert.NotEqual(first, Data(player).CurrentCycle.CycleId);
        Assert.True(Data(player).CurrentCycle.NewCycle);
        Assert.Equal(6, player.State.PvpBattlesDefensiveHistory.Keys.Length);
        var gems = player.State.GameItems.GetAmount("gold");
        var prizes = player.Ask<ClaimCycleRewardsMessage.Response>("arenaPvp/ClaimCycleRewards", new ClaimCycleRewardsMessage.Request { CycleId = first })!.Prizes;
        Assert.Equal(gems + prizes.First(prize => prize.Name == "gold").Amount, player.State.GameItems.GetAmount("gold"));
        Assert.Throws<Routes.RequestRefused>(() => player.Ask<object>("arenaPvp/ClaimCycleRewards", new ClaimCycleRewardsMessage.Request { CycleId = first }));

        player.Time.Pass(TimeSpan.FromDays(7)); // without a fight
        player.Request();
        Assert.All(Data(player).CycleHistory, cycle => Assert.Empty(cycle.CycleRewards));
    }

    [Fact]
    public async Task Computed_players_are_found_like_people_and_stand_in_order()
    {
        await using var player = new TestPlayer();
        var company = player.Get<ComputedPlayers>();
        Assert.Equal(300, company.All.Count);
        Assert.Same(company.All[7].State, player.Get<PlayerStore>().Look(company.All[7].Id));
        Assert.Equal(30, company.All[7].State.HeroCollection.Keys.Length);
        int[] powers = [.. company.All.Chunk(50).Select(some => (int)some.Take(5).Average(other => other.BestTeam.Power))];
        Assert.Equal(powers.Order(), powers);
        var (weak, strong) = (company.All[100].State, company.All[130].State);
        var config = player.Get<GameWorld>().Config;
        SimplePlayerTeam Team(Gamestate state) => PvpTeams.DefenceOf(state).Describe(state, config);
        var wins = Enumerable.Range(0, 40).Count(_ => player.Get<SilentBattles>().Wins(Team(strong), Team(weak)));
        Assert.True(wins > 20);
    }
}
