namespace Thornvale.Core.Model.State;

public class Dragon(int id, string dragonConfigId, int level)
{
    public int Id { get; set; } = id;
    public string DragonConfigId { get; set; } = dragonConfigId;
    public int Level { get; set; } = level;
}

public class DragonCollection : Collection<int, Dragon>
{
    public Dragon? DragonWithConfigId(string configId) => AllItemsEnumerable.FirstOrDefault(dragon => dragon.DragonConfigId == configId);
}
