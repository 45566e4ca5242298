namespace Thornvale.Core.Net.Rest;

/// <summary>The player's account, as far as calls in his name need it.</summary>
public interface IUserAccount
{
    int UserId { get; }
    string? AuthToken { get; }
}
