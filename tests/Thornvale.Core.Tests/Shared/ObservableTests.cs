using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class ObservableTests
{
    readonly List<string> _heard = [];

    [Fact]
    public void A_subscription_that_ends_meanwhile_still_hears_this_time_and_leaves_its_twin_alone()
    {
        var observable = new Observable();
        IDisposable? first = null;
        void Listen()
        {
            _heard.Add("call");
            first!.Dispose();
        }
        first = observable.Subscribe(Listen);
        observable.Subscribe(Listen);

        observable.NotifyChange();
        observable.NotifyChange();

        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void A_set_tells_only_what_really_came_and_went()
    {
        var set = new ObservableSet<string>();
        set.Add("a");
        set.Subscribe(added => _heard.Add("+" + string.Concat(added)), removed => _heard.Add("-" + string.Concat(removed)));

        set.AddRange(["a", "b", "c"]);
        set.AddRange(["a"]);
        set.RemoveRange(["a", "x"]);

        Assert.Equal(["+bc", "-a"], _heard);
    }
}
