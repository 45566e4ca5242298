namespace Thornvale.Stage;

/// <summary>The named layers of canvases, the lowest first. More can be added while the game runs.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";
    readonly List<string> _names = [Default];

    /// <summary>Adds a layer on top, or above another one. A layer that is there stays where it is.</summary>
    public void Add(string name, string? above = null)
    {
        if (_names.Contains(name)) return;
        int at = above == null ? _names.Count : _names.IndexOf(above) + 1;
        if (at == 0) throw new ArgumentException($"there is no sorting layer {above}");
        _names.Insert(at, name);
    }

    /// <summary>The place of a layer; a name that nobody added lies on top.</summary>
    public int Order(string name)
    {
        int i = _names.IndexOf(name);
        return i < 0 ? _names.Count : i;
    }
}
