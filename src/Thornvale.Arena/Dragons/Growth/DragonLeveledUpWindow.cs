namespace Thornvale.Arena.Dragons;

/// <summary>Shows what a meal has made of a dragon.</summary>
public sealed class DragonLeveledUpWindow(WindowStack windowStack, DragonData oldDragon, DragonData dragon) : IQuestion<bool>
{
    public DragonData OldDragon => oldDragon;
    public DragonData Dragon => dragon;

    public Task Close() => windowStack.Answer(this, true);
}
