namespace Thornvale.Client.Ui.Navigation;

/// <summary>An object that is lifted above the others, and how it was before.</summary>
sealed class HighlightedObject
{
    readonly SceneObject _object;
    readonly List<(Canvas Part, string Layer, int Order)> _parts;
    readonly Canvas? _canvasCreated;
    readonly CanvasGroup? _canvasGroupCreated;
    readonly bool _overrideSorting, _interactable, _blocksRaycasts, _inputEnabled;

    public HighlightedObject(SceneObject sceneObject, string layer, int raise, bool inputEnabled)
    {
        (_object, _inputEnabled) = (sceneObject, inputEnabled);
        sceneObject.SetActive(true);

        // Whatever below it has a place of its own in the order moves along.
        _parts = [.. sceneObject.GetAllInChildren<Canvas>(includeInactive: true).Select(part => (part, part.SortingLayer, part.SortingOrder))];
        foreach (var (part, _, order) in _parts) (part.SortingLayer, part.SortingOrder) = (layer, order + raise);
        if (sceneObject.Get<Canvas>() == null)
            _canvasCreated = sceneObject.Add(new Canvas { SortingLayer = layer, SortingOrder = raise, OverrideSorting = true });
        else if (sceneObject.Get<Canvas>() is { } canvas) (_overrideSorting, canvas.OverrideSorting) = (canvas.OverrideSorting, true);

        if (sceneObject.Get<CanvasGroup>() is { } group) (_interactable, _blocksRaycasts) = (group.Interactable, group.BlocksRaycasts);
        else group = _canvasGroupCreated = sceneObject.Add(new CanvasGroup { IgnoreParentGroups = true });
        group.Interactable = group.BlocksRaycasts = inputEnabled;
    }

    public bool TakesInput => _inputEnabled && _object.Active &&
        (_object.GetAllInChildren<Control>() is var controls && !controls.Any() || controls.Any(control => control.Interactable));

    public void PutBack()
    {
        if (_object.Destroyed) return;
        foreach (var (part, layer, order) in _parts) (part.SortingLayer, part.SortingOrder) = (layer, order);
        if (_canvasCreated != null) _object.Remove(_canvasCreated);
        else if (_object.Get<Canvas>() is { } canvas) canvas.OverrideSorting = _overrideSorting;
        if (_canvasGroupCreated != null) _object.Remove(_canvasGroupCreated);
        else if (_object.Get<CanvasGroup>() is { } group) (group.Interactable, group.BlocksRaycasts) = (_interactable, _blocksRaycasts);
    }
}
