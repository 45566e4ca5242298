namespace Thornvale.Server.Routes.Heroes;

/// <summary>A hero begins to train.</summary>
sealed class AssignHeroToSlot(TrainingGrounds grounds) : Route<ArenaAssignHeroToSlotRequest>
{
    protected override void Handle(PlayerRequest player, ArenaAssignHeroToSlotRequest request) => grounds.Assign(player, request.SlotId, request.HeroId);
}

/// <summary>He has learnt something.</summary>
sealed class CollectHero(TrainingGrounds grounds) : Route<ArenaCollectHeroRequest>
{
    protected override void Handle(PlayerRequest player, ArenaCollectHeroRequest request) => grounds.Collect(player, request.SlotId, request.Reassign);
}

/// <summary>He is needed elsewhere.</summary>
sealed class CollectHeroById(TrainingGrounds grounds) : Route<ArenaCollectHeroByIdRequest>
{
    protected override void Handle(PlayerRequest player, ArenaCollectHeroByIdRequest request) => grounds.CollectHero(player, request.HeroId);
}

/// <summary>The player buys another place to train.</summary>
sealed class UnlockSlot(TrainingGrounds grounds) : Route<ArenaUnlockSlotRequest>
{
    protected override void Handle(PlayerRequest player, ArenaUnlockSlotRequest request) => grounds.Unlock(player, request.SlotId);
}

/// <summary>Or a better one.</summary>
sealed class UpgradeSlot(TrainingGrounds grounds) : Route<ArenaUpgradeSlotRequest>
{
    protected override void Handle(PlayerRequest player, ArenaUpgradeSlotRequest request) => grounds.Upgrade(player, request.SlotId);
}
