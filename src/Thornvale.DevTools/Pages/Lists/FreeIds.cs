namespace Thornvale.DevTools;

/// <summary>Lists know their items by ids, so no two may have the same.</summary>
static class FreeIds
{
    public static int Next(Predicate<int> taken)
    {
        int id;
        do id = Random.Shared.Next(65536); while (taken(id));
        return id;
    }
}
