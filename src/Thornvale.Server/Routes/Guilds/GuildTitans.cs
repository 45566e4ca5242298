using Thornvale.Core.Rules.Guilds;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>Tells which chests the titan of today is good for by now.</summary>
sealed class GetTitanDamageInfo(GuildBook guilds, Titans titans) : Route<BaseRequestMsg, GetGuildTitanDamageInfoResponse>, ISharing
{
    public override string Name => NameOf<GetGuildTitanDamageInfoMessage>();

    protected override GetGuildTitanDamageInfoResponse Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var titan = guilds.Mine(player).Details.RaidBoss!;
        var damage = Titans.DamageOf(titan, player.PlayerId);
        return new()
        {
            PlayerDamage = (int)Math.Min(int.MaxValue, damage), PlayerDamageTier = titans.OwnTier(titan, damage),
            GuildDamage = titan.DamageReceived, GuildDamageTier = titans.GuildTier(titan),
        };
    }
}

sealed class GetTitanPotentialRewards(GuildBook guilds, Titans titans) : Route<BaseRequestMsg, GetGuildTitanPotentialRewardsResponse>, ISharing
{
    public override string Name => NameOf<GetGuildTitanPotentialRewardsMessage>();

    protected override GetGuildTitanPotentialRewardsResponse Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var titan = guilds.Mine(player).Details.RaidBoss!;
        return new() { IndividualTiers = titans.OwnTiers(titan), GuildTiers = titans.GuildTiers(titan) };
    }
}

sealed class GetAllTitansPotentialRewards(Titans titans) : Route<BaseRequestMsg, GetGuildAllTitansPotentialRewardsMessage.Response>
{
    public override string Name => NameOf<GetGuildAllTitansPotentialRewardsMessage>();

    protected override GetGuildAllTitansPotentialRewardsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { TitansRewards = titans.AllRanks() };
}

/// <summary>The player opens the chests of a titan that has gone.</summary>
sealed class ClaimTitanRewards(GuildBook guilds, Titans titans, Prizes prizes)
    : Route<ClaimGuildTitanRewardsMessage.Request, ClaimGuildTitanRewardsMessage.Response>, ISharing
{
    protected override ClaimGuildTitanRewardsMessage.Response Handle(PlayerRequest player, ClaimGuildTitanRewardsMessage.Request request)
    {
        var guild = guilds.Mine(player);
        if (guild.Details.RaidBossHistory.GetItem(request.RaidBossId) is not { } titan || titan.PlayerPrizes.GetItem(player.PlayerId) is not { } won)
            throw new RequestRefused(ServerError.NOT_FOUND, "Nothing of this titan waits for you.");
        titan.PlayerPrizes.RemoveItem(player.PlayerId);
        guilds.Save(player, guild);
        return new()
        {
            PlayerDamageTier = won.PlayerTier, PlayerPrizes = prizes.Give(player, titans.OwnPrizes(won.PlayerTier, titan.Rank), WaitingRewardType.GUILD),
            GuildDamageTier = won.GuildTier, GuildPrizes = prizes.Give(player, titans.GuildPrizes(won.GuildTier, titan.Rank), WaitingRewardType.GUILD),
            TitanLevel = titan.Titan.Level, TitanId = titan.CreatureConfigId,
        };
    }
}

sealed class DuplicateTitanBattle(TitanHunt titans) : Route<BaseRequestMsg, GuildDuplicateTitanBattleMessage.Response>, ISharing
{
    public override string Name => NameOf<GuildDuplicateTitanBattleMessage>();

    protected override GuildDuplicateTitanBattleMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => titans.Repeat(player);
}

/// <summary>Apples for those who have fought the titan.</summary>
sealed class RegenerateTitanExhausted(Purse purse) : Route<HeroRegenerateTitanExhaustedRequest>
{
    protected override void Handle(PlayerRequest player, HeroRegenerateTitanExhaustedRequest request)
    {
        Creature[] tired = [.. player.State.HeroCollection.GetCreaturesWithIds(request.HeroIds.Distinct()).Where(TitanExhaustion.IsExhausted)];
        purse.Pay(player, TitanExhaustion.Apple, player.Config.TitansConfig.GetRegenerationCost(tired));
        foreach (var hero in tired) TitanDay.Rest(player, hero.Id);
    }
}
