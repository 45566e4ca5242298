namespace Thornvale.Stage;

/// <summary>Makes what shows the items of a <see cref="RecycledList"/>, and takes it back.</summary>
public interface IListViews
{
    /// <summary>A view for an item that came into sight, new or used before. The list places it.</summary>
    RectTransform Show(object item);
    /// <summary>The list was given anew, and the item under this key may be another one.</summary>
    void Refresh(RectTransform view, object before, object now);
    /// <summary>The item is out of sight, or gone.</summary>
    void Release(RectTransform view, object item);
}
