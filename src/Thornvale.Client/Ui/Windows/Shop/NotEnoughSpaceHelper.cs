using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Warns before a prize finds no place.</summary>
public sealed class NotEnoughSpaceHelper(WindowStack windowStack, Gamestate gamestate, LocalizationManager texts, AnalyticsManager analytics)
{
    int Count => gamestate.GearCollection.AllNotUsedGears.Count();

    /// <summary>Below 0 when he has more than that.</summary>
    public int FreePlacesForGear => gamestate.GearCollection.Capacity - Count;

    /// <summary>Whether the player goes into a battle, also when what he finds there has no place.</summary>
    public async Task<bool> MayFight(Price cost, Action makeRoom)
    {
        if (FreePlacesForGear > 0) return true;
        var answer = await ShowFullGearCollectionWindowAsync(cost);
        if (answer == ConfirmWindow2.ActionType.OPTION_1) makeRoom();
        return answer == ConfirmWindow2.ActionType.OPTION_2;
    }

    /// <summary>Before a battle whose gear would be lost.</summary>
    /// <returns>OPTION_1: the player makes room first; OPTION_2: he fights all the same.</returns>
    public async Task<ConfirmWindow2.ActionType> ShowFullGearCollectionWindowAsync(Price cost)
    {
        void Report(GamePreparationEvents.ArtifactStorageFullAction action) =>
            analytics.Send(analytics.GamePreparationEvents.ArtifactStorageFullPopup(action, false));
        Report(GamePreparationEvents.ArtifactStorageFullAction.View);
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "teamselection.full_gear_collection_window.title",
            Content = Full("teamselection.full_gear_collection_window.header", "library_gear_icon", Count, gamestate.GearCollection.Capacity,
                texts.GetText("teamselection.full_gear_collection_window.description")),
            Option1 = ButtonConfigHelper.Default("teamselection.full_gear_collection_window.open_collection.button"),
            Option2 = new() { Label = "teamselection.button_fight", Price = cost.Cost, Currency = cost.CurrencyItem },
        });
        if (answer == ConfirmWindow2.ActionType.OPTION_1) Report(GamePreparationEvents.ArtifactStorageFullAction.Go_to_artifacts);
        if (answer == ConfirmWindow2.ActionType.OPTION_2) Report(GamePreparationEvents.ArtifactStorageFullAction.Fight);
        return answer;
    }

    /// <summary>A place that is full, for a window of a feature's own.</summary>
    /// <param name="name">A key.</param>
    public DetailCard Full(string name, string picture, int count, int capacity, string description = "") =>
        new(name) { Look = new(picture), Note = texts.FormatAsScope(count, capacity), Description = description };
}
