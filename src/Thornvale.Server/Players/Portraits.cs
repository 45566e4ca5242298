using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>Every new hero brings his portrait, which stays when he goes.</summary>
sealed class Portraits : Renewal
{
    public static void Add(PlayerRequest player, Creature hero)
    {
        var portraits = player.State.SpecialItems.ProfileAvatars;
        if (portraits.AllItemsEnumerable.Any(portrait => portrait.Type == ProfileAvatarType.FROM_CREATURE && portrait.AvatarName == hero.AppearanceId)) return;
        var id = player.NewId();
        player.Change(s => s.SpecialItems).ProfileAvatars.SetItem(id, new() { Id = id, AvatarName = hero.AppearanceId, Type = ProfileAvatarType.FROM_CREATURE });
    }

    /// <summary>For those who had heroes before these brought any.</summary>
    public override void Renew(PlayerRequest player)
    {
        if (player.Memory<Painted>().Everybody) return;
        foreach (var hero in player.State.HeroCollection.AllItems) Add(player, hero);
        player.Remember<Painted>().Everybody = true;
    }

    sealed class Painted
    {
        public bool Everybody { get; set; }
    }
}
