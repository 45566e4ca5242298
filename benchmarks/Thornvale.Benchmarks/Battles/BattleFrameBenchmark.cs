using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.Window;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.State;
using Thornvale.Stage;

namespace Thornvale.Benchmarks.Battles;

/// <summary>
/// The heaviest moment of a campaign battle: all heroes and their dragon use their skills, and the board collapses. Half of the frames should take less than
/// 8 ms, and 95 of 100 less than 16.
/// </summary>
public class BattleFrameBenchmark : GameFrames
{
    protected override void Prepare()
    {
        var (navigation, mode) = (Game.App.Get<ApplicationNavigation>(), Game.App.Get<CampaignBattleMode>());
        Game.Do(() => navigation.StartCampaignBattle(new() { HexMapId = "silverhorn", HexTileName = "silverhorn_1", MapDifficulty = Difficulty.NORMAL }));
        Game.Until(() => mode.Run != null && !Game.App.Get<NavigationManager>().InTransition);
        Game.Do(() => mode.StartBattle(mode.Run!.Team).Forget());
        while (Game.Panels.ActivePanel is not GenericBattlefieldPanel { GameInput.Active: true }) DrawFrame();
        var battle = (GenericBattlefieldPanel)Game.Panels.ActivePanel;
        foreach (var hero in battle.Battlefield.HeroTeam.AllCreatures()) hero.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.Battlefield.HeroTeam.Dragon?.SetMana(ManaSkillInvoker.MAX_MANA);
        battle.ToggleAutoPlay(true);
    }
}
