namespace Thornvale.Client.Ui.Kit;

/// <summary>
/// A piece of the kit that shows a few values. They can come from a layout file, before its parts are there, or later from code:
/// each setter calls <see cref="Refresh"/>, which waits until the piece is ready.
/// </summary>
public abstract class KitPiece : Component
{
    bool _ready;

    protected override void Awake()
    {
        _ready = true;
        Show();
    }

    protected void Refresh()
    {
        if (_ready) Show();
    }

    /// <summary>Brings the parts in line with the values.</summary>
    protected abstract void Show();
}
