using Autofac;
using Thornvale.Client.Analytics;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Community;

/// <summary>Where players meet outside the game: those places of which whoever publishes the game has told an address.</summary>
public sealed class CommunityPlaces(ClientOptions options, LinkOpener links, Gamestate gamestate, ClaimPromoCodeMessage claim, AnalyticsManager analytics)
{
    /// <summary>The players' own book of knowledge.</summary>
    const string Wiki = "fandom";

    bool _isClaiming;

    public IEnumerable<string> Names => options.Places.Keys;
    public bool Has(string name) => options.Places.ContainsKey(name);

    /// <summary>The first visit is worth something.</summary>
    public bool HasGift(string name) => name == ClaimedPromotionList.PROMO_DISCORD && !_isClaiming && !gamestate.ClaimedPromotionList.DiscordClaimed;

    public async Task Visit(string name)
    {
        analytics.Send(analytics.SettingsEvents.CommunityUseEvent(name == Wiki ? "guides" : name));
        links.Open(options.Places[name], name);
        if (!HasGift(name)) return;
        _isClaiming = true;
        gamestate.GameProperties.DiscordSuggestion = true;
        analytics.Send(analytics.DiscordEvents.JoinSuggestion());
        try { await claim.SendAsync(new() { Category = ClaimedPromotionList.CATEGORY_SOCIAL, Name = ClaimedPromotionList.PROMO_DISCORD }); }
        finally { _isClaiming = false; }
    }
}

public sealed class CommunityInstaller : IFeatureModule
{
    public void Install(ContainerBuilder services) => services.Single<CommunityPlaces>();
}
