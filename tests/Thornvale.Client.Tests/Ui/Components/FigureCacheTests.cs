namespace Thornvale.Client.Tests.Ui.Components;

public sealed class FigureCacheTests : IDisposable
{
    readonly RunningGame _game = new();

    T Run<T>(Func<Task<T>> work)
    {
        T result = default!;
        _game.Game.Loop.Run(async () => result = await work());
        return result;
    }

    void AssertNothingIsLoaded() => Assert.DoesNotContain(_game.App.Get<AssetBundleManager>().GetStats(), bundle => bundle.Ready);

    /// <summary>As when one plays in two stories.</summary>
    [Fact]
    public void A_hero_who_went_with_his_container_comes_again_in_another_one()
    {
        var cache = _game.App.Get<GameObjectCache>();
        var hero = _game.App.Get<IAssets>().Names(typeof(FigureData)).First(_game.App.Get<AssetBundleMap>().HasPrefab);
        SceneObject[] stages = [new("first", _game.Root), new("second", _game.Root)];
        Run(() => cache.AcquireAsset(stages[0], hero));
        stages[0].Destroy();
        cache.ReleaseAsset(hero);
        Assert.Equal(stages[1], Run(() => cache.AcquireAsset(stages[1], hero))!.Parent);
    }

    [Fact]
    public void A_screen_keeps_its_last_four_heroes()
    {
        var cache = _game.App.Get<GameObjectCache>();
        string[] heroes = [.. _game.App.Get<IAssets>().Names(typeof(FigureData)).Where(_game.App.Get<AssetBundleMap>().HasPrefab).Take(5)];
        var container = new SceneObject("container", _game.Root);
        SceneObject Show(string hero) => Run(() => cache.AcquireAsset(container, hero))!;

        var first = Show(heroes[0]);
        cache.ReleaseAsset(heroes[0]);
        Assert.False(first.Active);
        Assert.Same(first, Show(heroes[0]));
        Assert.True(first.Active);

        Assert.Null(Run(() =>
        {
            var late = cache.AcquireAsset(container, heroes[1]);
            cache.ReleaseAsset(heroes[1]);
            return late;
        }));
        foreach (var hero in heroes[1..4]) Show(hero);
        Assert.False(first.Destroyed);
        cache.ReleaseAsset(heroes[0]);
        var fifth = Show(heroes[4]); // all others but the first are still on screen
        Assert.Equal((true, 4, false), (first.Destroyed, container.Children.Count, fifth.Destroyed));

        Run(async () =>
        {
            var late = cache.AcquireAsset(container, heroes[1]);
            cache.Dispose();
            await late;
            await _game.Game.Loop.Delay(1);
            return late;
        });
        Assert.Empty(container.Children);
        AssertNothingIsLoaded();
    }

    public void Dispose() => _game.Dispose();
}
