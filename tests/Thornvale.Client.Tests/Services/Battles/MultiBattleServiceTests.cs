using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Net;

namespace Thornvale.Client.Tests.Services;

public class MultiBattleServiceTests
{
    const int MaxLevel = 10;
    const int A = 1, B = 2, C = 3, D = 4, E = 5, F = 6;

    readonly Gamestate _state = new();
    readonly GameConfig _config = new();
    readonly MultiBattleService _run;

    public MultiBattleServiceTests()
    {
        var (save, time) = (new TeamsUpdateMessage(), TimeProvider.System);
        _ = new KivConnection([save], new(_state, new(), new(), new ServerClock(time), new(), new(time), new(), new()), time);
        _run = new(_state, _config, new PlayerTeamsService(_state, _config, new(_state, new()), save));
        _config.AscensionMaxLevelConfig.Add(new() { Ascension = 1, MaxLevel = MaxLevel });
    }

    void Learn(params (int Hero, int Level)[] heroes)
    {
        foreach (var (hero, level) in heroes) _state.HeroCollection.SetItem(hero, new() { Id = hero, Ascension = 1, Level = level });
    }

    void Start(int[] team, int[] queue, int battles = 9, bool continueAfterLoss = false) =>
        _run.Activate(new() { Cost = new() { Amount = 4 } }, new() { Heroes = team }, new(battles, queue, new()) { ContinueAfterLoseBattle = continueAfterLoss });

    void Fight(bool won = true, params RewardItem[] prizes)
    {
        _run.BattleStarted();
        _run.BattleFinished(won, prizes, [new() { HeroId = A, ExperienceGained = 12 }]);
    }

    [Fact]
    public async Task Whoever_has_learnt_all_in_the_run_makes_place_for_the_next()
    {
        Learn((A, MaxLevel), (B, 9), (C, 3), (E, 1), (F, 1));
        var team = new Team { Heroes = [A, B, -1, C, D] };
        Start(team.Heroes, [B, E, F]);
        Learn((B, MaxLevel));
        await Task.Run(() => _run.UpdatePlayerTeam(team)); // elsewhere, or the test would wait for the server
        Assert.Equal([A, E, F, C, D], team.Heroes); // D is gone, and nobody is left for his place
    }

    [Theory]
    [InlineData(true, false, 3, new[] { A, C }, 2, false)]
    [InlineData(true, false, 2, new[] { A, C }, 2, true)] // enough
    [InlineData(false, false, 9, new[] { A, C }, 1, true, true)] // lost
    [InlineData(false, false, 1, new[] { A, C }, 1, true)] // lost, but it was the last one
    [InlineData(false, true, 9, new[] { A, C }, 1, false)]
    [InlineData(true, false, 9, new[] { A, -1 }, 1, false)] // there was never anything to learn
    public void A_run_ends_when_there_is_a_reason(bool won, bool continueAfterLoss, int max, int[] team, int battles, bool ends, bool byDefeat = false)
    {
        Learn((A, MaxLevel), (C, 3));
        Start(team, [], max, continueAfterLoss);
        for (var i = 0; i < battles; i++) Fight(won);
        Assert.Equal((ends, byDefeat), (_run.IsFinished, _run.GetMultiBattleSummaryData().EndedByDefeat));
    }

    [Fact]
    public void A_run_ends_when_nobody_can_learn_any_more()
    {
        Learn((A, MaxLevel), (C, 3));
        Start([A, C], []);
        Learn((C, MaxLevel));
        Fight();
        Assert.True(_run.IsFinished);
    }

    [Fact]
    public void A_run_sums_up_what_it_has_brought()
    {
        _config.GameItemsConfig.Add(new(GameItemCategory.SCROLL, "scroll", 0, false, 0, false));
        _config.GameItemsConfig.Add(new(GameItemCategory.SOFT_CURRENCY, "coin", 0, false, 0, false));
        Start([A], []);
        _run.AutoSell.Select(CreatureRarity.COMMON, 2, true);
        GearRewardItem Gear(CreatureRarity rarity, int stars, RewardStatus status = RewardStatus.ACQUIRED) =>
            new() { Name = $"{rarity}", Rarity = rarity, Stars = stars, Status = status };
        ShardReward Shard(string hero) => new() { Name = "hero_shard", RelatedGameItem = hero, Amount = 1 };
        Fight(true, Shard("nyx"), Gear(CreatureRarity.RARE, 2), new() { Name = "scroll", Amount = 1 },
            new() { Name = "coin", Amount = 100 }, Gear(CreatureRarity.COMMON, 2, RewardStatus.SOLD));
        Fight(true, Shard("rook"), Shard("nyx"), new() { Name = "coin", Amount = 100 }, Gear(CreatureRarity.EPIC, 1),
            Gear(CreatureRarity.EPIC, 3, RewardStatus.LOST), Gear(CreatureRarity.EPIC, 2));
        _run.RefillBought(20);
        _run.Reset();
        var summary = _run.GetMultiBattleSummaryData();
        Assert.Equal(["coin 200", "scroll 1", "EPIC 2", "EPIC 1", "RARE 2", "nyx 2", "rook 1"],
            summary.PrizesSummary.Select(prize => $"{(prize as ShardReward)?.RelatedGameItem ?? prize.Name} {(prize as GearRewardItem)?.Stars ?? prize.Amount}"));
        Assert.Equal((2, 8, 20, 1, 24), (summary.BattlesFinished, summary.UsedEnergy, summary.UsedGems, summary.LostGear, summary.HeroChangesSummary[A]));
    }

    [Theory]
    [InlineData(1, 29, false)]
    [InlineData(1, 30, true)]
    [InlineData(2, 1, true)]
    [InlineData(0, 99, false)]
    public void Runs_are_for_those_who_have_come_far(int prestige, int level, bool unlocked)
    {
        (_config.MultibattleConfig.UnlockedPrestige, _config.MultibattleConfig.UnlockedPlayerLevel) = (1, 30);
        (_state.Commander.Prestige, _state.Commander.Level) = (prestige, level);
        Assert.Equal(unlocked, _run.Unlocked());
    }
}
