using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>Leads a lesson on the map of a region.</summary>
public abstract class HexMapHandler(DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics) : IOnboardingHandler<HexScene>
{
    protected DialogPanelHelper Dialogs => dialogs;
    protected OnboardingAnalyticsHelper Analytics => analytics;

    public abstract void Begin(IOnboarding onboarding, HexScene scene);
    public abstract void End();

    public virtual void HexClicked(string hexName) { }

    /// <returns>Whether the lesson leads the battle itself.</returns>
    public virtual bool StartBattle(string mapId, Difficulty difficulty, string hexName) => false;
}
