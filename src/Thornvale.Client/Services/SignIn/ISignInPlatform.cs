namespace Thornvale.Client.Services.SignIn;

/// <summary>Whom a sign-in service has recognised, and the token that proves it.</summary>
public sealed record SignedInUser(string UserId, string Name, string Token, string Email = "");

/// <summary>The outcome of a sign-in: a user, an error, or neither when the player changed his mind.</summary>
public readonly record struct SignInAnswer(SignedInUser? User, string Error = "");

/// <summary>The part of an outside sign-in service that runs on the player's computer.</summary>
public interface ISignInPlatform
{
    /// <summary>Whether the service can be reached from here at all.</summary>
    bool Available { get; }
    /// <summary>Signed in, perhaps since an earlier run.</summary>
    SignedInUser? User { get; }

    Task<SignInAnswer> SignIn(CancellationToken cancel);
    void SignOut();
}
