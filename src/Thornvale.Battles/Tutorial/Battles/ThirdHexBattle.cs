using Thornvale.Battles.Window;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>Whose turn comes next, and battles that play by themselves.</summary>
public sealed class ThirdHexBattle : BaseInBattleOnboarding
{
    public ThirdHexBattle(BattleLessonServices services) : base(services) => Settings = new() { ForgetsAutoplay = true, HideSwapTileHints = true };

    protected override async Task Play()
    {
        await After<StartTurnAction>(OfHeroes);
        Mark("Queue");
        using (Light("top_bar_attack_queue")) await Say("battle_queue.description_2", PositionType.MIDDLE, 0);
        Mark("AutoBattle");
        using (Speak("auto.description", PositionType.MIDDLE, 0))
        using (Offer("autoplay"))
            await After<AutoplayClicked>();
        Set(settings => settings.HideSwapTileHints = false);
    }
}
