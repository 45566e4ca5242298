namespace Thornvale.Client.Tests.App;

public sealed class CommonToastsTests : IDisposable
{
    readonly RunningGame _game = new();

    public CommonToastsTests()
    {
        _game.App.Get<LocalizationManager>().ChangeLanguage("en", new Dictionary<string, string>
        {
            ["no"] = "{0} is asleep.",
            ["scroll.brannoc.shard_name"] = "Brannoc's shards",
            ["game_item.dragon_essence.name"] = "Essence",
        });
        var config = _game.App.Get<GameConfig>();
        config.CreaturesConfig.Creatures.Add(new() { CreatureConfigId = "brannoc", AppearanceId = "brannoc", Name = "Brannoc" });
        config.GameItemsConfig.Add(new(GameItemCategory.HERO, "brannoc", 0, false, 0, false));
        config.GameItemsConfig.Add(new(GameItemCategory.RESOURCE, "dragon_essence", 0, false, 0, false));
    }

    [Fact]
    public void A_claim_tells_first_what_went_to_the_inbox_and_then_what_the_player_has()
    {
        _game.Game.Loop.Post(() => _game.App.Get<ToastMessageCreator>().CreateRewardAddToast(
            new RewardItem { Name = "brannoc", Amount = 1 }, new RewardItem { Name = "dragon_essence", Amount = 150_000 },
            new RewardItem { Name = "dragon_essence", Amount = 7, SendToInbox = { Days = 3 } }));
        _game.Run(.7);
        Assert.Equal(["Waiting in your inbox: \nEssence x7", "+7"], _game.Texts());
        _game.Run(2.2);
        Assert.Equal(["You have got: Brannoc, \nEssence x150K", "+150K"], _game.Texts());
        _game.Run(3);
        Assert.Empty(_game.Texts());
    }

    [Fact]
    public void A_chest_is_told_by_what_is_in_it()
    {
        var hero = new RewardItem { Name = "brannoc", Amount = 1 };
        _game.Game.Loop.Post(() => _game.App.Get<ToastMessageCreator>().CreatePrizeAddedToast(new ChestReward { Rewards = [hero, hero] }, hero));
        _game.Run(.7);
        Assert.Equal("You have got: Brannoc, Brannoc, Brannoc", _game.Texts()[0]);
    }

    [Fact]
    public void A_click_on_prizes_closes_them()
    {
        _game.Game.Loop.Post(() => _game.App.Get<ToastMessageCreator>().CreatePrizeAddedToast(new RewardItem { Name = "brannoc", Amount = 1 }));
        _game.Run(.7);
        _game.Click("You have got: Brannoc");
        _game.Run(.5);
        Assert.Empty(_game.Texts());
    }

    [Fact]
    public void However_many_prizes_come_the_player_can_read_them_all()
    {
        var heroes = Enumerable.Repeat(new RewardItem { Name = "brannoc", Amount = 1 }, 12); // they stand in one line as long as it has room
        var heaps = Enumerable.Repeat(new RewardItem { Name = "dragon_essence", Amount = 7 }, 16);
        _game.Game.Loop.Post(() => _game.App.Get<ToastMessageCreator>().CreatePrizeAddedToast([.. heroes, .. heaps]));
        _game.Run(.7);
        var toast = _game.Shown<RewardToastPresenter>().Single();
        Assert.True(toast.RectTransform.WorldCorners.LowerLeft.Y >= _game.App.Get<ToastManager2>().Rect.WorldCorners.LowerLeft.Y - .5f);
        Assert.Equal(32, toast.RectTransform.Object.GetInChildren<Text>()!.FittedSize);
    }

    [Fact]
    public void However_many_toasts_come_none_lies_over_another()
    {
        var toasts = _game.App.Get<ToastManager2>();
        for (var i = 0; i < 20; i++)
        {
            var toast = new Toast { Description = "no", DescriptionParameters = [$"{i}"], Items = i % 3 == 0 ? [new() { Name = "dragon_essence", Amount = 2 }] : [] };
            _game.Game.Loop.Post(() => toasts.Show(toast));
            _game.Run(.1);
        }
        _game.Run(.5);
        var shown = _game.Shown<ToastPresenter2>().Select(toast => toast.RectTransform.WorldCorners).OrderBy(corners => corners.LowerLeft.Y).ToArray();
        Assert.InRange(shown.Length, 4, 19);
        Assert.All(shown.Zip(shown.Skip(1)), pair => Assert.True(pair.First.UpperLeft.Y <= pair.Second.LowerLeft.Y, $"{pair}"));
    }

    [Fact]
    public void Toasts_of_every_kind_stand_below_each_other()
    {
        var toasts = _game.App.Get<ToastManager2>();
        _game.Game.Loop.Post(() =>
        {
            toasts.Show(new Toast { Description = "no", DescriptionParameters = ["Koa"] });
            toasts.Show(new ColoredToast
            {
                Description = "no", DescriptionParameters = ["Peat"], ColorHex = "#ff0000", Items = [new() { Name = "dragon_essence", Amount = 2 }],
            });
            toasts.Show(new IconToast
            {
                Description = "no", DescriptionParameters = ["Brannoc"],
                Icon = _game.App.Get<IAssets>().Get<Sprite>("brannoc_avatar"), BackgroundIconColorHex = "gold",
            });
        });
        _game.Run(.7);
        Assert.Equal(["Koa is asleep.", "Peat is asleep.", "+2", "Brannoc is asleep."], _game.Texts());
        _game.Run(3);
        Assert.Empty(_game.Texts());

        for (var i = 0; i < 2; i++) _game.Game.Loop.Post(() => toasts.Show(new Toast { Type = ToastType.GLOW }));
        _game.Run(.7);
        var red = Palette.Find("#ff0000");
        Assert.DoesNotContain(_game.Game.Scenes[0].Root.GetAllInChildren<Image>(), image => image.Color == red); // each glow is its own
    }

    public void Dispose() => _game.Dispose();
}
