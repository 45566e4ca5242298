namespace Thornvale.Client.Ui.Framework;

/// <summary>A model that wants to know when it is on screen.</summary>
public interface ISelectableModel
{
    void Selected();
    void Deselected();
}

/// <summary>What is registered and started while the model is selected ends by itself when it is deselected.</summary>
public abstract class SelectableModelBase : ISelectableModel
{
    readonly List<IDisposable> _disposables = [];
    readonly CancellationTokenProvider _ctProvider = new();

    public virtual void Selected() { }

    public virtual void Deselected()
    {
        _disposables.DisposeAndClear();
        _ctProvider.Cancel();
    }

    protected void DisposeOnDeselect(IDisposable disposable) => _disposables.Add(disposable);
    protected CancellationToken CancelOnDeselect() => _ctProvider.GetCancellationToken();
}
