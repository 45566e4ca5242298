using Thornvale.Core.Net.Messages;

namespace Thornvale.Battles.Window.Windows;

/// <summary>All heroes have fallen: shall they get up again for a price?</summary>
public sealed class ResumeAfterDefeatWindow(WindowStack windowStack, GameConfig config, AnalyticsManager analytics, BattleRevives revives)
    : IDisposable, IQuestion<ResumeAfterDefeatWindow.ActionType>
{
    public enum ActionType { GIVE_UP, REVIVE }

    readonly CancellationTokenSource _cancel = new();
    string _battleId = "";

    public IReadOnlyList<RewardItem> Items { get; private set; } = [];
    public Price RevivePrice { get; private set; }

    public bool CanAfford(Price price) => revives.CanAfford(price);

    /// <summary>Before each showing.</summary>
    public void Reinitialize(BattleConfig battleConfig, string uniqueBattleId)
    {
        _battleId = uniqueBattleId;
        RevivePrice = battleConfig.Revive;
        Items = RewardsAtStake.Choose(battleConfig, config, Random.Shared);
        Report("View");
    }

    public void GiveUp()
    {
        Report("Give_up");
        windowStack.Answer(this, ActionType.GIVE_UP).Forget();
    }

    public async Task<MessageResult> Revive()
    {
        Report("Resume");
        var paid = await revives.Revive(_battleId, _cancel.Token);
        if (paid.Success) await windowStack.Answer(this, ActionType.REVIVE);
        return paid;
    }

    void Report(string action) => analytics.Send(analytics.GameEvents.ResumeAfterDefeatPopupEvent(action, _battleId));

    public void Dispose()
    {
        _cancel.Cancel();
        _cancel.Dispose();
    }
}
