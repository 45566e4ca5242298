using System.Globalization;

namespace Thornvale.Client.Analytics;

/// <summary>
/// Tells an outside service of the few events that concern it, in its own words. All services share one table, and each has
/// an adapter with its calls and with the names that it has laid down itself.
/// </summary>
public abstract class PlatformTracker(PlatformNames names) : IAnalyticsTracker
{
    internal const string HardCurrency = "Hard_currency";

    public virtual void Send(AnalyticsEvent analyticsEvent)
    {
        var name = analyticsEvent.Name;
        switch (name)
        {
            case "tutorial_completed": Log(names.TutorialCompleted, []); break;
            case "level_up_player": Log(names.LevelUp, Parameters(analyticsEvent, ("Level", names.Level))); break;
            case "buy": SendPurchase(analyticsEvent); break;
            case "mixer": SendMixer(analyticsEvent); break;
            case "path_rewards": SendPathUnlock(analyticsEvent); break;
            case var _ when PlatformEvents.ByName.TryGetValue(name, out var known):
                if (known.Concerns(analyticsEvent)) Log(known.Name, Parameters(analyticsEvent, known.Parameters));
                break;
            case var _ when name.StartsWith("finished_event_", StringComparison.Ordinal): Log(name, []); break;
        }
        if (analyticsEvent.Category == EventCategories.CRM) Log(name, []);
    }

    /// <param name="sum">What the event was worth.</param>
    protected abstract void Log(string name, List<KeyValuePair<string, object?>> parameters, float? sum = null);

    void SendPurchase(AnalyticsEvent analyticsEvent)
    {
        float? price = float.TryParse(analyticsEvent.GetText("Price"), NumberStyles.Currency, CultureInfo.InvariantCulture, out var parsed) ? parsed : null;
        var paidWithCredits = analyticsEvent.GetText("Currency", names.DefaultCurrency) == HardCurrency;
        var (name, sum) = (paidWithCredits, analyticsEvent.GetText("Status")) switch
        {
            (true, "SUCCESS") when price > 0 => (names.SpentCredits, price),
            (false, "SUCCESS") => (names.Purchase, price),
            (false, "CONFIRMED_BY_USER") => (names.Checkout, null),
            (false, "CANCELLED" or "PURCHASING_UNAVAILABLE") => (names.Cancelled, null),
            _ => (null, null),
        };
        if (name != null) Log(name, Parameters(analyticsEvent, names.PurchaseParameters), sum);
    }

    void SendMixer(AnalyticsEvent analyticsEvent)
    {
        if (analyticsEvent.GetText("Action") != $"{MixerEvents.MixerAction.Mix}") return;
        var parameters = Parameters(analyticsEvent, ("Tab", "tab"), ("Item_input", "item_input"), ("Input_amount", "input_amount"),
            ("Item_output", "item_output"), ("Output_amount", "output_amount"));
        parameters.Add(new("action", "mix"));
        Log(analyticsEvent.GetText("Tab") switch
        {
            "Dust_converter" or "Dust_mixer" => "stardust_mixer",
            "Dragon_mixer" => "dragon_mixer",
            _ => "mixer",
        }, parameters);
    }

    /// <summary>Each step is a parameter of its own.</summary>
    void SendPathUnlock(AnalyticsEvent analyticsEvent)
    {
        if (analyticsEvent.GetText("Action") == "Buy")
            Log("path_rewards", Parameters(analyticsEvent, ("Action", "Buy"), ("Step", analyticsEvent.GetText("Step"))));
    }

    static List<KeyValuePair<string, object?>> Parameters(AnalyticsEvent analyticsEvent, params (string Property, string Parameter)[] map) =>
        [.. map.Where(entry => analyticsEvent.Properties.ContainsKey(entry.Property))
            .Select(entry => KeyValuePair.Create(entry.Parameter, analyticsEvent.Properties[entry.Property]))];
}
