using Thornvale.Battles.Window;
using Thornvale.Core.Model.Config;
using static Thornvale.Client.Ui.Panels.SimpleDialogPanel;

namespace Thornvale.Battles.Tutorial;

/// <summary>Potions. Afterwards the player has everything that a battle offers.</summary>
public sealed class FourthHexBattle : BaseInBattleOnboarding
{
    readonly bool _restoreAutoplay;

    /// <param name="restoreAutoplay">The player lets such battles play by themselves.</param>
    public FourthHexBattle(BattleLessonServices services, bool restoreAutoplay) : base(services)
    {
        _restoreAutoplay = restoreAutoplay;
        Settings.BlockAutoplay = true;
        Settings.BlockTargetingEnemies = Settings.HideAttackQueue = Settings.HideWaveCounter = Settings.HideTurnCounter = false;
        Settings.HideColorAffinity = Settings.HideAutoplay = Settings.HideSpeedUp = Settings.HideSwapTileHints = false;
    }

    protected override async Task Play()
    {
        await UsePotion();
        Set(settings => settings.BlockAutoplay = false);
        if (_restoreAutoplay) Screen.EnableAutoplay.NotifyChange();
    }

    async Task UsePotion()
    {
        if (Battle.HeroTeam.Boosters.FirstOrDefault(booster => booster.SkillReady && booster.Skill!.Config.Type == SkillType.MANA) is not { } potion) return;
        StartTurnAction turn;
        CreatureBattleState? thirsty;
        do turn = await Before<StartTurnAction>(OfHeroes);
        while ((thirsty = Battle.HeroTeam.AliveCreatures().FindLast(hero => !hero.HasFullMana() && hero.Skill is { RequireAttackerTarget: false })) == null);
        // It fills the rest.
        var gain = potion.Skill!.Config is ManaSkillConfig mana ? (int)MathF.Round(mana.ManaFactor * ManaSkillInvoker.MAX_MANA) : 20;
        Fill(thirsty, turn, ManaSkillInvoker.MAX_MANA - gain);
        await After<StartTurnAction>();
        Mark("Potions");
        Set(settings => settings.BoosterPanelVisibility = BoosterPanelVisibility.DISPLAY_NON_EMPTY);
        using (Speak(OfFirstHero("battle_show_boosters_panel.description"), PositionType.TOP, -200))
        using (Offer("first_mana_booster"))
            await After<BoosterClicked>();
        Mark("UsePotions");
        using (Light("booster_info")) await Cast(Darken(), "hero_with_highest_mana_not_full");
        Mark("UseSkill");
        await Cast(Darken());
    }
}
