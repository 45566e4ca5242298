using Newtonsoft.Json;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Guilds;

/// <summary>A guild in full swing, with the player as its vice leader.</summary>
[GallerySamples]
static class GuildSamples
{
    const string Grumbol = "titan-grumbol";
    static readonly string[] Names = ["Arden", "Mirel", "Quince", "Bad Luck Bo", "Sir Naps", "Old Henk", "Tilly Two Swords", "The Other Bo", "Grumble", "Nettle"];

    public static GuildsScenePanel Members(SampleGuild sample, GuildsScenePanel panel, GuildTabs tabs) => sample.Open(panel, tabs, GuildsScenePanelTab.MEMBER);
    public static GuildsScenePanel Titan(SampleGuild sample, GuildsScenePanel panel, GuildTabs tabs) => sample.Open(panel, tabs, GuildsScenePanelTab.TITAN);
    public static GuildsScenePanel Requests(SampleGuild sample, GuildsScenePanel panel, GuildTabs tabs) => sample.Open(panel, tabs, GuildsScenePanelTab.RECEIVED_REQUESTS);
    public static GuildsScenePanel Looks(SampleGuild sample, GuildsScenePanel panel, GuildTabs tabs) => sample.Open(panel, tabs, GuildsScenePanelTab.CREATE);
    public static GuildQuickJoinWindow QuickJoin(GuildQuickJoinWindow window) => window;

    public static GuildEditMemberRankWindow EditRank(SampleGuild sample, GuildsService guilds, GuildDetails guild, Func<MemberData, GuildEditMemberRankWindow> window)
    {
        sample.Fill();
        return window(guilds.GetMemberData(guild.MembersIds[3], guild));
    }

    public static MemberFightsWindow MemberFights(SampleGuild sample, WindowStack windowStack, GuildDetails guild)
    {
        sample.Fill();
        return new(windowStack, [guild.RaidBoss!], guild.MembersIds[2]);
    }

    public static InputFieldWindow KickMember(SampleGuild sample, MemberWindows windows, GuildsService guilds, GuildDetails guild)
    {
        sample.Fill();
        return windows.CreateFarewell(guilds.GetMemberData(guild.MembersIds[3], guild));
    }

    public static GenericContentWindow RefusedByGuild(WindowStack windowStack, LocalizationManager texts) => new(windowStack)
    {
        Title = "guild.windows.request_label", Content = new GuildNotice("barbarians_banner", "The Late Risers", texts.GetText("guild.windows.full"), IsGood: false),
        Option2 = ButtonConfigHelper.Ok("guild.button.ok"),
    };

    public static GuildCheckInRewardWindow CheckInReward(SampleGuild sample, Func<GuildCheckInRewardWindow> window)
    {
        sample.Fill();
        return window();
    }

    public sealed class SampleGuild(GuildDetails guild, Gamestate gamestate, IUserAccount account, GameConfig config, IServerClock clock, UserDetailsBroadcast details,
        SignalBus signals)
    {
        public GuildsScenePanel Open(GuildsScenePanel panel, GuildTabs tabs, GuildsScenePanelTab tab)
        {
            Fill();
            tabs.Switch(tab);
            return panel;
        }

        public void Fill()
        {
            var now = clock.CurrentServerTime;
            int[] members = [account.UserId, .. Enumerable.Range(0, Names.Length - 1).Select(index => -10001 - index)];
            (gamestate.ClanId, guild.Id, guild.Name, guild.Description) = ("7", "7", "The Late Risers", "company.third_cup_of_tea");
            (guild.Banner, guild.CountryCode, guild.Type, guild.AdminUserId) = ("barbarians_banner", "ENGLISH", GuildType.Open, members[1]);
            (guild.MembersIds, guild.MembersCount, guild.MaxMembers, guild.GuildScore.TeamPower) = (members, 18, 30, 214300);
            guild.MembersDetails = members.Index().ToDictionary(member => member.Item, member => new MemberDetails
            {
                Rank = member.Index switch { 0 => GuildMemberRank.VICE_LEADER, 1 => GuildMemberRank.LEADER, < 5 => GuildMemberRank.GUARD_1, _ => GuildMemberRank.SQUAD_1 },
            });
            guild.CheckInData = members.Index().ToDictionary(member => member.Item, member => new CheckInData
            {
                DailyCheckIn = new() { CheckedIn = member.Index != 4 }, MemberCheckIn = new() { CheckedIn = member.Index is 1 or 3 or 5 },
            });
            guild.OnlineMembers = [members[1], members[3], members[5]];
            guild.InternalDetails.PendingRequestsIds = [members[7], members[8]];
            guild.CheckInRewards = new() { ReachTier = 14, PreviousTier = 11, NextRewardTimestamp = now + 33840 };
            var titan = config.CreaturesConfig.Creatures.Find(creature => creature.AppearanceId == Grumbol) ?? config.CreaturesConfig.Creatures[0];
            guild.RaidBoss = new()
            {
                Id = 12, Rank = 9, EndTimestamp = now + 33840,
                Titan = new()
                {
                    CreatureConfigId = titan.CreatureConfigId, AppearanceId = Grumbol, Color = titan.Color, PassiveAbilities = titan.PassiveAbilities, Level = 45,
                    Ascension = 3, StartHealth = 1_344_000, Health = 2_400_000,
                },
                BattleConfig = new() { BattlefieldName = "silverhorn", Cost = new() { Name = "titan_key", Amount = 1 } },
            };
            foreach (var (index, id) in members.Index().Take(8))
                for (int fight = 0; fight < 1 + index % 3; fight++)
                    guild.RaidBoss.FightHistory.SetItem($"{index}-{fight}", new()
                    {
                        BattleId = $"{index}-{fight}", PlayerId = id, StartTimestamp = now - 4000, EndTimestamp = now - 3900, TitanReceiveDamage = 61_200 - 4_100 * index,
                    });
            Introduce(members, now);
            signals.Fire(new OnFullGuildChangedSignal());
        }

        void Introduce(int[] members, long now)
        {
            var heroes = config.CreaturesConfig.Creatures.Where(creature => creature.CreatureConfigId.Length > 0).Take(members.Length).ToArray();
            var known = new UserDetailsAPIResponse();
            foreach (var (index, id) in members.Index())
                known.UserDetailsMap[id] = new()
                {
                    BaseInfo = new()
                    {
                        UserId = id, Username = Names[index], Level = 20 + index, Avatar = new() { AvatarName = heroes[index].AppearanceId }, Tags = index > 2 ? ["computer"] : [],
                        IsOnline = index is 1 or 3 or 5, LastActivityTimestamp = now - 5400 * index, CurrentGuildJoinRequestTimestamp = now - 9_000_000,
                    },
                    Top5Heroes = new()
                    {
                        UserId = id, Power = 14980 - 310 * index,
                        Heroes = [.. heroes.Take(5).Select(hero => new SimpleHero { CreatureConfigId = hero.CreatureConfigId, Level = 20 })],
                    },
                };
            details.Handle(JsonConvert.SerializeObject(new { Status = true, Response = known }));
        }
    }
}
