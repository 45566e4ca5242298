using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells why a hero can't be chosen.</summary>
public sealed class HeroLocks(WindowStack windowStack, ToastManager2 toasts, ApplicationNavigation navigation)
{
    public Task Explain(CapturingFeature reason)
    {
        if (reason == CapturingFeature.TRAINING_ARENA) return OfferArena();
        // The card and the team above it show those already.
        if (reason is not (CapturingFeature.TEAM_FULL or CapturingFeature.HERO_DUPLICATE)) toasts.Show(new Toast { Description = Words(reason) });
        return Task.CompletedTask;
    }

    /// <summary>Whether all of a team can fight. Somebody may have begun to train since he was chosen; then the player is told who.</summary>
    public async Task<bool> AreFree(IEnumerable<Creature> team)
    {
        if (team.FirstOrDefault(hero => hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA)) is not { } trainee) return true;
        await OfferArena("arena.unavailable_window.team", LocalizationHelper.CreatureName(trainee.CreatureConfigId));
        return false;
    }

    /// <summary>The player may end the training there.</summary>
    public Task OfferArena(ArenaSceneParameters? parameters = null) => OfferArena("arena.unavailable_window.conent", "", parameters);

    async Task OfferArena(string message, string heroName, ArenaSceneParameters? parameters = null)
    {
        var question = ConfirmWindow2.Create(windowStack, "arena.unavailable_window.label", message,
            ButtonConfigHelper.EmptyCancel("arena.unavailable_window.cancel"), ButtonConfigHelper.Ok("arena.unavailable_window.remove"));
        question.MessageParameters = [heroName];
        if (await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2) navigation.OpenArena(parameters);
    }

    /// <summary>The key of a sentence.</summary>
    public static string Words(CapturingFeature reason) => reason switch
    {
        CapturingFeature.HERO_LOCKED => "toast.hero_locked",
        CapturingFeature.PVP_DEFENDER => "toast.hero_locked_by_pvp",
        CapturingFeature.GUILD_WAR_TEAM => "guild_war.add_team.already_selected_toast",
        CapturingFeature.GUILD_WAR_ATTACK => "guild_war.team_selection.hero_already_used",
        CapturingFeature.GUILD_WAR_ATTACK_LIMIT => "guild_war.add_team.heroes_limit",
        CapturingFeature.BATTLE_RULES => "toast.hero_not_allowed",
        _ => "toast.hero_unavailable",
    };
}
