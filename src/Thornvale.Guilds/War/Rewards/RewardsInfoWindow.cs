namespace Thornvale.Guilds.War;

/// <summary>Tells once that wars fill chests. It answers whether the player wants to see them.</summary>
public sealed class RewardsInfoWindow(WindowStack windowStack) : IQuestion<bool>
{
    public Task Confirm() => windowStack.Answer(this, true);
    public Task Close() => windowStack.Close(this);
}
