using Thornvale.Combat.Rules;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>The dragon's skill, power gems and combos.</summary>
public sealed class FirstHexBattle : BaseInBattleOnboarding
{
    public FirstHexBattle(BattleLessonServices services) : base(services)
    {
        Board = new("""
            YRGRYGR
            GPBRGPB
            BGPBBPR
            GYBRYGR
            GRRBRRB
            """, """
            YGYGGYR
            GYBRBGB
            GRBRYPR
            YYPPGPR
            GYBRPGB
            """);
        Settings.HidePlayerDragon = true;
    }

    protected override async Task Play()
    {
        var turn = await Before<StartTurnAction>(OfHeroes);
        if (Battle.HeroTeam.Dragon is { } dragon) ManaSystem.ApplyMana(dragon, ManaSkillInvoker.MAX_MANA, ManaChangeType.TUTORIAL, turn.Changes);
        Set(settings => settings.HidePlayerDragon = false);
        await After<StartTurnAction>();
        Mark("DragonSkill");
        await Cast(Speak("battle_dragon_skill.description_2", PositionType.MIDDLE, -50), "player_dragon");

        Mark("PowerGem_FirstMove");
        await Swap("create_power_gem_1", SpeakAbove("battle_match_first_power_gem.description"));
        Mark("PowerGem_SecondMove");
        await Swap("create_power_gem_2");
        Mark("MoveDiagonally");
        await Swap("create_power_gem_3", SpeakAbove("battle_match_third_power_gem.description"));

        await After<StartTurnAction>(OfEnemies);
        Mark("EnemyRound");
        await EnemySwap(new(1, 3), new(1, 4));
        await EnemySwap(new(5, 3), new(5, 4));
        await EnemySwap(new(6, 3), new(6, 4));

        await After<StartTurnAction>(OfHeroes);
        Mark("PowerGemUse");
        await Swap("use_power_gem_1", SpeakAbove("battle_use_first_power_gem.description"));
        Mark("UseSecondPowerGem");
        await Swap("use_power_gem_2");
        Mark("UseThirdPowerGem");
        await Swap("use_power_gem_3");

        // all tiles have fallen, and what the combo adds is seen right after the words
        await Before<BoardAttackBattlefieldAction>(attack => attack.Attacker.Team == BattleTeam.HEROES);
        Mark("Combo");
        using (Light("combo_panel")) await Say(OfFirstHero("battle_combo_panel.description"), PositionType.BOTTOM, 100);
    }

    /// <summary>The board stays free for the swap.</summary>
    IDisposable SpeakAbove(string words) => Speak(words, PositionType.TOP, -200, dim: 0);
}
