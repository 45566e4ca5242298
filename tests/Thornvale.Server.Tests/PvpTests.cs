using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Messages;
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

    static ArenaPvpBattleStartMessage.Response Start(TestPlayer player, int opponent) =>
        player.Ask<ArenaPvpBattleStartMessage.Response>("arenaPvp/BattleStart", Attack(player.State, opponent))!;

    static ArenaPvpBattleStartMessage.Request Attack(Gamestate state, int opponent) => new()
    {
        Heroes = [.. state.HeroCollection.Keys.Take(5)], LeaderId = state.HeroCollection.Keys[0], DragonId = state.DragonCollection.Keys[0], DefenderUserId = opponent,
    };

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
        Assert.Equal((BattleStatus.LOSS, left - points - opponent.PointsChange),
            (player.State.PvpBattlesOffensiveHistory.GetItem(battle)!.BattleResult, player.State.PvpBattlesOffensiveHistory.GetItem(battle)!.ScoreChange));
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
        Assert.Equal(8, Data(player).WinStreakLevel);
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
        player.Time.Zone = -5; // he has travelled, and the season goes on
        player.Request();
        Assert.NotEqual(first, Data(player).CurrentCycle.CycleId);
        Assert.Equal((true, false), (Data(player).CurrentCycle.NewCycle, Data(player).CurrentCycle.NewSeason));
        Assert.Equal(6, player.State.PvpBattlesDefensiveHistory.Keys.Length);
        var gems = player.State.GameItems.GetAmount("gold");
        var prizes = player.Ask<ClaimCycleRewardsMessage.Response>("arenaPvp/ClaimCycleRewards", new ClaimCycleRewardsMessage.Request { CycleId = first })!.Prizes;
        Assert.Equal(gems + prizes.First(prize => prize.Name == "gold").Amount, player.State.GameItems.GetAmount("gold"));
        Assert.Throws<Routes.RequestRefused>(() => player.Ask<object>("arenaPvp/ClaimCycleRewards", new ClaimCycleRewardsMessage.Request { CycleId = first }));

        var second = Data(player).CurrentCycle.CycleId;
        Data(player).CurrentCycle = player.Get<PvpCalendar>().CycleAt(player.Request().Now + 365 * 24 * 60 * 60); // by a wrong clock
        player.Request();
        Assert.Equal(second, Data(player).CurrentCycle.CycleId);

        player.Time.Pass(TimeSpan.FromDays(7)); // without a fight
        player.Request();
        Assert.All(Data(player).CycleHistory, cycle => Assert.Empty(cycle.CycleRewards));
    }

    [Fact]
    public async Task A_week_pays_the_league_in_which_the_player_has_left_it()
    {
        await using var player = new TestPlayer();
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        var (records, league) = (player.Get<PvpRecords>(), player.Request().Config.PvpLeaguesConfig[^5]);
        records.Change(player.Request(), data => data.CurrentCycle.RankingPoints = league.Requirements.RankingPoints);
        player.Request().Remember<PvpMemory>().CycleFights = 1;
        player.Time.Pass(TimeSpan.FromDays(9));
        var now = player.Get<GameClock>().Now;
        player.Get<PvpDefence>().Suffer(new(player.Player, player.Get<GameWorld>().Config, now), new("", -10001, IsWon: true, now)); // a friend's may come first
        player.Request();
        Assert.True(Data(player).CurrentCycle.RankingPoints < league.Requirements.RankingPoints); // his defence has lost meanwhile
        Assert.Equal(records.CyclePrizesOf(league).Select(prize => prize.Amount), Data(player).CycleHistory[^1].CycleRewards.Select(prize => prize.Amount));
    }

    [Fact]
    public async Task Chests_that_were_earned_wait_for_the_next_visit()
    {
        await using var player = new TestPlayer();
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        player.Request().Remember<PvpMemory>().Battles = 6;
        foreach (var _ in (int[])[1, 2])
        {
            player.Time.Pass(TimeSpan.FromDays(1));
            player.Request();
        }
        var chests = player.Ask<GetPvpDailyChestsMessage.Response>("pvp/GetDailyChestsV2", new { })!;
        Assert.Equal((0, true), (chests.Progress, chests.HasWaitingRewardsFromPreviousDay));
        var prizes = player.Ask<ClaimPreviousArenaChestsMessage.Response>("pvp/ClaimPreviousDailyChests", new { })!.Rewards;
        Assert.Equal(chests.Chests.Where(chest => chest.Threshold <= 6).Sum(chest => chest.Rewards.Sum(prize => prize.Amount)), prizes.Sum(prize => prize.Amount));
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
        Assert.True(company.All[0].BestTeam.Power < 2 * player.State.Commander.TeamPower); // whoever comes early finds somebody of his own strength
        var (weak, strong) = (company.All[100].State, company.All[130].State);
        var config = player.Get<GameWorld>().Config;
        SimplePlayerTeam Team(Gamestate state) => PvpTeams.DefenceOf(state).Describe(state, config);
        var wins = Enumerable.Range(0, 40).Count(_ => player.Get<SilentBattles>().Wins(Team(strong), Team(weak)));
        Assert.True(wins > 20);
    }

    [Fact]
    public async Task One_player_attacks_another_who_hears_of_it_and_can_answer()
    {
        await using var player = new TestPlayer();
        var (accounts, transactions) = (player.Get<Accounts>(), player.Get<Transactions>());
        var rival = (await accounts.SignIn("there")).PlayerId;
        await transactions.Act(rival, other => player.Get<PvpRecords>().SignUp(other));
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        Assert.Contains(rival, Data(player).Opponents.Keys); // people come first
        var request = player.Request();
        var battle = player.Get<PvpFights>().Start(request, new()
        {
            Heroes = [.. player.State.HeroCollection.Keys.Take(5)], LeaderId = -1, DragonId = player.State.DragonCollection.Keys[0], DefenderUserId = rival,
        }).BattleId;
        player.Get<PvpFights>().Finish(request, new()
        {
            BattleId = battle, Result = BattleStatus.WON, KilledEnemies = player.Player.Memory.Get<Battles.PlayerBattles>().Open!.Enemies,
        });
        await transactions.End(player.Player, request);

        await transactions.Act(rival, other =>
        {
            var report = Assert.Single(other.State.PvpBattlesDefensiveHistory.AllItems);
            Assert.Equal((player.Player.Id, BattleStatus.LOSS, true), (report.OpponentId, report.BattleResult, report.RevengeAvailable));
            var revenge = player.Get<PvpFights>().Start(other, new()
            {
                Heroes = [.. other.State.HeroCollection.Keys.Take(5)], LeaderId = -1, DragonId = other.State.DragonCollection.Keys[0], RevengedBattleId = battle,
            }).BattleId;
            player.Get<PvpFights>().Finish(other, new() { BattleId = revenge, Result = BattleStatus.LOSS });
            Assert.Equal((false, BattleStatus.LOSS), (report.RevengeAvailable, report.RevengeResult));
        });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_leaves_a_fight_has_lost_it_and_his_opponent_hears_of_it(bool forAnother)
    {
        await using var player = new TestPlayer();
        var transactions = player.Get<Transactions>();
        var rival = (await player.Get<Accounts>().SignIn("there")).PlayerId;
        await transactions.Act(rival, other => player.Get<PvpRecords>().SignUp(other));
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request());
        var left = Start(player, rival).BattleId;
        if (forAnother) await player.Tell("arenaPvp/BattleStart", Attack(player.State, Data(player).Opponents.Keys.First(id => id != rival)));
        else await player.Tell("battle/FinishCurrent", new BaseRequestMsg()); // the program was opened again
        await player.Tell("battle/FinishCurrent", new BaseRequestMsg()); // nothing is told twice
        await transactions.Act(rival, other =>
        {
            var report = Assert.Single(other.State.PvpBattlesDefensiveHistory.AllItems);
            Assert.Equal((left, BattleStatus.WON, true), (report.BattleDetails.BattleId, report.BattleResult, report.ScoreChange > 0));
        });
    }

    [Fact]
    public async Task Players_of_the_older_arena_notice_no_difference()
    {
        var content = SampleWorld.Load().Content;
        var active = content.Switches.ActiveFeatures.Where(feature => feature != Core.Shared.Features.NEW_ARENA_PVP);
        await using var player = new TestPlayer(new(content with { Switches = content.Switches with { ActiveFeatures = [.. active] } }));
        player.Ask<object>("pvp/Signup", new DebugPvpSignupMessage.Request());
        var data = player.State.PvpData;
        Assert.Equal((8, "wooden_1", "bronze_1"), (data.Opponents.Count, data.CurrentLeagueData.CurrentLeagueId, data.CurrentLeagueData.NextLeagueId));
        Finish(player, Start(player, data.Opponents.Keys.First()).BattleId, won: true);
        Assert.Equal((Data(player).CurrentCycle.RankingPoints, 1), (data.CurrentLeagueData.CurrentPoints, data.WinStreakLevel));
        player.Time.Pass(TimeSpan.FromDays(7));
        player.Request();
        Assert.True(data.HasNewCycleStarted && data.IsCycleRewardReady);
        Assert.NotEmpty(player.Ask<PvpClaimRewardMessage.Response>("pvp/ClaimReward", new PvpClaimRewardMessage.Request { IsCycleReward = true })!.Prizes);
        Assert.False(data.IsCycleRewardReady);
    }

    [Fact]
    public async Task The_gift_of_the_first_lesson_comes_once()
    {
        await using var player = new TestPlayer();
        player.Request();
        var (gift, tickets) = (new ClaimPromoCodeRequest { Category = "onboarding", Name = "pvp_tickets" }, player.State.GameItems.GetAmount("pvp_ticket"));
        player.Ask<object>("promo/Claim", gift);
        Assert.Throws<Routes.RequestRefused>(() => player.Ask<object>("promo/Claim", gift));
        Assert.Equal(tickets + 5, player.State.GameItems.GetAmount("pvp_ticket"));
    }
}
