using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Window.Windows;

/// <summary>All heroes have fallen: shall they get up again for a price?</summary>
public sealed class ResumeAfterDefeatWindow(WindowStack windowStack, GameConfig config, IBattleRevives? revives) : IDisposable
{
    public enum ActionType { GIVE_UP, REVIVE }

    readonly CancellationTokenSource _cancel = new();
    string _battleId = "";

    public IReadOnlyList<RewardItem> Items { get; private set; } = [];
    public Price RevivePrice { get; private set; }

    public bool CanAfford(Price price) => revives?.CanAfford(price) == true;

    /// <summary>Before each showing.</summary>
    public void Reinitialize(BattleConfig battleConfig, string uniqueBattleId)
    {
        _battleId = uniqueBattleId;
        RevivePrice = battleConfig.Revive;
        Items = RewardsAtStake.Choose(battleConfig, config, Random.Shared);
    }

    public void GiveUp() => windowStack.PopWithResult(this, ActionType.GIVE_UP).Forget();

    public async Task Revive()
    {
        if (await revives!.Revive(_battleId, _cancel.Token)) await windowStack.PopWithResult(this, ActionType.REVIVE);
    }

    public void Dispose()
    {
        _cancel.Cancel();
        _cancel.Dispose();
    }
}
