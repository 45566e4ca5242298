namespace Thornvale.Stage;

/// <summary>A component that sets rectangles when something in its object or below has changed.</summary>
public abstract class Arranger : Component
{
    internal int Depth;
    internal virtual bool IsStale => !Object.Settled;
    internal abstract void Arrange(int axis);
    /// <summary>Sizes that were measured before do not count any more.</summary>
    internal virtual void Forget() { }
    /// <summary>Call it when a setting changes.</summary>
    private protected void Touch() => Object?.Unsettle();

    protected override void OnEnable()
    {
        Game.LayoutPass.Add(this);
        Touch();
    }

    protected override void OnDisable() => Game.LayoutPass.Remove(this);
}
