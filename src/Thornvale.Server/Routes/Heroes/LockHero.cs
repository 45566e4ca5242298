using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Heroes;

/// <summary>The player keeps a hero from being given up, or no longer.</summary>
sealed class LockHero : Route<CreatureLockMessage.Request>
{
    protected override void Handle(PlayerRequest player, CreatureLockMessage.Request request)
    {
        var hero = player.ChangeItem(s => s.HeroCollection, request.Id);
        var others = hero.LockedBy.Where(feature => feature != CapturingFeature.HERO_LOCKED);
        hero.LockedBy = [.. request.Locked ? others.Append(CapturingFeature.HERO_LOCKED) : others];
    }
}
