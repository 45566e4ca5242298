namespace Thornvale.Stage.Tests;

public sealed class PooledItem : Component { }

public sealed class PoolTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("pool").FullName;
    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void Items_are_made_once_and_wait_inactive_in_their_home()
    {
        File.WriteAllText(Path.Combine(_folder, "Item.xml"), "<PooledItem/>");
        var templates = new Templates(null, typeof(PoolTests).Assembly);
        templates.AddFolder(_folder);
        var root = new Game().NewScene("test").Root;
        SceneObject home = new("home", root), list = new("list", root);
        int made = 0;
        var pool = new Pool<PooledItem>(templates.Get("Item"), home, created: _ => made++);
        pool.Prepare(2);
        PooledItem a = pool.Take(list), b = pool.Take(list), c = pool.Take(list);
        Assert.Equal((3, 3, true), (made, list.Children.Count, a.ActiveAndEnabled));

        pool.Return(a);
        pool.Return(b);
        pool.Return(b);
        Assert.Equal(2, pool.Free);
        Assert.Equal((2, false), (home.Children.Count, a.ActiveAndEnabled));
        b.Object.Destroy();
        Assert.Same(a, pool.Take(list)); // the destroyed one is passed over
        c.Object.Destroy();
        pool.Return(c);
        Assert.NotSame(c, pool.Take(list));
        Assert.Equal(4, made);
        home.Destroy();
        pool.Return(a);
        Assert.True(a.Object.Destroyed);
    }
}
