namespace Thornvale.Core.Model.Config;

public class ResourcesWithStarsConfig : List<ResourceWithStarsConfig>
{
    public ResourceWithStarsConfig? GetConfigByName(string name) => Find(item => item.Name == name);
}

public class ResourceWithStarsConfig
{
    public string Name { get; set; } = "";
    public int Stars { get; set; }
}
