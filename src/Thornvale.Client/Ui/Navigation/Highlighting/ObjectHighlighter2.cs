namespace Thornvale.Client.Ui.Navigation;

/// <summary>Lifts objects above everything else, so that a lesson can dim the rest, and puts them back as they were.</summary>
public sealed class ObjectHighlighter2 : Component
{
    [SceneField] int _orderBoost = 100;
    [SceneField] string _overrideSortingLayer = SortingLayers.Default;
    readonly Dictionary<SceneObject, HighlightedObject> _highlighted = [];

    public bool IsHighlighted(SceneObject sceneObject) => _highlighted.ContainsKey(sceneObject);

    /// <summary>Something that is lifted already stays as it is.</summary>
    /// <param name="inputEnabled">Whether the object takes input while it is lifted.</param>
    public void SetHighlight(SceneObject? sceneObject, bool highlighted, bool inputEnabled = false, int orderOffset = 0)
    {
        if (sceneObject == null) return;
        if (!highlighted)
        {
            if (_highlighted.Remove(sceneObject, out var lifted)) lifted.PutBack();
        }
        else if (!sceneObject.Destroyed && !IsHighlighted(sceneObject))
            _highlighted.Add(sceneObject, new(sceneObject, _overrideSortingLayer, _orderBoost + orderOffset, inputEnabled));
    }

    public bool OffersInput => Offered.Any();

    /// <summary>What the player can use of all that is lifted.</summary>
    public IEnumerable<SceneObject> Offered => _highlighted.Where(lifted => lifted.Value.TakesInput).Select(lifted => lifted.Key);

    /// <summary>Those that can be seen.</summary>
    public IEnumerable<SceneObject> GetHighlightedObjects() => _highlighted.Keys.Where(sceneObject => sceneObject.Active);
}
