namespace Thornvale.Core.Net.Routes;

/// <summary>Somebody of the guild has bought something for everybody.</summary>
public class GuildOfferCollectedRewardMessage : GamestateOnlyBroadcast
{
    public override string Name => "guild_to_gamestate/CollectedGuildOfferRewards";
}
