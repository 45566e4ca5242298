namespace Thornvale.Arena.Dragons;

/// <summary>Shows what missions pay, and what they would pay with the pass. It answers whether the player takes it now.</summary>
public sealed class FinishTavernMissionWindow(WindowStack windowStack, TavernPass pass, ItemTooltipHelper items, SignalBus signals,
    IReadOnlyList<RewardItem> basePrizes, IReadOnlyList<RewardItem> passPrizes)
    : SelectableModelBase, IQuestion<bool>, IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<RewardItem> BasePrizes => basePrizes;
    public IReadOnlyList<RewardItem> PassPrizes => passPrizes;
    public bool PassActive => pass.Active;

    public override void Selected() => DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));

    public void Finish() => windowStack.Answer(this, true).Forget();
    public void Close() => windowStack.Answer(this, false).Forget();
    public Task BuyPass() => pass.Buy();
    public Task ShowPrize(RewardItem prize) => items.OpenItemWindowAsync(prize, CreatureWindowLocation.DRAGONS_TAVERN);

    /// <summary>What only the pass brings leads to it.</summary>
    public Task ShowPassPrize(RewardItem prize) => pass.CanBuy ? pass.Buy() : ShowPrize(prize);
}
