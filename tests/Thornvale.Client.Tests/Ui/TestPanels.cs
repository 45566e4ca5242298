namespace Thornvale.Client.Tests.Ui;

/// <summary>A model that writes down what happens to it, together with its presenter.</summary>
class Note(string name, List<string> log) : SelectableModelBase
{
    public string Name => name;
    public List<string> Log => log;
    public Action? WhenSelected { get; set; }
    public override void Selected() { log.Add($"{name} selected"); WhenSelected?.Invoke(); }
    public override void Deselected() { log.Add($"{name} deselected"); base.Deselected(); }
}

sealed class Question(List<string> log) : Note("question", log), IQuestion<int>;

/// <summary>Its animations take a tenth of a second.</summary>
class NotePresenter : PanelBase<Note>
{
    public bool Fails { get; set; }
    protected override void BindModel() => Model.Log.Add($"{Model.Name} bound");
    protected override void UnbindModel() => Model.Log.Add($"{Model.Name} unbound");
    public override void Activate() { base.Activate(); Model.Log.Add($"{Model.Name} active"); }
    public override void Deactivate() { base.Deactivate(); Model.Log.Add($"{Model.Name} inactive"); }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        if (Fails) throw new InvalidOperationException("broken");
        await Game.Loop.Delay(.1, cancel);
        await base.Show(previous, cancel);
    }

    public override async Task Hide(IPresenter? next, CancellationToken cancel)
    {
        await Game.Loop.Delay(.1, cancel);
        await base.Hide(next, cancel);
    }
}

sealed class QuestionPresenter : NotePresenter;

/// <summary>Has another presenter for a part of its model, and a slot with a panel of its own choice.</summary>
sealed class OwnerPresenter : PanelBase<Note>
{
    Note _part = null!, _tab = null!;
    IPresenter _partPresenter = null!;
    ExclusivePanelManager _slot = null!;

    public CancellationToken Bound => CancelOnUnbind();

    public void Setup(Note part, IPresenter partPresenter, ExclusivePanelManager slot, Note tab) =>
        (_part, _partPresenter, _slot, _tab) = (part, partPresenter, slot, tab);

    public override void Initialize()
    {
        RegisterPresenter(_ => _part, _partPresenter);
        RegisterDataPresenter(_slot);
    }

    protected override void BindModel()
    {
        Model.Log.Add("owner bound");
        var log = Model.Log;
        DisposeOnUnbind(new GenericDisposable(() => log.Add("owner's subscription ended")));
        _slot.SwitchTo(_tab).Forget();
    }

    protected override void UnbindModel() => Model.Log.Add("owner unbound");
}
