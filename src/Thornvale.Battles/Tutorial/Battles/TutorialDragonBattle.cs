using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>The first battle of all, against the dragon: swaps, moves, and the skills of heroes.</summary>
public sealed class TutorialDragonBattle : BaseInBattleOnboarding
{
    public TutorialDragonBattle(BattleLessonServices services) : base(services)
    {
        Board = new("""
            PBRGRPR
            YPBYGBY
            PGRPRPY
            BBYRGBG
            YGPYBPY
            """, """
            GBRRPPR
            YYRGRBB
            RGBYGPY
            BBYPGBR
            YGPYBPG
            """);
        Settings.HidePlayerDragon = true;
        Settings.Music = BattlefieldMusic.NONE;
    }

    protected override async Task Play()
    {
        Mark("DragonAnimation");
        var turn = await Before<StartTurnAction>(OfHeroes);
        foreach (var enemy in Battle.EnemyTeam.AliveCreatures()) Fill(enemy, turn);
        await After<StartTurnAction>();
        Mark("PlayerFirstTurn");
        using (Light("hero_turn")) await Say("battle_hero_move.description_2", PositionType.MIDDLE, -125);
        Mark("MatchFirstMove");
        await Swap("match_gem_1", Speak("battle_match_first_move.description_2", PositionType.MIDDLE, 300, dim: 0));
        Mark("MovesCounter");
        using (Light("moves_counter")) await Say("battle_moves_counter.description", PositionType.BOTTOM, 325);
        Mark("MatchSecondMove");
        await Swap("match_gem_2");
        Mark("MatchThirdMove");
        await Swap("match_gem_3");

        await Before<StartTurnAction>(OfEnemies);
        Mark("Opponent_TurnStart");
        foreach (var move in (string[])["First", "Second", "Third"])
        {
            await Before<IBattleFieldAction>(IsMove);
            Mark($"Opponent_Match{move}Move");
        }

        turn = await Before<StartTurnAction>(OfHeroes);
        foreach (var hero in Battle.HeroTeam.AliveCreatures()) Fill(hero, turn);
        await After<StartTurnAction>();
        Mark("HeroSkill");
        await Cast(Speak("battle_hero_skill.description", PositionType.BOTTOM, 500));
        for (var skill = 2; Battle.EnemyTeam.HasAliveCreature() && Battle.HeroTeam.AliveCreatures().Exists(hero => hero.SkillReady); skill++)
        {
            Mark($"HeroSkill_{skill}");
            await Cast(Darken());
        }
    }
}
