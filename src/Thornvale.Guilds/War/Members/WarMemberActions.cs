namespace Thornvale.Guilds.War;

/// <summary>What a list offers to do with its members.</summary>
public sealed record WarMemberActions(Func<WarMemberItem, Task> Open, Func<WarMemberItem, Task>? EditParticipation = null,
    Action<WarMemberItem>? ShowChestPoints = null);
