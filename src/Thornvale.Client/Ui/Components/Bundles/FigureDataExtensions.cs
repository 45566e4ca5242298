namespace Thornvale.Client.Ui.Components;

static class FigureDataExtensions
{
    /// <summary>A new object with the figure on it.</summary>
    public static SceneObject Instantiate(this FigureData data, string name, SceneObject? parent = null)
    {
        var instance = new SceneObject(name, parent);
        instance.Add<Figure>().Data = data;
        return instance;
    }
}
