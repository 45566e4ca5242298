namespace Thornvale.Core.Model.Config;

// How each kind of map draws its tiles. The campaign's tiles are the others' scaled by 1.2.

public static class HexMapConfigExtensions
{
    public static int GetHexWidth(this HexMapConfig map) => 307;

    public static int GetHexHeight(this HexMapConfig map) => 293;

    public static string GetHexTemplate(this HexMapConfig map) => "HexTileDefault";

    public static string GetDefaultHexName(this HexMapConfig map) => "Temperate_Plains_1";
}

public static class LobbyMapConfigExtensions
{
    public static int GetHexWidth(this LobbyMapConfig map) => 256;

    public static int GetHexHeight(this LobbyMapConfig map) => 244;

    public static string GetHexTemplate(this LobbyMapConfig map) => "LobbyMapDecorTile";

    public static string GetDefaultHexName(this LobbyMapConfig map) => "Temperate_Plains_1";
}

public static class PortalWorldMapConfigExtensions
{
    public static int GetHexWidth(this PortalWorldMapConfig map) => 256;

    public static int GetHexHeight(this PortalWorldMapConfig map) => 244;

    public static string GetHexTemplate(this PortalWorldMapConfig map) => "PortalMapDecorTile";

    public static string GetDefaultHexName(this PortalWorldMapConfig map) => "Temperate_Plains_1";
}

public static class GuildWarMapConfigExtensions
{
    public static int GetHexWidth(this GuildWarMapConfig map) => 256;

    public static int GetHexHeight(this GuildWarMapConfig map) => 244;

    public static string GetHexTemplate(this GuildWarMapConfig map) => "GuildWarMapTile";

    public static string GetDefaultHexName(this GuildWarMapConfig map) => "Temperate_Plains_1";
}
