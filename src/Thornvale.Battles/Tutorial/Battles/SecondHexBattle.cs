using Thornvale.Battles.Window;
using Thornvale.Combat.Rules;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>Colours against colours, whom to attack, and how to heal.</summary>
public sealed class SecondHexBattle : BaseInBattleOnboarding
{
    public static readonly string[] Grids =
    [
        """
        YPPYPPY
        YYPYPYY
        PPYRYPP
        YPRYYPY
        RRPRPRR
        """, """
        PRYPYPY
        PYYRPYY
        RYRYPYP
        YPRYRPY
        RRPRPRR
        """, """
        PYPYPYP
        PPRPYRY
        RRYPPRP
        YPRYRPP
        RRPRPRR
        """,
    ];

    public SecondHexBattle(BattleLessonServices services) : base(services) => Board = new(Grids);

    protected override async Task Play()
    {
        await After<StartTurnAction>(OfHeroes);
        Mark("ColorInfluence");
        Set(settings => settings.HideColorAffinity = settings.BlockColorAffinityWindow = false);
        using (Light("top_bar_color_affinity")) await Say("battle_show_colors_affinity.description", PositionType.MIDDLE, -200);
        Mark("SelectOpponent");
        Set(settings => settings.BlockTargetingEnemies = false);
        using (Speak("battle_select_target.description", PositionType.BOTTOM, 100))
        using (Offer("middle_enemy"))
            await After<CreatureTargeted>();
        Set(settings => settings.BlockTargetingEnemies = true);
        Mark("ChooseOpponent");
        using (Light("tiles")) await Say("battle_target_selected.description", PositionType.TOP, 190);
        await SwapInTurns("Battle2nd");

        StartTurnAction turn;
        do turn = await Before<StartTurnAction>(OfHeroes);
        while (!Battle.HeroTeam.AliveCreatures().Exists(hero => hero.Health < hero.MaxHealth));
        if (Battle.HeroTeam.AliveCreatures().Find(hero => hero.Skill is { } skill && SkillHelper.HasType(skill, SkillType.HEAL)) is not { } healer) return;
        Fill(healer, turn);
        await After<StartTurnAction>();
        Mark("HealingTutorial");
        using (Speak(OfFirstHero("battle_healing.description_2"), PositionType.BOTTOM, 500))
        using (Offer("healer_hero"))
            await After<CreatureClicked>(click => click.Creature == healer && click.GameInputEnabled);
        Mark("HealingChoseHero");
        using (Light("booster_info")) await Cast(Darken(), "first_wounded_hero");

        foreach (var move in (int[])[1, 2, 3])
        {
            Mark($"Battle2nd_ForceMove_C_{move}");
            await Swap($"battle_2_match_c_{move}");
        }
    }
}
