using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public enum CreatureType { HERO, ENEMY, DRAGON }

/// <summary>
/// Tells all about somebody: a hero, an enemy, a titan, a dragon. What is not set does not show. <see cref="CreatureWindowManager"/>
/// opens it.
/// </summary>
public sealed class CreatureWindow(WindowStack windowStack, ToolTipManager2 toolTipManager) : SelectableModelBase, IQuestion<ConfirmWindow2.ActionType>
{
    public enum Tab { STATS, SKILLS, STATUSES }

    /// <summary>The player has chosen another tab.</summary>
    public event Action? OnChange;
    /// <summary>Also when the window opens.</summary>
    public event Action<Tab>? OnTabChange;

    public CreatureType CreatureType { get; init; }
    /// <summary>Somebody in a running battle, whose scene draws the window.</summary>
    public bool IsBattle { get; init; }
    /// <summary>The id of who is shown in a battle.</summary>
    public int BattleId { get; init; }
    public required CreatureDetails Details { get; init; }
    public IReadOnlyList<CreatureStat> Stats { get; init; } = [];
    public IReadOnlyList<CreatureSkill> Skills { get; init; } = [];
    /// <summary>Nothing outside of battles.</summary>
    public IReadOnlyList<CreatureStatus>? Statuses { get; init; }
    public CreatureVitality? Vitality { get; init; }
    /// <summary>Six places, some of them empty.</summary>
    public IReadOnlyList<Gear?> Equipment { get; init; } = [];
    /// <summary>The window offers the creature for a price.</summary>
    public CreatureOffer? Offer { get; init; }

    public Tab ActiveTab { get; private set; }
    public IEnumerable<Tab> Tabs => Enum.GetValues<Tab>().Where(Has);

    bool Has(Tab tab) => tab switch
    {
        Tab.STATS => Stats.Count > 0,
        Tab.SKILLS => Skills.Count > 0,
        _ => Statuses != null,
    };

    public override void Selected()
    {
        ActiveTab = Statuses?.Any(status => status.Turns > 0) == true ? Tab.STATUSES : Has(Tab.SKILLS) ? Tab.SKILLS : Tab.STATS;
        OnTabChange?.Invoke(ActiveTab);
        if (Offer != null) DisposeOnDeselect(Offer.WatchMarket());
    }

    public override void Deselected()
    {
        base.Deselected();
        toolTipManager.Hide();
    }

    public void PressTabButton(Tab tab)
    {
        if (tab == ActiveTab) return;
        ActiveTab = tab;
        OnChange?.Invoke();
        OnTabChange?.Invoke(tab);
    }

    /// <summary>An empty place tells nothing, nor does gear of which only the looks are known.</summary>
    public void GearClicked(Gear? gear)
    {
        if (gear is { MainStat.Value: > 0 }) toolTipManager.Show(new GearTooltip(gear));
    }

    /// <summary>Tells all about what the creature wears beside its gear.</summary>
    public Task RelicClicked(DetailCard relic) => windowStack.Ask(new GenericContentWindow(windowStack)
    {
        Title = "tooltip.relic.label", Content = relic, Option1 = ButtonConfigHelper.EmptyCancel("global.buttons.close"),
    });

    public void Close() => CloseWithResult(ConfirmWindow2.ActionType.DEFAULT_CLOSE);
    public void CloseWithResult(ConfirmWindow2.ActionType result) => windowStack.Answer(this, result).Forget();
}

/// <summary>Two buttons under somebody who can be bought.</summary>
/// <param name="refresher">Tells that the market has other goods now.</param>
public sealed class CreatureOffer(ButtonConfig confirmButton, ButtonConfig cancelButton, IComponentRefresher? refresher)
{
    public event Action? OnChange;
    public ButtonConfig ConfirmButton => confirmButton;
    public ButtonConfig CancelButton => cancelButton;

    /// <summary>What was offered before cannot be bought any more.</summary>
    public IDisposable WatchMarket()
    {
        if (refresher != null) refresher.ComponentRefreshed += TakeBack;
        return new GenericDisposable(() => { if (refresher != null) refresher.ComponentRefreshed -= TakeBack; });
    }

    void TakeBack()
    {
        confirmButton.Enabled = false;
        OnChange?.Invoke();
    }
}
