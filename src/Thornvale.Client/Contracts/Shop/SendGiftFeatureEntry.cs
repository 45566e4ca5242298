using System.Globalization;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Contracts.Shop;

public sealed class SendGiftFeatureEntry() : FeatureEntryBase(ApplicationFeatures.GIFTS_SENDING)
{
    /// <summary>GiftsSending?ReceiverId=2</summary>
    public override bool ResolveParameters(IReadOnlyList<string> path, IReadOnlyList<NavigationManager.Parameter> parameters, out object? parsedParameters)
    {
        var isKnown = int.TryParse(parameters.Find("ReceiverId"), CultureInfo.InvariantCulture, out var receiver);
        parsedParameters = isKnown ? new GiftsSendingSceneParameters { ReceiverId = receiver } : new LinkProblem("Missing or invalid 'ReceiverId' parameter");
        return isKnown;
    }
}
