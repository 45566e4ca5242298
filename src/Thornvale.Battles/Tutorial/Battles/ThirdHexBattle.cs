using Thornvale.Battles.Window;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>Whose turn comes next, and battles that play by themselves.</summary>
public sealed class ThirdHexBattle : BaseInBattleOnboarding
{
    public ThirdHexBattle(BattleLessonServices services) : base(services)
    {
        Board = new(SecondHexBattle.Grids.Select(grid => grid.Replace('Y', 'G').Replace('R', 'B')));
        Settings = new() { BlockAutoplay = true, ForgetsAutoplay = true, HideSwapTileHints = true, Music = BattlefieldMusic.TUTORIAL };
    }

    protected override async Task Play()
    {
        await After<StartTurnAction>(OfHeroes);
        Mark("Queue");
        using (Light("top_bar_attack_queue")) await Say("battle_queue.description_2", PositionType.MIDDLE, 0);
        await SwapInTurns("Battle3rd");

        await After<StartTurnAction>(OfHeroes);
        Mark("AutoBattle");
        Set(settings => settings.BlockAutoplay = false);
        using (Speak("auto.description", PositionType.MIDDLE, 0))
        using (Offer("autoplay"))
            await After<AutoplayClicked>();
        Set(settings => settings.HideSwapTileHints = false);
    }
}
