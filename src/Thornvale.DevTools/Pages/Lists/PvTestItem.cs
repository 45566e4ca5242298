namespace Thornvale.DevTools;

/// <param name="Group">Its colour.</param>
public sealed record PvTestItem(int Id, string Data, int Group);
