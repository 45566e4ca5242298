using Thornvale.Altar.Summoning;
using Thornvale.Client.Contracts.Altar;

namespace Thornvale.Altar.Tests.Summoning;

/// <summary>What a player does at the altar.</summary>
static class AltarSteps
{
    public static Summon Summon(this RunningGame game) => game.App.Get<Summon>();
    public static int Owned(this RunningGame game, string item) => game.App.Get<Gamestate>().GameItems.GetAmount(item);

    public static void Give(this RunningGame game, string item, int amount)
    {
        game.OnServer(player => player.Change(s => s.GameItems).Add(item, amount));
        game.Do(() => game.App.Get<Gamestate>().GameItems.Add(item, amount));
    }

    /// <param name="sign">What tells that the player has arrived.</param>
    public static void OpenAltar(this RunningGame game, AltarSceneParameters? parameters = null, string sign = "Bronze Scroll")
    {
        game.Do(() => game.App.Get<ApplicationNavigation>().OpenAltar(parameters));
        game.Until(() => game.Texts().Contains(sign));
        game.Run(1);
    }

    /// <summary>Clicks a button of the altar, and waits until everybody who comes stands there.</summary>
    public static void Summon(this RunningGame game, string button)
    {
        game.Click(button);
        game.Run(.1);
        game.Until(() => game.Summon().IsIdle);
        game.Run(.5);
    }
}
