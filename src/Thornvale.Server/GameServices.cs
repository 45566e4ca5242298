using Microsoft.Extensions.DependencyInjection;
using Thornvale.Server.Battles;
using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.Days;
using Thornvale.Server.Guilds;
using Thornvale.Server.Lessons;
using Thornvale.Server.Maps;
using Thornvale.Server.Offers;
using Thornvale.Server.Protocol;
using Thornvale.Server.Pvp;
using Thornvale.Server.Quests;
using Thornvale.Server.Rest;
using Thornvale.Server.Sparring;
using Thornvale.Server.Storage;
using Thornvale.Server.Summoning;
using Thornvale.Server.Trade;
using Thornvale.Server.War;

namespace Thornvale.Server;

/// <summary>The services that routes may ask for.</summary>
public static class GameServices
{
    public static IServiceCollection AddGame(this IServiceCollection services, ServerOptions options, GameWorld world)
    {
        services.AddSingleton(world).AddSingleton(options).AddSingleton(options.Time).AddSingleton(options.Random).AddSingleton<GameClock>();
        services.AddSingleton(_ => new Database(options.DataFile));
        services.AddSingleton<Accounts>().AddSingleton<Tokens>().AddSingleton<AccountReply>();
        services.AddSingleton<Connections>().AddSingleton<Envelope>().AddSingleton<Maintenance>().AddSingleton<StateNews>().AddSingleton<RequestHandler>();
        services.AddSingleton<PlayerStore>().AddSingleton<PlayerDetails>().AddSingleton<NewPlayer>().AddSingleton<GivenNames>().AddSingleton<ComputedPlayers>()
            .AddSingleton<WaitingDeeds>().AddSingleton<SharedStore>().AddSingleton<Transactions>();
        services.AddSingleton<HeroRecords>().AddSingleton<GearSmith>().AddSingleton<Wardrobe>().AddSingleton<Anvil>().AddSingleton<Farewells>();
        services.AddSingleton<PlayerLevels>().AddSingleton<Prizes>().AddSingleton<Purse>().AddSingleton<Summons>().AddSingleton<Gardener>()
            .AddSingleton<TavernKeeper>().AddSingleton<TavernGuests>().AddSingleton<TrainingGrounds>();
        services.AddSingleton<MarketStalls>().AddSingleton<PackageSale>().AddSingleton<Store>().AddSingleton<PlayMoney>().AddSingleton<PurchaseBonus>();
        services.AddSingleton<OfferSales>().AddSingleton<Presents>().AddSingleton<Theatre>().AddSingleton<Codes>();
        services.AddSingleton<MapProgress>().AddSingleton<Sieges>().AddSingleton<BattleRecords>().AddSingleton<Spoils>().AddSingleton<SilentBattles>();
        services.AddSingleton<PvpCalendar>().AddSingleton<PvpStandings>().AddSingleton<PvpOpponents>().AddSingleton<PvpRecords>().AddSingleton<PvpFights>()
            .AddSingleton<PvpDefence>().AddSingleton<PvpChests>();
        services.AddSingleton<ChatBook>().AddSingleton<ChosenChannel>().AddSingleton<SparringBook>().AddSingleton<TownCrier>();
        services.AddSingleton<GuildBook>().AddSingleton<GuildMembers>().AddSingleton<GuildLife>().AddSingleton<ComputedGuilds>().AddSingleton<CompanyHabits>()
            .AddSingleton<Strengths>().AddSingleton<Titans>().AddSingleton<TitanHunt>().AddHostedService<GuildHours>();
        services.AddSingleton<WarBook>().AddSingleton<WarStore>().AddSingleton<WarRenewal>().AddSingleton<WarAbsences>().AddHostedService<WarHours>();
        services.AddSingleton<WarCastles>().AddSingleton<WarParticipants>().AddSingleton<WarSquads>().AddSingleton<CastleSquads>().AddSingleton<CastleFields>()
            .AddSingleton<WarShop>().AddSingleton<WarLeaders>();
        services.AddSingleton<WarSignUp>().AddSingleton<WarPhases>().AddSingleton<WarMeeting>().AddSingleton<WarOpponents>().AddSingleton<WarMuster>();
        services.AddSingleton<WarCourse>().AddSingleton<WarFields>().AddSingleton<WarFights>().AddSingleton<WarTeams>().AddSingleton<WarPoints>()
            .AddSingleton<WarNews>().AddSingleton<WarPlans>().AddSingleton<WarCompany>().AddSingleton<WarPace>().AddSingleton<WarStandstill>();
        services.AddSingleton<WarEnds>().AddSingleton<WarJudge>().AddSingleton<WarRanking>().AddSingleton<WarPrizes>();
        services.AddSingleton<FirstHour>().AddSingleton<Missions>().AddSingleton<Calendars>().AddSingleton<PlaytimeClock>().AddSingleton<PathSteps>()
            .AddSingleton<PassLevels>().AddSingleton<ChallengeLines>().AddSingleton<DayPay>();
        services.AddSingleton<Events>().AddSingleton<EventPoints>().AddSingleton<EventPrizes>().AddSingleton<Tournaments>().AddSingleton<GuildFair>();
        foreach (var found in (Type[])[typeof(Route), typeof(Renewal), typeof(Deed), typeof(Tally)])
            foreach (var type in options.Assemblies.SelectMany(assembly => assembly.GetTypes())
                .Where(type => !type.IsAbstract && type.IsAssignableTo(found) && (options.Developer || !type.IsAssignableTo(typeof(IForDevelopers)))))
                services.AddSingleton(found, type);
        return services;
    }
}
