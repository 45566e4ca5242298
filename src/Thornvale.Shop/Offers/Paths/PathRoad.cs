namespace Thornvale.Shop.Offers.Paths;

/// <summary>The way from one step to the next.</summary>
public sealed class PathRoad : Component
{
    [SceneField] Image _line = null!;
    [SceneField] ImageFromUrl _picture = null!;

    /// <param name="picture">The address of its own one; empty for a line.</param>
    public void Show(bool open, string picture)
    {
        _line.Object.SetActive(picture.Length == 0);
        _line.Alpha = open ? 1 : .6f;
        _picture.Show(picture);
    }
}
