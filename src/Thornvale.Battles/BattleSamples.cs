using Thornvale.Battles.Result;
using Thornvale.Battles.Window.Windows;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles;

[GallerySamples]
static class BattleSamples
{
    public static BattleResultPanel Victory() => new(BattleType.HEX_MAP, BattleStatus.WON, stars: 2, onCompleted: null);
    public static BattleResultPanel Defeat() => new(BattleType.HEX_MAP, BattleStatus.LOSS, stars: 0, onCompleted: null);
    public static QueueWindow2 QueueWindow(QueueWindow2 window) => window;
    public static ColorAffinityWindow2 ColorAffinityWindow(ColorAffinityWindow2 window) => window;
    public static TitanRageInfoWindow TitanRageWindow(WindowStack windows) =>
        new(windows, "battlefield.rage_window.title", "battlefield.rage_window.description");

    public static GameplaySettingsWindow GameplaySettingsWindow(GameplaySettingsWindow window)
    {
        window.Setup(allowSurrender: true, () => true, _ => { }, _ => { });
        return window;
    }

    public static ResumeAfterDefeatWindow ResumeAfterDefeatWindow(ResumeAfterDefeatWindow window, GameConfig config)
    {
        window.Reinitialize(config.BattleActionsConfig.Configs[0], "sample");
        return window;
    }
}
