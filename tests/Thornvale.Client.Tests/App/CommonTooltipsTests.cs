namespace Thornvale.Client.Tests.App;

public sealed class CommonTooltipsTests : IDisposable
{
    readonly RunningGame _game = new();

    public CommonTooltipsTests() => _game.App.Get<LocalizationManager>().ChangeLanguage("en", new Dictionary<string, string>
    {
        ["hint"] = "Swap stones to attack.",
        ["gear.set.wolf.long_name"] = "Set of the Wolf",
        ["gear.set.wolf.tooltip_description"] = "Attack +15%",
        ["coins.name"] = "Coins",
        ["coins.text"] = "They jingle.",
        ["game_item.coin.name"] = "Coins",
    });

    public static TheoryData<object, string[]> Tooltips() => new()
    {
        { new ToolTip2("hint"), ["Swap stones to attack."] },
        { new SetTooltip2("wolf", 1, 3), ["Set of the Wolf", "Attack +15%", "1-3"] },
        { new IconTooltipWithDescription("coins.name", "coins.text", "apple"), ["Coins", "They jingle."] },
        { Gear(2), ["Attack", "10", "Health", "20%", "30%"] },
        { Gear(0), ["10"] },
    };

    [Theory]
    [MemberData(nameof(Tooltips))]
    public void A_tooltip_explains_itself_and_goes(object tooltip, string[] words)
    {
        _game.Game.Loop.Post(() => _game.App.Get<ToolTipManager2>().Show(tooltip));
        _game.Run(.5);
        Assert.Subset(_game.Texts().ToHashSet(), words.ToHashSet());
        _game.Run(4);
        Assert.Empty(_game.Texts());
    }

    [Fact]
    public void A_tooltip_goes_with_the_window_of_its_button()
    {
        _game.App.Get<GameConfig>().GameItemsConfig.AddType(new(GameItemCategory.SOFT_CURRENCY, "coin", 0, false, 0, false));
        _game.Do(() => _game.Windows.Push(new BattleRewardsWindow(_game.Windows, _game.App.Get<ItemTooltipHelper>(), [new() { Name = "coin", Amount = 7 }])).Forget());
        _game.Run(.5);
        _game.Click("+7");
        _game.Run(.5);
        Assert.Contains("Coins", _game.Texts());
        _game.Do(() => _game.Windows.Pop().Forget());
        _game.Run(.7);
        Assert.Empty(_game.Texts());
    }

    static GearTooltip Gear(int others) => new(new()
    {
        MainStat = new() { Statistics = Statistics.ATTACK, Value = 10 },
        AdditionalStats = [.. Enumerable.Range(2, others)
            .Select(i => new StatisticsModification { Statistics = Statistics.HEALTH, ModificationType = ModificationType.FACTOR, Value = i * 10 })],
    });

    public void Dispose() => _game.Dispose();
}
