/*
 * Builds the event for viewing the mixer or mixing in it. The configured items hold the amounts of
 * one batch, so the totals are multiplied out: 3 batches of 20 in and 5 out give 60 and 15, with
 * Quantity 3.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Mixing one resource into another.</summary>
public sealed class MixerEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME_PREPARATION)
{
    public enum MixerAction { View, Mix }
    public enum MixerTab { Dust_mixer, Dust_converter, Dragon_mixer }

    /// <param name="configInputItem">Of one batch, like what comes out.</param>
    public AnalyticsEvent MixerEvent(MixerAction action, MixerTab tab, SimpleGameItem configInputItem, SimpleGameItem configOutputItem,
        int batches) =>
        CreateEvent("mixer").AddParam("Action", action).AddParam("Tab", tab).AddParam("Item_input", configInputItem.Name)
            .AddParam("Input_amount", batches * configInputItem.Amount).AddParam("Item_output", configOutputItem.Name)
            .AddParam("Output_amount", batches * configOutputItem.Amount).AddParam("Quantity", batches);
}
