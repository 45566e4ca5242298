using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Services.Guilds;

namespace Thornvale.Guilds.Tests;

public sealed class NextDayTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GuildsService Guilds => _game.App.Get<GuildsService>();
    Gamestate State => _game.App.Get<Gamestate>();

    void FightTitan(uint damage) => _game.Game.Loop.Run(async () =>
    {
        var hero = State.HeroCollection.Keys[0];
        var battle = await _game.App.Get<StartBattleMessage>().SendAsync(new()
        {
            BattleType = BattleType.TITAN, Heroes = [hero], LeaderId = hero, DragonId = State.DragonCollection.Keys[0],
        });
        await _game.App.Get<FinishBattleMessage>().SendAsync(new()
        {
            BattleId = battle.Response.BattleId, BattleResult = BattleStatus.LOSS, DamageReceived = { [-1] = damage },
            CreaturesFightData = [new() { HeroId = hero, DealtDamage = damage }],
        });
    });

    [Fact]
    public void The_next_day_brings_the_prizes_for_shields_and_for_the_titan()
    {
        var titan = _game.App.Get<GuildTitanPanel>();
        _game.Game.Loop.Run(async () =>
        {
            var offers = (await Guilds.GetBestPotentialGuilds()).Data!;
            await Guilds.JoinGuild(offers[1].Id);
            Assert.True((await titan.Rewards.Load(default)).Success);
            await Guilds.LeaveGuild();
            await Guilds.JoinGuild(offers[0].Id);
        });
        Assert.Empty(titan.Rewards.GetTiers(TitanRewardType.INDIVIDUAL)); // those were the chests of another guild's first titan
        _game.EnterGuilds(GuildsScenePanelTab.TITAN);
        FightTitan(16_000);
        _game.Run(1);
        Assert.Equal((16_000, 1), titan.PlayersList.Where(player => Guilds.IsCurrentUser(player.UserId)).Select(player => (player.TotalDamage, player.Repetitions)).Single());
        Assert.Equal(2, titan.Rewards.GetReached(TitanRewardType.INDIVIDUAL)!.Tier);

        _game.Server.GoToTomorrow().Forget();
        _game.Until(() => titan.Debtor != null);
        var coins = State.GameItems.GetAmount("guild_coin");
        _game.Answer("Chests wait for you", "Open it", "Take it all", "Open it", "Take it all");
        Assert.Null(titan.Debtor);
        Assert.True(State.GameItems.GetAmount("guild_coin") > coins);

        _game.Do(() => _game.App.Get<GuildTabs>().Switch(GuildsScenePanelTab.MEMBER));
        coins = State.GameItems.GetAmount("guild_coin");
        _game.Answer("Take it", "Take the prize");
        Assert.True(State.GameItems.GetAmount("guild_coin") > coins);
        Assert.False(Guilds.IsCheckInRewardReady);

        // Whoever has never hit the titan has one chest to open, which the others have earned.
        _game.Do(() => _game.App.Get<GuildTabs>().Switch(GuildsScenePanelTab.TITAN));
        FightTitan(0);
        _game.Server.GoToTomorrow().Forget();
        _game.Until(() => titan.Debtor != null);
        _game.Answer("Chests wait for you", "Open it", "Take it all");
        Assert.Null(_game.Windows.TopModel);
    }
}
