using Thornvale.Battles.Summary;
using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Sums up a run of battles. It answers whether the player wants to see their statistics.</summary>
public sealed class MBSummaryWindow(MultiBattleService run, WindowStack windowStack, SummaryServices services,
    EquipmentObtainAnalyticHelper gear, bool offerStatistics) : IQuestion<bool>
{
    public event Action? OnGearSold;

    public MultiBattleSummaryData Run { get; } = run.GetMultiBattleSummaryData();
    public bool OfferStatistics => offerStatistics;

    /// <summary>Those who have learnt something, and how much.</summary>
    public IEnumerable<(Creature Hero, int Experience)> Heroes =>
        Run.HeroChangesSummary.Select(change => (Hero: services.Heroes.GetCreature(change.Key), Experience: change.Value)).Where(entry => entry.Hero != null)!;

    public void CloseAction() => windowStack.Answer(this, false).Forget();
    public void OpenStatsAction() => windowStack.Answer(this, true).Forget();
    public Task OpenHeroDetails(Creature hero) => services.Input.ShowHero(hero, CreatureWindowLocation.MULTIBATTLE);

    public async Task OpenPrize(RewardItem prize)
    {
        if (!services.Items.IsSellableGear(prize, out _)) await services.Items.OpenItemWindowAsync(prize, CreatureWindowLocation.MULTIBATTLE);
        else if (await services.Items.OpenSellableGearWindowAsync((GearRewardItem)prize))
        {
            gear.Send([prize], offerStatistics ? "speed_battle" : "multi_battle");
            OnGearSold?.Invoke();
        }
    }
}
