using Thornvale.Client.Analytics;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

/// <summary>The choice of the trap that lies under a squad. Nothing counts before the player saves it.</summary>
public sealed class TrapSelectorPanel(GuildWarService war, GuildWarsFeature feature, ApplicationNavigation navigation, ToastManager2 toasts, AnalyticsManager analytics) : SelectableModelBase, IWarPanel, IChanges
{
    string _teamId = "", _before = "";

    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.ADD_TRAP;
    public bool IsFullScreen => true;

    /// <summary>Empty for none.</summary>
    public string Chosen { get; private set; } = "";
    public string SquadName => war.GetTeamData(_teamId)?.Name ?? "";
    public IReadOnlyList<Trap> AllTraps => war.GetTraps();
    public bool HasAnyTraps => AllTraps.Any(trap => GetAmount(trap) > 0);
    public bool CanSave => Chosen != _before;

    /// <param name="parameters">The squad's id.</param>
    public void Setup(object? parameters)
    {
        _teamId = parameters as string ?? "";
        Chosen = _before = war.GetTeamData(_teamId) is { } team ? war.GetTrapId(team, war.GetTeamState(_teamId)) : "";
    }

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(war.SubscribeForChanges(() => OnChange?.Invoke()));
        if (!HasAnyTraps) analytics.Send(analytics.GuildWarEvents.MoreTraps(war.CurrentWarId, GuildWarEvents.MoreTrapAction.VIEW, war.GetUsedTrapsCount()));
        OnChange?.Invoke();
    }

    /// <summary>How many this squad may choose from; the one that it has chosen is its own.</summary>
    public int GetAmount(Trap trap) => war.GetPossibleToUseTrapCount(trap, _teamId);

    /// <summary>A tap on the chosen one takes it up again.</summary>
    public void Choose(Trap trap)
    {
        if (trap.Name != Chosen && GetAmount(trap) < 1)
        {
            toasts.Show(new Toast { Description = "guild_war.trap_selection.not_enough_traps.toast" });
            return;
        }
        Chosen = trap.Name == Chosen ? "" : trap.Name;
        OnChange?.Invoke();
    }

    public async Task<Result> Save()
    {
        var saved = Chosen == "" ? await war.RemoveTrap(_teamId) : await war.PlaceTrap(Chosen, _teamId);
        if (saved.Success) await navigation.GoBackAsync();
        return saved;
    }

    public Task OpenShop()
    {
        analytics.Send(analytics.GuildWarEvents.MoreTraps(war.CurrentWarId, GuildWarEvents.MoreTrapAction.GO_TO_SHOP, war.GetUsedTrapsCount()));
        return feature.Open(GuildWarsFeaturePanel.SHOP);
    }

    public void GoBack() => navigation.GoBack();
}
