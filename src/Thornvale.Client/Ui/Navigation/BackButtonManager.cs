using System.Globalization;
using System.Text;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Decides what going back does: handlers by priority, and the history of features and their inner states to return to.</summary>
public class BackButtonManager
{
    readonly List<Description> _handlers = new(16);
    readonly Stack<RestorePoint> _stack = new();
    readonly Stack<Action> _priorityStack = new();
    RestorePoint _restorePoint;

    /// <param name="Handler">True when it has dealt with the key.</param>
    readonly record struct Description(int Priority, Func<bool> Handler);

    /// <param name="RestoreAction">Restores an inner state of the feature when it is already current.</param>
    /// <param name="TryRestoreAction">The same, but may refuse.</param>
    /// <param name="ProtectedParameters">Only protected parameters may replace these.</param>
    public readonly record struct RestorePoint(string? Feature, object? Parameters = null, Action? RestoreAction = null,
        Func<bool>? TryRestoreAction = null, bool ProtectedParameters = false);

    public event Action<string?, object?>? ActiveFeatureChanged;

    public bool HasActions => _stack.Count > 0 || _priorityStack.Count > 0;

    public IDisposable RegisterHandler(Func<bool> handler, int priority)
    {
        var description = new Description(priority, handler);
        var at = _handlers.FindIndex(other => other.Priority > priority);
        _handlers.Insert(at < 0 ? _handlers.Count : at, description);
        return new GenericDisposable(() => _handlers.Remove(description));
    }

    public void BackButtonClicked()
    {
        // A handler may unregister itself or others while it runs.
        foreach (var description in _handlers.AsEnumerable().Reverse().ToArray())
            if (description.Handler()) return;
    }

    /// <summary>Where the player is now, with what leads there again from elsewhere. A screen says it, too, when he turns to another of its tabs.</summary>
    public void SetActiveFeature(string feature, object? parameters, bool protectedParameters = false)
    {
        Remember(feature, parameters, protectedParameters);
        Announce(feature, parameters);
    }

    /// <summary>The same while a curtain still hides him from all who follow him.</summary>
    public void Remember(string feature, object? parameters, bool protectedParameters = false)
    {
        if (feature != _restorePoint.Feature)
            _restorePoint = new(feature, parameters, ProtectedParameters: protectedParameters);
        else if (protectedParameters || !_restorePoint.ProtectedParameters)
            _restorePoint = _restorePoint with { Parameters = parameters, ProtectedParameters = protectedParameters, TryRestoreAction = null };
    }

    public string? GetActiveFeature() => _restorePoint.Feature;
    /// <summary>Another one as soon as the player has gone back or on.</summary>
    public (string? Feature, int Steps) Place => (_restorePoint.Feature, _stack.Count);
    public object? GetActiveParameters() => _restorePoint.Parameters;
    public void SetRestoreAction(Action? action) => _restorePoint = _restorePoint with { RestoreAction = action };
    public void ClearActiveFeature() => _restorePoint = default;

    /// <summary>Tells all who follow him.</summary>
    public void Announce(string? feature, object? parameters) => ActiveFeatureChanged?.Invoke(feature, parameters);

    public void PushActiveFeature() => PushActiveFeature(_restorePoint.Parameters);

    public void PushActiveFeature(object? parameters)
    {
        if (!string.IsNullOrEmpty(_restorePoint.Feature)) _stack.Push(_restorePoint);
        _restorePoint = new(_restorePoint.Feature, parameters);
        Announce(_restorePoint.Feature, parameters);
    }

    /// <summary>The player opens something inside a feature.</summary>
    /// <param name="parameters">Lead there, also from elsewhere.</param>
    /// <param name="show">Leads by them from inside, and back to where he is now. It does so at once: he may go on before all has moved.</param>
    public Task GoOn(object? parameters, Func<object?, Task> show)
    {
        var here = _restorePoint.Parameters;
        SetRestoreAction(() => show(here).Forget());
        PushActiveFeature(parameters);
        return show(parameters);
    }

    /// <summary>The player has come to another place inside a feature. Its parameters lead there from elsewhere.</summary>
    /// <param name="restore">Leads there from inside.</param>
    /// <param name="isFirst">From there he leaves the feature.</param>
    /// <param name="isStep">Going back leads to where he was before.</param>
    public void ArriveAt(string feature, object? parameters, Action restore, bool isFirst, bool isStep = false)
    {
        if (isStep) PushActiveFeature();
        SetActiveFeature(feature, parameters);
        SetRestoreAction(restore);
        if (isFirst) ResetCurrentFeature();
    }

    public void PushRestoreAction(Action action) => _stack.Push(_restorePoint with { RestoreAction = action });
    public void PushRestoreAction(Func<bool> action) => _stack.Push(_restorePoint with { TryRestoreAction = action });
    public void PushRestorePoint(RestorePoint point) => _stack.Push(point);

    public void RemoveRestoreAction(Action action)
    {
        if (_stack.All(point => point.RestoreAction != action)) return;
        var kept = _stack.Where(point => point.RestoreAction != action).Reverse().ToArray();
        _stack.Clear();
        foreach (var point in kept) _stack.Push(point);
    }

    public RestorePoint Peek() => _stack.TryPeek(out var point) ? point : default;
    public RestorePoint Pop() => _stack.Pop();
    public void Reset() => _stack.Clear();
    public void ResetCurrentFeature() => PopFeature(_restorePoint.Feature);

    bool PopFeature(string? feature)
    {
        var before = _stack.Count;
        while (_stack.TryPeek(out var point) && point.Feature == feature) _stack.Pop();
        return _stack.Count < before;
    }

    public void PushPriorityAction(Action action) => _priorityStack.Push(action);
    public Action? PopPriorityAction() => _priorityStack.TryPop(out var action) ? action : null;

    public void GetDebugLog(StringBuilder text)
    {
        var culture = CultureInfo.InvariantCulture;
        text.Append(culture, $"PriorityStack Count: {_priorityStack.Count}\n\nHANDLERS:\n");
        foreach (var (priority, handler) in _handlers.AsEnumerable().Reverse())
            text.Append(culture, $"[{priority,4}] {handler.Method.DeclaringType?.Name}::{handler.Method.Name}\n");
        text.Append(culture, $"\nCurrent RestorePoint: {_restorePoint.Feature}\n    > params: {_restorePoint.Parameters ?? "null"}\n");
        AppendActions(_restorePoint);
        text.Append("\nSTACK:\n");
        foreach (var (index, point) in _stack.Index())
        {
            text.Append(culture, $"- #{index}: {point.Feature}\n    > params: {point.Parameters ?? "null"}");
            AppendActions(point);
            text.Append('\n');
        }

        void AppendActions(RestorePoint point)
        {
            if (point.RestoreAction != null) text.Append("\n    > RestoreAction On");
            if (point.TryRestoreAction != null) text.Append("\n    > TryRestoreAction On");
        }
    }
}
