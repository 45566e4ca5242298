using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Players;

/// <summary>Asks the server whether a name may be used. It refuses what would insult or mislead others.</summary>
public sealed class NameValidationService(CommanderValidateNickMessage nick, GuildValidateNameMessage guildName, GuildWarValidateTeamNameMessage teamName)
{
    public Task<Result<bool>> CommanderValidateName(string newNick, CancellationToken cancel = default) =>
        Read(nick.DecideAsync(new() { Nick = newNick }, cancel), r => r.Accepted);
    public Task<Result<bool>> GuildValidateName(string newName, CancellationToken cancel = default) =>
        Read(guildName.DecideAsync(new() { Name = newName }, cancel), r => r.Accepted);
    public Task<Result<bool>> GuildWarValidateName(string newName, CancellationToken cancel = default) =>
        Read(teamName.DecideAsync(new() { Name = newName }, cancel), r => r.Accepted);

    static async Task<Result<bool>> Read<T>(Task<ResponseMessageResult<T>> reply, Func<T, bool> isAccepted) where T : class, new()
    {
        var answer = await reply;
        if (!answer.Success) return answer;
        return new(isAccepted(answer.Response));
    }
}
