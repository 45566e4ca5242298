namespace Thornvale.Client.Tests.App;

public sealed class ChestWindowTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly TaskCompletionSource<Result<List<RewardItem>>> _answer = new();
    int _asked;

    public ChestWindowTests()
    {
        _game.Do(() => _game.Windows.Push(new ClaimChestRewardWindow(_game.Windows)
        {
            Title = "creature.equipment", HasClaimButton = true,
            GetPrizes = () => { _asked++; return _answer.Task; },
        }).Forget());
        _game.Run(1);
    }

    public void Dispose()
    {
        _game.TakeErrors(); // the names of items come from the server
        _game.Dispose();
    }

    [Fact]
    public void Claims_when_it_is_opened_and_goes_when_all_is_taken()
    {
        Assert.Equal(0, _asked);
        _game.Click("Open it");
        _game.Run(2);
        Assert.Equal(1, _asked);
        _game.Do(() => _answer.SetResult(new([new() { Name = "coin", Amount = 70 }])));
        _game.Until(() => _game.Texts().Contains("+70"));
        _game.Run(1);
        _game.Click("Take it all");
        _game.Until(() => _game.Windows.TopModel == null);
    }

    [Fact]
    public void Gives_way_to_the_error_of_a_claim_that_fails()
    {
        _game.Click("Open it");
        _game.Do(() => _answer.SetResult(new(new ErrorData("CLAIMED", "It is empty.", 409))));
        _game.Until(() => _game.Texts().Any(text => text.Contains("It is empty.")));
    }

    [Fact]
    public void Claimed_chests_show_what_was_in_them()
    {
        _game.Do(() => _game.Windows.Clear().Forget());
        _game.Run(1);
        _game.App.Get<GameConfig>().GameItemsConfig.AddType(new(GameItemCategory.CHEST, "wooden_chest", 0, false, 0, false));
        _game.Do(() => _game.App.Get<ClaimRewardHelper>().ShowClaimRewards([new ChestReward { Name = "wooden_chest",
            Rewards = [new() { Name = "coin", Amount = 31 }, new() { Name = "coin", Amount = 5, Status = RewardStatus.LOST }] }], "test"));
        _game.Until(() => _game.Texts().Contains("+31"));
        Assert.Contains("Lost", _game.Texts());
    }
}
