namespace Thornvale.Client.Services.Promotions.Videos;

/// <summary>Whether a film can be watched in one place now. Who has it is told as long as he likes.</summary>
public sealed class RewardedVideoOfferTracker
{
    public event Action<bool>? AvailabilityChanged;

    public bool IsOfferAvailable
    {
        get;
        internal set
        {
            if (field == value) return;
            field = value;
            AvailabilityChanged?.Invoke(value);
        }
    }
}
