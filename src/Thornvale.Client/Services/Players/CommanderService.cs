using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Players;

/// <summary>The player's own name.</summary>
public sealed class CommanderService(Gamestate gamestate, CommanderSetNickMessage commanderSetNickMessage)
{
    public string GetPlayerName() => gamestate.Commander.Nick;

    /// <summary>The state has the new name afterwards, if the server accepts it.</summary>
    public async Task<Result> ChangeName(string newNick, CancellationToken cancel = default) => new(await commanderSetNickMessage.SendAsync(new() { Nick = newNick }, cancel));
}
