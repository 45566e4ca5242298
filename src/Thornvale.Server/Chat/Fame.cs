using System.Globalization;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Guilds;
using Thornvale.Server.Quests;

namespace Thornvale.Server.Chat;

/// <summary>Others hear what a player achieves with heroes and gear that are epic or better: his guild, or without one those in his room.</summary>
sealed class Fame(ChatBook chat, GuildBook guilds) : Tally
{
    public const string Summoned = "summon_hero", Fused = "fuse_hero", Ascended = "ascend_hero", Forged = "upgrade_artifact";

    public override void Count(PlayerRequest player)
    {
        var (guild, room) = (player.State.ClanId, player.State.GlobalChatChannels.LastOrDefault(ChatBook.IsGlobal));
        if (guild.Length == 0 && room == null) return;
        foreach (var message in player.Feats.Select(feat => Describe(player, feat)).OfType<ChatMessage>())
            player.Later(what =>
            {
                if (guild.Length == 0) chat.Tell(what, room!, message);
                else if (guilds.Open(guild) is { } own) chat.Tell(what, own, message);
            });
    }

    ChatMessage? Describe(PlayerRequest player, Feat feat) => feat switch
    {
        { What: Summoned, To: string hero } => OfHero(player, TextMessageType.InfoOpenScroll, hero),
        { What: Fused, To: string hero } => OfHero(player, TextMessageType.InfoFusionCompleted, hero),
        { What: Ascended, To: Creature hero } => OfHero(player, TextMessageType.InfoHeroAscension, hero.CreatureConfigId, hero.Ascension),
        // Only the last levels are hard to reach.
        { What: Forged, To: Gear { Rarity: >= CreatureRarity.EPIC } gear } when gear.Level >= GearLevels.SubStats[^1] =>
            chat.Sign(player, TextMessageType.InfoGearLevelUp, new() { Gear = ModelJson.Read<Gear>(ModelJson.Write(gear)) }),
        _ => null,
    };

    /// <param name="ascension">As he comes, if nothing is said.</param>
    ChatMessage? OfHero(PlayerRequest player, TextMessageType type, string heroId, int? ascension = null) =>
        player.Config.CreaturesConfig.GetCreatureConfig(heroId) is { Rarity: >= CreatureRarity.EPIC } hero
            ? chat.Sign(player, type, new() { HeroId = heroId, Ascension = (ascension ?? hero.BaseAscension).ToString(CultureInfo.InvariantCulture) })
            : null;
}
