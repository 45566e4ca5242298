using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Social.Events;

/// <summary>One event: what brings points, how many there are, and the prizes for them.</summary>
public sealed class EventsDetailsPanel(Gamestate gamestate, GameConfig config, ClaimRewardEventMessage claimReward, UpdateAcceptedPointsEventMessage acceptPoints, QuestsService quests,
    PathOfDestinyService questTexts, ApplicationNavigation navigation, ToastMessageCreator toasts, ItemTooltipHelper itemWindows, EquipmentObtainAnalyticHelper equipment, SignalBus signals)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    /// <summary>The event as it was when the player came.</summary>
    public EventsItem Item { get; private set; } = null!;

    /// <summary>The same event now. It can be over.</summary>
    public Event Event => gamestate.EventsCollection.GetItem(Item.Id) ?? Item.Event;

    /// <summary>What the player had when he last looked.</summary>
    public float OldPoints { get; private set; }

    public IReadOnlyList<EventStep> Steps => [.. Event.SubEvents.Where(step => config.QuestsConfig.ContainsKey(step.Id)).Select(CreateStep)];

    public void Setup(EventsItem item) => (Item, OldPoints) = (item, item.Event.AcceptedPoints);

    public override void Selected()
    {
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
        var now = Event;
        acceptPoints.SendAsync(new()
        {
            EventId = now.Id, Points = now.CurrentPoints, SubEventPoints = now.SubEvents.ConvertAll(step => new UpdateAcceptedPointsEventRequest.SubEventAcceptedPoint { Id = step.Id, Points = step.CurrentPoints }),
        }).Forget();
    }

    public void Close() => navigation.GoBack();
    public void ShowReward(EventReward prize) => itemWindows.OpenItemWindowAsync(prize.Reward, CreatureWindowLocation.UNDEFINED).Forget();

    public bool IsClaimed(EventReward prize) => Event.State.RewardsClaimedForPoints.Contains(prize.Points);
    public bool CanClaim(EventReward prize) => !IsClaimed(prize) && prize.Points <= Event.CurrentPoints;

    public async Task<Result> Claim(EventReward prize)
    {
        var answer = await claimReward.SendAsync(new() { EventId = Item.Id, Index = Event.Data.Prizes.FindIndex(other => other.Points == prize.Points) });
        if (!answer.Success) return new(answer);
        toasts.CreateRewardAddToast([prize.Reward]);
        equipment.Send([prize.Reward], EquipmentObtainAnalyticHelper.From.EVENT);
        return Result.Ok;
    }

    EventStep CreateStep(SubEvent step)
    {
        var (name, parameters) = questTexts.GetQuestName(step.Id).Data;
        if (Event.Data.Battles.Length > 0)
            return Create(() => navigation.OpenBattleEvent(new() { EventId = Event.Data.EventId }));
        var (feature, target) = quests.GoToQuest(step.Id);
        return Create(feature.Length == 0 ? null : () => navigation.TryOpenFeature(feature, target, allowFallback: true));

        EventStep Create(Action? go) =>
            new(step.Id, name, parameters, (int)Math.Min(step.CurrentPoints, step.MaxPoints), (int)step.MaxPoints, (int)step.PointForComplete, go);
    }
}
