using Newtonsoft.Json.Linq;
using Thornvale.Battles.Window;
using Thornvale.Client.Ui.Settings;

namespace Thornvale.Battles.Tests.Window;

public sealed class BattleAnalyticsTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_battle_reports_what_the_player_did_in_it()
    {
        using (var game = new RunningGame(developer: new(true, _folder)))
        {
            var mode = new TestMediator();
            var battle = game.Start(mode);
            foreach (var explain in (Action[])[battle.OpenQueuePopupAction, battle.OpenColorAffinityAction, battle.ShowSettingsAction])
            {
                game.Do(explain);
                game.Run(1);
                if (explain == battle.ShowSettingsAction) game.Game.Input.Click(game.Shown<SettingsToggle>().ElementAt(2).Object); // the strength of tiles
                game.Game.Input.GoBack();
                game.Run(1);
            }
            var hud = game.Shown<BattleHud>().Single();
            game.Game.Input.Click(hud.SpeedUp.Object);
            game.Game.Input.Click(hud.AutoPlay.Object);
            game.Until(() => mode.Finished, limit: 1200);
        }

        var events = File.ReadLines(Path.Combine(_folder, "events.log")).Select(line => JObject.Parse(line[line.IndexOf('{')..])).ToArray();
        Assert.Equal(
        [
            "tooltip battlefield_queue_window", "tooltip battlefield_color_rules_window", "settings BattlefieldScene", "setting_use chevrons Off",
            "speed 2", "setting_use speedUp On", "setting_use autoplay On",
        ], events.Select(sent => string.Join(' ', ((string[])["Event_name", "Tooltip_type", "Option", "Switch", "Level", "Source"])
            .Where(key => key != "Source" || sent["Option"] == null).Select(key => sent[key]).OfType<JValue>())));
    }
}
