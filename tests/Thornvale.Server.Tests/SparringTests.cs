using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Company;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public sealed class SparringTests : IDisposable
{
    const string Room = "global_chat_channel_en_2";
    readonly TestPlayer _anna = new();

    public SparringTests() => _anna.Ask<object>("chatChannel/Join", new ChatJoinRequest { Type = "global", Language = "en", Channel = 2 });
    public void Dispose() => _anna.Dispose();

    List<ChatMessage> Read() => _anna.Ask<GuildChatHistoryResponse>("chatChannel/GetChatHistory", new GlobalChatHistoryRequest { ChannelId = Room, limit = 50 })!.ChatHistory;
    SparringTeam Find(string team) => _anna.Ask<GetSparringTeamMessage.Response>("sparring/GetTeam", new GetSparringTeamMessage.Request { TeamId = team })!.SparringTeam!;

    string Post() => _anna.Ask<SetSparringTeamMessage.Response>("sparring/SetTeam", new SetSparringTeamMessage.Request
    {
        Heroes = [_anna.State.HeroCollection.Keys.First(), -1], DragonId = _anna.State.DragonCollection.Keys.First(), ChannelType = "global", Language = "en", Channel = 2,
    })!.SparringTeamId;

    StartSparringBattleMessage.Response Start(SparringTeam enemy) => _anna.Ask<StartSparringBattleMessage.Response>("sparring/StartBattle", new StartSparringBattleMessage.Request
    {
        Heroes = [_anna.State.HeroCollection.Keys.First()], DragonId = _anna.State.DragonCollection.Keys.First(), SparringTeam = enemy,
    })!;

    void Share(string team, params List<BattleSummaryFightData> figures) => _anna.Ask<object>("sparring/ShareResult", new ShareSparringResultMessage.Request
    {
        TeamId = team, Result = BattleStatus.WON, AttackerFightData = figures,
        AttackerHeroes = [new() { CreatureConfigId = "titan-grumbol" }], ChannelType = "global", Language = "en", Channel = 2,
    });

    [Fact]
    public void A_team_is_posted_as_it_is_stays_a_day_and_the_next_one_waits_an_hour()
    {
        var hero = _anna.State.HeroCollection.AllItems[0];
        var (id, level) = (Post(), hero.Level);
        hero.Level += 5;
        Assert.Equal((level, _anna.Player.Id, Room), (Find(id).Heroes.Single().Level, Find(id).OwnerId, Find(id).Source));
        Assert.Equal((TextMessageType.SparringTeamMessage, id, level), (Read()[^2].Type, Read()[^2].Content.SparringTeamId, Read()[^2].Content.Heroes.Single().Level));

        Assert.Equal(ServerError.LIMIT_REACHED, Assert.Throws<RequestRefused>(Post).Error);
        _anna.Time.Pass(TimeSpan.FromHours(1) + TimeSpan.FromSeconds(1));
        Post();
        _anna.Time.Pass(TimeSpan.FromHours(23));
        Assert.Equal(ServerError.NOT_FOUND, Assert.Throws<RequestRefused>(() => Find(id)).Error);
    }

    [Fact]
    public void A_posted_team_fights_as_it_was_posted_and_the_fight_is_told_once()
    {
        var enemy = Find(Post());
        var battle = Start(new() { TeamId = enemy.TeamId, Heroes = [new() { Id = -1, CreatureConfigId = "brannoc", Level = 1 }] });
        var (me, rival) = (battle.PlayerTeam!.GetAllCreatures().Single(), battle.EnemyTeam!.GetAllCreatures().Single());
        Assert.Equal((me.CreatureConfigId, me.Health, -1), (rival.CreatureConfigId, rival.Health, rival.Id));

        Assert.Throws<RequestRefused>(() => Share(enemy.TeamId));
        _anna.Ask<object>("sparring/FinishBattle", new FinishSparringBattleMessage.Request());
        Share(enemy.TeamId, new() { HeroId = me.Id, DealtDamage = 40 }, new() { HeroId = 777, DealtDamage = 9 },
            new() { HeroId = TeamCommander.PLAYER_COMMANDER_ID, DealtDamage = 30 });
        Assert.Throws<RequestRefused>(() => Share(enemy.TeamId));

        var told = Read()[^2];
        Assert.Equal((TextMessageType.SparringResultMessage, BattleStatus.WON), (told.Type, told.Content.SparringResult));
        var result = _anna.Ask<GetSparringResultMessage.Response>("sparring/GetResult", new GetSparringResultMessage.Request { BattleId = told.Content.SparringId })!;
        Assert.Equal((me.CreatureConfigId, battle.PlayerTeam!.Dragon!.DragonConfigId),
            (result.AttackerTeamDescription.Single().CreatureConfigId, result.AttackerDragon!.DragonConfigId));
        Assert.Equal([40, 30], result.AttackerTeamFightData.Select(figures => figures.DealtDamage));
    }

    [Fact]
    public void Nobody_fills_a_room_with_his_fights()
    {
        var enemy = Find(Post());
        for (var fight = 0; fight < 4; fight++) FightAndTell();
        Assert.Equal(ServerError.LIMIT_REACHED, Assert.Throws<RequestRefused>(FightAndTell).Error);

        void FightAndTell()
        {
            Start(enemy);
            _anna.Ask<object>("sparring/FinishBattle", new FinishSparringBattleMessage.Request());
            Share(enemy.TeamId);
        }
    }

    [Fact]
    public void Each_day_a_computed_player_of_a_similar_level_posts_a_team()
    {
        for (var day = 1; day <= 2; day++)
        {
            Read();
            var challenges = Read().FindAll(message => message.Type == TextMessageType.SparringTeamMessage);
            Assert.Equal(day, challenges.Count);
            Assert.Equal(5, Find(challenges[^1].Content.SparringTeamId).Heroes.Count);
            Assert.InRange(_anna.Get<ComputedPlayers>().Find(challenges[^1].Author!.UserId)!.Level, 1, 15);
            _anna.Time.Pass(TimeSpan.FromDays(1));
        }
    }
}
