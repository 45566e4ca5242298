using Thornvale.Battles.Modes;
using Thornvale.Battles.MultiBattle;
using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Summary;

/// <summary>What a battle has brought, and where the player goes from here.</summary>
public sealed class BattleSummaryPanel(BattleMode mode, BattleRun run, BattleResults results, SummaryServices services, MBBattleSummaryOverlay? nextBattle = null) : SelectableModelBase
{
    public BattleRun Run => run;
    public BattleResults Results => results;
    public MBBattleSummaryOverlay? NextBattle => nextBattle;
    public bool IsWon => results.Result == BattleStatus.WON;

    /// <summary>Only the first time: whoever comes back finds all as it was.</summary>
    public bool PlayAnimation { get; } = !results.AlreadySeen;
    public bool CanRetry => mode.CanStartBattle(run.Team);

    /// <summary>A prize was sold.</summary>
    public event Action? OnGearSold;

    public override void Selected()
    {
        base.Selected();
        results.AlreadySeen = true;
        services.Sounds.PlayMusic(Music.None);
    }

    public override void Deselected()
    {
        services.ToolTips.Hide();
        base.Deselected();
    }

    public Creature? Find(int heroId) => services.Heroes.GetCreature(heroId);
    public Task Continue() => mode.Continue();
    public Task Retry() => mode.Retry();
    public Task EditTeam() => mode.EditTeam();
    public Task ShowRules() => mode.ShowRules();
    public Task ShowStats() => mode.ShowStats();
    public Task ShowHero(Creature hero) => services.Input.ShowHero(hero, BattleInput.SUMMARY);

    /// <summary>Tells about a prize. Gear can be sold at once.</summary>
    public async Task OpenPrize(RewardItem prize)
    {
        if (!services.Items.IsSellableGear(prize, out var gear))
        {
            await services.Items.OpenItemWindowAsync(prize, BattleInput.SUMMARY);
            return;
        }
        Report(GamePreparationEvents.SellAfterBattleAction.View);
        var sold = await services.Items.OpenSellableGearWindowAsync((GearRewardItem)prize);
        Report(sold ? GamePreparationEvents.SellAfterBattleAction.Sell : GamePreparationEvents.SellAfterBattleAction.Keep);
        if (sold) OnGearSold?.Invoke();

        void Report(GamePreparationEvents.SellAfterBattleAction action) => services.Analytics.Send(services.Analytics.GamePreparationEvents.SellAfterPopup(action,
            $"{gear.Set}_{gear.SlotType}", 0, gear.Rarity, gear.Stars, "after_battle", gear.Id, EquipmentObtainAnalyticHelper.From.Battle(run.Config.BattleType, run.Difficulty), false));
    }
}
