using Thornvale.Client.Services.Push;

namespace Thornvale.Client.Analytics;

/// <summary>It hears of purchases with money from the shop itself.</summary>
public sealed class FirebaseTracker(IFirebaseService firebase) : PlatformTracker(new()
{
    TutorialCompleted = "tutorial_complete",
    LevelUp = "level_up_player",
    Level = "level",
    SpentCredits = "spend_virtual_currency",
    Checkout = "begin_checkout",
    Cancelled = "remove_from_cart",
    PurchaseParameters = [("Type", "content_type"), ("Item_Id", "content"), ("Currency", "currency"), ("Price", "price")],
    DefaultCurrency = "undefined",
})
{
    protected override void Log(string name, List<KeyValuePair<string, object?>> parameters, float? sum = null) =>
        firebase.LogEvent(name, parameters.Select(parameter => KeyValuePair.Create(parameter.Key, parameter.Value switch
        {
            int number => (long)number,
            float number => (double)number,
            null => throw new ArgumentException($"{name}: {parameter.Key} has no value"),
            var value => (object)PropertyText.Of(value),
        })));
}
