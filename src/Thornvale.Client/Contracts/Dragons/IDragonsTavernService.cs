namespace Thornvale.Client.Contracts.Dragons;

/// <summary>The missions that dragons go on by themselves.</summary>
public interface IDragonsTavernService
{
    bool AnyMissionWaitingForClaim { get; }

    /// <summary>The pass for the tavern, and until when it is valid, in server seconds.</summary>
    (bool Active, long Expiry) PassStatusAndTime { get; }
}
