namespace Thornvale.Server.Players;

/// <summary>Energy and the like come back one by one.</summary>
sealed class Refills(GameWorld world) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        var (items, regenerators) = (player.State.GameItems, player.State.Regenerators);
        foreach (var (name, refill) in world.Economy.Refills)
        {
            if (regenerators.GetMaxAmountOfRegeneratedGameItem(name) != refill.Amount || regenerators.GetRegeneratedGameItemTime(name) != refill.Seconds)
                player.Change(s => s.Regenerators).SetRegenerators(
                [
                    .. regenerators.Where(other => other.GameItemName != name),
                    new() { GameItemName = name, RegenerationMaxAmount = refill.Amount, RegenerationSeconds = refill.Seconds, LastUsedTimestamp = player.Now },
                ]);
            if (!items.Any(item => item.Name == name)) player.Change(s => s.GameItems).Add(name, 0);
            if (regenerators.Any(timer => timer.GameItemName == name && timer.LastUsedTimestamp > player.Now))
                player.Change(s => s.Regenerators).Start(name, player.Now); // the computer's clock was wrong
            if (!regenerators.Refill(items.First(item => item.Name == name), player.Now)) continue;
            player.Change(nameof(Gamestate.GameItems));
            player.Change(nameof(Gamestate.Regenerators));
        }
    }
}
