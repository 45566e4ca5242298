using Thornvale.Client.Services.Maps;
using Thornvale.Maps.HexMaps;
using Thornvale.Server.Maps;

namespace Thornvale.Maps.Tests;

static class MapsSteps
{
    extension(RunningGame game)
    {
        /// <summary>Clicks on words, and waits for what comes of it.</summary>
        public void Choose(string words)
        {
            game.Click(words);
            game.Run(1.5);
        }

        public void ChooseTile(string name, double seconds = 1)
        {
            game.Game.Input.Click(game.Shown<HexTilePresenter2>().First(tile => tile.Object.Name == name).Object);
            game.Run(seconds);
        }

        /// <summary>As if the battle had been fought.</summary>
        public void Win(string mapId, string tile, int stars = 3, int seconds = 60) =>
            game.OnServer(player => game.Server.Get<MapProgress>().Win(player, mapId, Difficulty.NORMAL, tile, stars, seconds));

        /// <summary>The next request brings what has changed on the server.</summary>
        public void Hear()
        {
            game.Do(() => game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL));
            game.Run(.5);
        }

        /// <summary>In the order in which they open.</summary>
        public string[] Battles(string mapId) =>
            [.. game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig(mapId)!.Tiles.Where(tile => tile.Type == HexMapTileConfig.FieldType.Battle)
                .OrderBy(tile => tile.ActionId).Select(tile => tile.Name)];
    }
}
