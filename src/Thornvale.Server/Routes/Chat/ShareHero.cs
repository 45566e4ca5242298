using Thornvale.Core.Model.Json;
using Thornvale.Server.Chat;

namespace Thornvale.Server.Routes.Chat;

/// <summary>The player shows a hero with all that he wears.</summary>
sealed class ShareHero(ChosenChannel channel) : Route<ShareHeroOnChatMessage.Request, BaseResponseMsg>, ISharing
{
    const int Cooldown = 60;

    protected override BaseResponseMsg Handle(PlayerRequest player, ShareHeroOnChatMessage.Request request)
    {
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var last = player.Remember<LastSharedHero>();
        // Clients know this refusal by the word "cooldown".
        if (GameClock.IsAhead(last.Time + Cooldown, player.Now, player.Now + Cooldown))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "The cooldown of a minute is not over.");
        last.Time = player.Now;
        // As he is now, whatever becomes of him.
        var copy = ModelJson.Read<MessageContent>(ModelJson.Write(new MessageContent { SharedHero = hero, SharedHeroGear = GearOf(player, hero) }))!;
        channel.Show(player, request.ChannelType, request.ChannelLanguage, request.ChannelId, TextMessageType.HeroEquipmentShare, copy);
        return new();
    }

    static SharedHeroGear GearOf(PlayerRequest player, Creature hero)
    {
        return new()
        {
            Head = In(GearSlotType.HEAD), Armor = In(GearSlotType.ARMOR), Gloves = In(GearSlotType.GLOVES),
            OffHand = In(GearSlotType.OFF_HAND), Weapon = In(GearSlotType.WEAPON), Shoes = In(GearSlotType.SHOES),
        };

        Core.Model.State.Gear? In(GearSlotType slot) => player.State.GearCollection.GetItem(hero.Equipment.GearIdInSlot(slot));
    }

    [StoredAs("LastSharedHero")]
    sealed class LastSharedHero
    {
        public long Time { get; set; }
    }
}
