using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Makes the map of the lobby from a drawing in letters.</summary>
static class LobbyReader
{
    const char Sea = '.';

    public static void Read(JObject json, LobbyMapConfig lobby)
    {
        var file = WorldFiles.Create<LobbyFile>(json);
        lobby.CenterHexName = file.Features[file.Center].Name;
        foreach (var (sign, axial) in RegionReader.ReadMap(file.Map).Where(place => place.Sign != Sea))
        {
            if (!file.Features.TryGetValue(sign, out var tile))
                tile = new() { Name = $"{file.Scenery[sign]}_{axial.Q}_{axial.R}", Sprite = $"lobby_{file.Scenery[sign]}", HideOverlays = true };
            tile.Axial = axial;
            if (!tile.HideOverlays) tile.Details.Add(new() { Sprite = $"feature_{tile.Name}" });
            lobby.Tiles.Add(tile);
        }
    }

    sealed class LobbyFile
    {
        public char Center { get; set; }
        public string[] Map { get; set; } = [];
        public Dictionary<char, LobbyMapTileConfig> Features { get; set; } = [];

        /// <summary>The names of pictures.</summary>
        public Dictionary<char, string> Scenery { get; set; } = [];
    }
}
