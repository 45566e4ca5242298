namespace Thornvale.Client.Tests.Ui;

public class PresenterTests
{
    readonly Layers _layers = new();

    [Fact]
    public void A_presenter_takes_its_parts_and_slots_along()
    {
        var (part, tab) = (_layers.Note("part"), _layers.Note("tab"));
        var owner = _layers.New<OwnerPresenter>();
        owner.Setup(part, _layers.New<NotePresenter>(), _layers.Get<ExclusivePanelManager>(), tab);
        owner.Initialize();
        owner.Bind(_layers.Note("owner"));
        owner.Activate();
        Assert.Equal("owner bound, part selected, part bound, tab selected, tab bound, part active, tab active", _layers.Happened());

        var bound = owner.Bound;
        owner.Deactivate();
        owner.Unbind();
        Assert.Equal("part inactive, tab inactive, tab deselected, tab unbound, part deselected, part unbound, owner unbound, owner's subscription ended",
            _layers.Happened());
        Assert.True(bound.IsCancellationRequested);
        Assert.False(owner.Bound.IsCancellationRequested);
        Assert.Throws<InvalidCastException>(() => owner.Bind("text"));
    }

    [Fact]
    public void A_guarded_presenter_comes_before_the_one_for_all_others()
    {
        var map = _layers.Get<WindowStack>().PresenterMap;
        IPresenter guarded = _layers.New<NotePresenter>(), general = _layers.New<NotePresenter>();
        var registered = map.Register<OtherNote>(guarded, note => note.Name == "special");
        map.Register<OtherNote>(general);
        OtherNote special = new("special", _layers.Log), other = new("other", _layers.Log);
        Assert.Equal([guarded, general], [map.CreatePresenter(special), map.CreatePresenter(other)]);
        registered.Dispose();
        Assert.Same(general, map.CreatePresenter(special));
    }

    sealed class OtherNote(string name, List<string> log) : Note(name, log);
}
