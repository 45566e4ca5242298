using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Titan;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Window;
using Thornvale.Client.Services.Guilds;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Battles.Tests.Modes;

/// <summary>A player joins a guild and fights its titan, against the real server.</summary>
public sealed class TitanBattleTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public TitanBattleTests() => _game.OpenLobby();
    public void Dispose() => _game.Dispose();

    TitanBattleMode Mode => _game.App.Get<TitanBattleMode>();
    GuildDetails Guild => _game.App.Get<GuildDetails>();
    Gamestate State => _game.App.Get<Gamestate>();

    void Reach(BattleStage stage)
    {
        _game.Until(() => Mode.Stage == stage && !_game.App.Get<NavigationManager>().InTransition, limit: 1200);
        _game.Run(.5);
    }

    [Fact]
    public void The_titan_loses_what_the_heroes_deal_and_they_need_a_rest()
    {
        var guilds = _game.App.Get<GuildsService>();
        _game.OnServer(player => player.Change(s => s.GameItems).Add("apple", 20));
        _game.OnServer(player => player.Change(s => s.GameItems).Add("gold", 100));
        _game.Game.Loop.Run(async () => Assert.True((await guilds.JoinGuild((await guilds.GetBestPotentialGuilds()).Data![0].Id)).Success));
        Assert.True(guilds is { IsInGuild: true, IsGuildSynchronized: true });
        var health = Guild.RaidBoss!.Titan.StartHealth;

        _game.Do(() => _game.App.Get<ApplicationNavigation>().StartTitanBattle(new()));
        Reach(BattleStage.TEAM_SELECTION);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel { GameInput.Active: true });
        _game.Do(() => _game.Battle.ToggleAutoPlay(true));
        Reach(BattleStage.BATTLE_SUMMARY);
        var damage = ((BattleSummaryPanel)_game.Panels.ActivePanel!).Results.EventDamage!.Value;
        Assert.True(damage > 0);
        Assert.Equal((health - damage, 4), (Guild.RaidBoss!.Titan.StartHealth, State.GameItems.GetAmount("titan_key")));
        Assert.Equal(damage, Guild.RaidBoss.FindBest(State.HeroId)!.TitanReceiveDamage);

        // Tired heroes need apples, and the same fight counts again for gems.
        _game.Click("Again");
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Contains(State.HeroCollection.AllItems, TitanExhaustion.IsExhausted);
        var trainee = State.HeroCollection.AllItems.First(TitanExhaustion.IsExhausted);
        trainee.LockedBy = [CapturingFeature.TITAN_EXHAUSTED, CapturingFeature.TRAINING_ARENA];
        var editor = Mode.Editing.EditHeroes();
        editor.Selected();
        Assert.Equal(CapturingFeature.TRAINING_ARENA, editor.List.FilteredHeroes.First(choice => choice.Hero == trainee).Locks[0]);
        Assert.Equal(0, Mode.GetPriceOfWaking([trainee]).Cost); // he could not come
        trainee.LockedBy = [CapturingFeature.TITAN_EXHAUSTED];
        _game.Click("Wake");
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        _game.Until(() => _game.Windows.TopModel == null && !State.HeroCollection.AllItems.Exists(TitanExhaustion.IsExhausted));
        Assert.DoesNotContain("Tired", _game.Texts());
        _game.Click("Same again");
        _game.Run(1);
        var window = Assert.IsType<TitanRepeatWindow>(_game.Windows.TopModel);
        var gems = State.GameItems.GetAmount("gold");
        _game.Do(() => window.Repeat().Forget());
        _game.Until(() => _game.Windows.TopModel is ConfirmWindow2);
        _game.Do(() => ((ConfirmWindow2)_game.Windows.TopModel!).ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        Reach(BattleStage.BATTLE_SUMMARY);
        Assert.Equal((health - 2 * damage, 3, gems - window.Offer.Price),
            (Guild.RaidBoss!.Titan.StartHealth, State.GameItems.GetAmount("titan_key"), State.GameItems.GetAmount("gold")));

        // The next morning brings another one, and what the last one owes.
        var titan = Guild.RaidBoss.Id;
        _game.Game.Loop.Run(_game.Server.GoToTomorrow);
        _game.Until(() => Guild.RaidBoss!.Id == titan + 1 && guilds.IsRaidBossRewardReady);
        var chests = new List<int>();
        _game.Game.Loop.Run(async () => chests.Add((await guilds.ClaimTitanRewards(titan)).Data!.PlayerPrizes.Count));
        Assert.NotEqual(0, chests[0]);
        Assert.False(guilds.IsRaidBossRewardReady);
        Assert.Equal(5, State.GameItems.GetAmount("titan_key"));

        // Whoever is still there prepares for the one whom he will fight.
        _game.Click("Again");
        Reach(BattleStage.TEAM_SELECTION);
        Assert.Equal(Guild.RaidBoss.CreatureConfigId, Mode.Run!.LastWave[0].CreatureConfigId);
        _game.Game.Loop.Run(_game.Server.GoToTomorrow);
        _game.Until(() => Guild.RaidBoss!.Id == titan + 2);
        Assert.NotEqual(Guild.RaidBoss.CreatureConfigId, Mode.Run.LastWave[0].CreatureConfigId);
        _game.Click("Fight");
        _game.Run(3);
        Assert.Equal((BattleStage.TEAM_SELECTION, Guild.RaidBoss.CreatureConfigId), (Mode.Stage, Mode.Run.LastWave[0].CreatureConfigId));
    }
}
