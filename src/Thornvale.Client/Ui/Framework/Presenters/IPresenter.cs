namespace Thornvale.Client.Ui.Framework;

/// <summary>Draws one model at a time. Layers drive presenters through this alone and never know their model types.</summary>
public interface IPresenter
{
    /// <summary>Whether the presenter is on screen; setting it shows or hides at once, without animation.</summary>
    bool Visible { get; set; }
    RectTransform RectTransform { get; }

    /// <param name="previous">What stood on screen before in the same layer.</param>
    Task Show(IPresenter? previous, CancellationToken cancel);
    /// <param name="next">What replaces this presenter.</param>
    Task Hide(IPresenter? next, CancellationToken cancel);

    /// <summary>Once for each instance, before its first bind.</summary>
    void Initialize();
    /// <summary>Once, when the instance is discarded.</summary>
    void Destroy();

    void Bind(object? model);
    void Unbind();

    /// <summary>From here on the presenter takes input and runs its live updates.</summary>
    void Activate();
    void Deactivate();
}

/// <summary>Follows the life of the presenter that owns it, and gets its data elsewhere.</summary>
public interface IDataPresenter
{
    void Activate();
    void Deactivate();
    void Bind();
    void Unbind();
}

public interface IPresenterFactory
{
    IPresenter CreatePresenter();
    void DestroyPresenter(IPresenter presenter);
}
