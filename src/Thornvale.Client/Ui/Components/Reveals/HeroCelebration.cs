namespace Thornvale.Client.Ui.Components;

/// <summary>A hero has won a star, or has come out of a fusion: for a moment the whole screen is his.</summary>
/// <param name="hero">As he is now.</param>
public sealed class HeroCelebration(Creature hero, HeroCelebration.Occasion occasion)
{
    public enum Occasion { ASCENSION, AWAKENING, BLOOD_STAR, FUSION }

    readonly TaskCompletionSource<bool> _ended = new();

    public Creature Hero => hero;
    public Occasion For => occasion;

    /// <summary>True when it is over, or the player has seen enough; false when he has left it in another way.</summary>
    public Task<bool> Ended => _ended.Task;

    public void End(bool left = false) => _ended.TrySetResult(!left);
}
