using Thornvale.Battles.Window;
using Thornvale.Combat.Rules;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>Potions.</summary>
public sealed class FourthHexBattle : BaseInBattleOnboarding
{
    readonly bool _restoreAutoplay;

    /// <param name="restoreAutoplay">The player lets such battles play by themselves.</param>
    public FourthHexBattle(BattleLessonServices services, bool restoreAutoplay) : base(services)
    {
        _restoreAutoplay = restoreAutoplay;
        Settings = new() { BlockAutoplay = true, HideSwapTileHints = true, Music = BattlefieldMusic.TUTORIAL };
    }

    protected override async Task Play()
    {
        try { await UsePotion(); }
        finally
        {
            Set(settings => settings.BlockAutoplay = settings.HideSwapTileHints = false);
            if (_restoreAutoplay) Screen.EnableAutoplay.NotifyChange();
        }
    }

    async Task UsePotion()
    {
        var turn = await Before<StartTurnAction>(OfHeroes);
        var potion = Battle.HeroTeam.Boosters.FirstOrDefault(booster => booster.SkillReady && booster.Skill!.Config.Type == SkillType.MANA);
        var thirsty = Battle.HeroTeam.AliveCreatures().FindLast(hero =>
            !hero.HasFullMana() && SkillTargetingHandler.CastsAtOnce(hero, Battle.HeroTeam, Battle.EnemyTeam));
        if (potion == null || thirsty == null)
        {
            GiveUp("no potion, or nobody to drink it");
            return;
        }
        // It fills the rest.
        var gain = potion.Skill!.Config is ManaSkillConfig mana ? (int)MathF.Round(mana.ManaFactor * ManaSkillInvoker.MAX_MANA) : 20;
        Fill(thirsty, turn, ManaSkillInvoker.MAX_MANA - gain);
        await After<StartTurnAction>();
        Mark("Potions");
        using (Speak(OfFirstHero("battle_show_boosters_panel.description"), PositionType.TOP, -200))
        using (Offer("first_mana_booster"))
            await After<BoosterClicked>();
        Mark("UsePotions");
        using (Light("booster_info")) await Cast(Darken(), "hero_with_highest_mana_not_full");
        Mark("UseSkill");
        await Cast(Darken());
    }
}
