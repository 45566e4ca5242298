using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Events;

[GallerySamples]
static class EventsSamples
{
    public static EventsDetailsPanel EventDetails(EventsDetailsPanel panel, LocalizationManager texts)
    {
        panel.Setup(new(new()
        {
            CurrentPoints = 550, AcceptedPoints = 200,
            State = new() { Status = EventState.EventCurrentState.STARTED, RewardsClaimedForPoints = [100] },
            Data = new()
            {
                Name = "Hammer Day", Description = "Whatever you hit today counts.", BannerUrl = "bundle://smith_card", MaxPoints = 1000,
                Prizes = [.. new[] { 100, 280, 460, 620, 800, 1000 }.Select(points => new EventReward { Points = points, Reward = new() { Name = "gold", Amount = points / 20 } })],
            },
        }, texts));
        return panel;
    }
}
