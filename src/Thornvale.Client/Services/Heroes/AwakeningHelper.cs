using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Services.Heroes;

/// <summary>Which dust awakens heroes of which colour.</summary>
public static class AwakeningHelper
{
    static readonly (TileColor Color, Dust Dust)[] _dusts =
    [
        (TileColor.RED, Dust.STARDUST_RED), (TileColor.GREEN, Dust.STARDUST_GREEN), (TileColor.BLUE, Dust.STARDUST_BLUE),
        (TileColor.YELLOW, Dust.STARDUST_YELLOW), (TileColor.PURPLE, Dust.STARDUST_PURPLE), (TileColor.NEUTRAL, Dust.STARDUST_NEUTRAL),
    ];

    public static Dust HeroColorToStardustColor(TileColor color) =>
        _dusts.FirstOrDefault(pair => pair.Color == color, (Color: TileColor.UNDEFINED, Dust: Dust.UNDEFINED)).Dust;

    public static TileColor StardustColorToHeroColor(Dust dust) => _dusts.FirstOrDefault(pair => pair.Dust == dust).Color;

    /// <param name="dustName">An item, such as "stardust_blue_big". Its size does not matter.</param>
    public static Dust GetDustForStardust(string dustName)
    {
        int size = dustName.LastIndexOf('_');
        string kind = size < 0 ? dustName : dustName[..size];
        return Enum.GetValues<Dust>().FirstOrDefault(dust => dust != Dust.UNDEFINED && dust.ToString().Equals(kind, StringComparison.OrdinalIgnoreCase), Dust.UNDEFINED);
    }
}
