namespace Thornvale.Client.Ui.Widgets;

public enum VisualState { ACTIVE, INACTIVE, AVAILABLE, UNAVAILABLE }

/// <summary>Takes one part of a widget to the look that its layout file gives for a state.</summary>
public abstract class VisualStateChanger : Component
{
    [SceneField] float _duration = .5f;
    [SceneField(Optional = true)] Ease _ease = Eases.OutQuad;

    /// <returns>Nothing when the layout file has no look for the state.</returns>
    public abstract Tween? ChangeState(VisualState state, bool isImmediate);

    protected float Duration(bool isImmediate) => isImmediate ? 0 : _duration;
    protected T WithEase<T>(T tween) where T : Tween => tween.Ease(_ease);
}

/// <summary>Takes all parts of a widget to a state together.</summary>
public sealed class VisualStateChangerRoot : Component
{
    [SceneField] VisualStateChanger[] _visualStates = [];
    Sequence? _change;

    public Sequence ChangeState(VisualState state, bool isImmediate)
    {
        _change?.Kill(); // or it would end later, with the look of an older state
        _change = new();
        foreach (var part in _visualStates)
            if (part.ChangeState(state, isImmediate) is { } tween) _change.Insert(0, tween);
        return _change;
    }
}
