namespace Thornvale.Client.Tests.Ui;

public class LogicRegistryTests
{
    [Fact]
    public void An_object_is_found_by_name_and_kind_until_its_scene_goes()
    {
        var registry = new LogicRegistry();
        Version first = new(1, 0), second = new(2, 0);
        var gone = registry.Register("TopBar", first);
        Assert.Same(first, registry.Get<Version>("TopBar"));
        Assert.Same(first, registry.Get<Version>());
        Assert.Null(registry.Get<string>("TopBar"));
        Assert.Null(registry.Get<Version>("topbar"));

        gone.Dispose();
        Assert.Null(registry.Get<Version>("TopBar"));
        registry.Register("TopBar", second);
        gone.Dispose();
        Assert.Same(second, registry.Get<Version>("TopBar"));
    }
}
