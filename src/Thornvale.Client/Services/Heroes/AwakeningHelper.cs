namespace Thornvale.Client.Services.Heroes;

/// <summary>Which dust awakens heroes of which colour.</summary>
public static class AwakeningHelper
{
    /// <param name="dustName">An item, such as "stardust_blue_big". Its size does not matter.</param>
    public static Dust GetDustForStardust(string dustName)
    {
        int size = dustName.LastIndexOf('_');
        string kind = size < 0 ? dustName : dustName[..size];
        return Enum.GetValues<Dust>()
            .FirstOrDefault(dust => dust != Dust.UNDEFINED && dust.ToString().Equals(kind, StringComparison.OrdinalIgnoreCase), Dust.UNDEFINED);
    }
}
