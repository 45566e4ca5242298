using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.App;

public sealed record TermsOfServiceParameters
{
    public Action? TermsAccepted { get; set; }
}

public sealed class TermsOfServiceFeatureEntry() : UnlinkedFeatureEntry(ApplicationFeatures.TERMS_OF_SERVICE, "TermsOfService");

/// <summary>The first screen of the first start. Only accepting leads on.</summary>
public sealed class TermsOfService2(Game game, ApplicationNavigation applicationNavigation, ExclusivePanelManager panels, TermsOfServicePanel panel)
    : NavigationElementBase
{
    IDisposable? _backBlock;

    public override NavigationManager.LoaderMode StartUpLoader(string? previousFeature) => NavigationManager.LoaderMode.NONE;

    public override Task StartUp(object? parameters)
    {
        _backBlock = applicationNavigation.BlockGoBack();
        panel.OnAccept = (parameters as TermsOfServiceParameters)?.TermsAccepted;
        game.QuitRequested += panel.DiscardTerms;
        return panels.SwitchTo(panel);
    }

    public override Task TearDown()
    {
        _backBlock?.Dispose();
        panel.OnAccept = null;
        game.QuitRequested -= panel.DiscardTerms;
        return Task.CompletedTask;
    }
}

public sealed class TermsOfServicePanel(TermsOfServiceManager termsOfServiceManager, AnalyticsManager analytics, LinkOpener links)
{
    public Action? OnAccept { get; set; }

    public void Shown() => Report(TosAction.View);

    public void AcceptTerms()
    {
        Report(TosAction.Accept);
        termsOfServiceManager.AcceptTerms();
        OnAccept?.Invoke();
    }

    /// <summary>Whoever closes the game here has refused.</summary>
    public void DiscardTerms() => Report(TosAction.Close_app);

    public void OpenLink(string url)
    {
        Report(TosAction.Link);
        links.Open(url, "terms_of_service");
    }

    void Report(TosAction action) => analytics.Send(analytics.GamePreparationEvents.TosEvent(action, "start_game"));
}
