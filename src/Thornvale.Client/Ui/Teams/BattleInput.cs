using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Panels;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>What the screens before and after a battle tell when the player taps somebody or something, and why a button is off.</summary>
public sealed class BattleInput(CreatureWindowManager creatureWindows, CreatureDetailsManager creatureDetails, ItemTooltipHelper itemWindows, ToastManager2 toasts,
    Func<WebContent> createHelp, ProcessingPanelHelper processing)
{
    public const string PREPARE = CreatureWindowLocation.PREPARE_TO_BATTLE, SUMMARY = CreatureWindowLocation.BATTLE_SUMMARY;

    /// <summary>The page of the help that a screen offers.</summary>
    public WebContent CreateHelp(WebViewHelpContent content)
    {
        var help = createHelp();
        help.SetTargetContent(content);
        return help;
    }

    public Task ShowHero(Creature hero, string location) => creatureWindows.OpenPlayerHeroWindow(hero, location);
    public Task ShowDragon(DragonData dragon) => creatureWindows.OpenDragonDetailsWindow(dragon);
    public Task ShowBooster(string boosterId) => itemWindows.OpenItemWindowAsync(new GameItem { Name = boosterId, Amount = 1 }, PREPARE);

    /// <summary>An enemy whom the player has not met yet.</summary>
    public async Task<Result> ShowEnemy(CreatureDescription enemy, BattleConfig battle, string location)
    {
        var details = await processing.During(() => creatureDetails.GetCreatureDetailsAsync(new(enemy, battle.BattleKey)));
        if (details.Success) await creatureWindows.OpenBasicEnemyWindow(details.Data, location);
        return details;
    }

    /// <summary>Another player's hero.</summary>
    public Task ShowRival(SimpleHero hero, BattleType battle) => creatureWindows.OpenPvpEnemyHeroWindow(hero, CreatureWindowLocation.OfRivals(battle));

    /// <summary>An enemy out of a battle.</summary>
    public Task ShowFoughtEnemy(Creature enemy, string location) => creatureWindows.OpenBasicEnemyWindow(enemy, location);

    public void WarnCannotStart() => Warn("team_selection.pick_heroes.toast");
    public void WarnBoosterSlotBlocked() => Warn("team_selection.level_up_to_unlock_booster_slot");
    public void WarnDragonLocked() => Warn("dragon.toasts.dragon_locked");
    public void Warn(string text, params string[] parameters) => toasts.Show(new Toast { Description = text, DescriptionParameters = parameters });
}
