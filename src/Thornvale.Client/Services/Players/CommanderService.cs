namespace Thornvale.Client.Services.Players;

/// <summary>The player's own name and portrait.</summary>
public sealed class CommanderService(Gamestate gamestate, CommanderSetNickMessage commanderSetNickMessage, CommanderSetAvatarMessage commanderSetAvatarMessage)
{
    public string GetPlayerName() => gamestate.Commander.Nick;

    /// <summary>The state has the new name afterwards, if the server accepts it.</summary>
    public async Task<Result> ChangeName(string newNick, CancellationToken cancel = default)
    {
        var answer = await commanderSetNickMessage.DecideAsync(new() { Nick = newNick }, cancel);
        return answer is { Success: true, Response.Accepted: false } ? new Result("NAME_REFUSED", "error.name_refused", -1) : answer;
    }

    public async Task<Result> ChangeAvatar(int avatarId) => await commanderSetAvatarMessage.DecideAsync(new() { AvatarId = avatarId });
}
