using Autofac;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window;
using Thornvale.Battles.Window.Windows;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Maps;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;
using Thornvale.Server.Lessons;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;

namespace Thornvale.Battles.Tests.Tutorial;

/// <summary>A newcomer plays the battles of his lessons, and touches only what is lit up.</summary>
public sealed class BattleLessonTests : IDisposable
{
    readonly RunningGame _game = new(online: true, lessons: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();
    object? Said => _game.App.Scope.Container.ResolveNamed<ExclusivePanelManager>("TutorialLayer").ActivePanel;

    /// <summary>What is to be clicked. Whatever belongs to it is larger.</summary>
    SceneObject? Lit => _game.App.Get<ObjectHighlighter2>().Offered.MinBy(lit => lit.Rect.Size.X * lit.Rect.Size.Y);

    [Fact]
    public void The_first_battle_of_all_teaches_swaps_and_skills_and_brings_a_dragon()
    {
        _game.Until(() => _game.Panels.ActivePanel is BattleTutorialPanel);
        _game.Run(3);
        _game.Click("I will!");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel);
        Assert.Equal(["hero_turn", "match_gem_1", "moves_counter", "match_gem_2", "match_gem_3", "first_hero_with_full_mana"], FollowScript());
        _game.Until(() => State.ScheduledOnboarding[0] == "select_hero", limit: 600);
        Assert.Equal("emberwing", Assert.Single(State.DragonCollection.AllItems).DragonConfigId);
    }

    [Theory]
    [InlineData(1, "player_dragon", "create_power_gem_1", "create_power_gem_2", "create_power_gem_3", "use_power_gem_1", "use_power_gem_2", "use_power_gem_3", "combo_panel")]
    [InlineData(2, "top_bar_color_affinity", "middle_enemy", "tiles", "battle_2_match_a_1", "battle_2_match_a_2", "battle_2_match_a_3", "healer_hero", "first_wounded_hero",
        "battle_2_match_c_1", "battle_2_match_c_2", "battle_2_match_c_3")]
    public void Each_battle_of_the_campaign_teaches_more_and_ends_its_lesson_with_a_victory(int number, params string[] lit)
    {
        Open(number);
        Assert.Equal(lit, FollowScript());
        _game.Until(() =>
        {
            foreach (var enemy in _game.Battle.Battlefield.EnemyTeam.AllCreatures()) enemy.SetHealth(0);
            _game.Battle.Battlefield.DebugReapCreatures(new());
            return _game.Battle.Battlefield.IsFinished;
        }, limit: 600);
        ReachSummary();
        Assert.Equal($"battle_{number}", _game.App.Get<ITutorialManager>().ActiveOnboarding?.Name);
        if (number == 1) _game.Until(() => Said is DialogPanel); // of the prizes
        _game.ClickAt(Lit!.Rect.WorldBox.Center);
        _game.Until(() => _game.App.Get<ITutorialManager>().ActiveOnboarding?.Name == State.ScheduledOnboarding[0]);
        _game.Until(() => _game.Panels.ActivePanel is not BattleSummaryPanel);
    }

    [Theory]
    [InlineData(3, "top_bar_attack_queue", "battle_2_match_a_1", "battle_2_match_a_2", "battle_2_match_a_3", "autoplay")]
    [InlineData(4, "first_mana_booster", "hero_with_highest_mana_not_full", "first_hero_with_full_mana")]
    public void Who_comes_to_a_later_battle_by_himself_hears_more_once_and_may_lose_it(int number, params string[] lit)
    {
        var battle = Open(number);
        _game.Until(() => _game.Battle.Highlights.Items.Any());
        _game.Run(1);
        if (number == 3) _game.Click("And then?"); // until then the battle stands still
        _game.Battle.Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 600);
        _game.Run(4);
        _game.ClickAt(new(540, 960));
        _game.Until(() => _game.Panels.ActivePanel is BattleSummaryPanel);
        _game.Run(1);
        _game.Click("Again");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel && _game.Battle.Highlights.Items.Any());
        _game.Reopen(); // in the middle of it
        _game.Until(() => _game.Windows is { TopModel: not null, TransitionInProgress: false });
        Assert.Contains("Your last battle broke off before its end. The energy for it waits in your inbox.", _game.Texts());
        _game.Click("OK");
        _game.Until(() => _game.Windows.TopModel == null);
        Choose(battle);
        Assert.Equal(lit, FollowScript());
        Assert.False(_game.App.Get<PlayerBattleSettingsService>().GetAutoplay(BattleType.HEX_MAP, battle.HexMapId));
        _game.Battle.Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 600);
        Choose(battle);
        _game.Run(10);
        Assert.Empty(_game.Battle.Highlights.Items);
        Assert.Null(Said);
    }

    [Fact]
    public void Nothing_else_can_be_done_and_a_lost_battle_begins_anew()
    {
        Open(1);
        _game.Until(() => Lit != null);
        _game.ClickAt(Lit!.Rect.WorldBox.Center);
        _game.Until(() => _game.Battle.Highlights.Items.Contains("create_power_gem_1") && _game.Battle.GameInput.Active);
        var (battle, before) = (_game.Battle, _game.Battle.Battlefield.GameBoard.TileGrid);
        _game.Drag(new(3, 3), new(3, 4));
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(1);
        Assert.Same(before, battle.Battlefield.GameBoard.TileGrid);
        Assert.Null(_game.Windows.TopModel);

        battle.Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
        _game.Until(() => battle.Battlefield.IsFinished && Said == null);
        Assert.Empty(battle.Highlights.Items);
        ReachSummary();
        _game.ClickAt(Lit!.Rect.WorldBox.Center);
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel again && again != battle && again.Highlights.Items.Contains("player_dragon"));
    }

    [Fact]
    public void The_colours_can_be_looked_up_and_left_while_the_lesson_speaks_of_them()
    {
        Open(2);
        _game.Until(() => Said is SimpleDialogPanel);
        _game.Do(_game.Battle.OpenColorAffinityAction);
        _game.Until(() => _game.Windows is { TopModel: ColorAffinityWindow2, TransitionInProgress: false });
        _game.Do(_game.Game.Input.GoBack);
        _game.Until(() => _game.Windows.TopModel == null);
        _game.Click("And then?");
        _game.Until(() => _game.Battle.Highlights.Items.Contains("middle_enemy"));
    }

    [Fact]
    public void A_script_whose_swap_would_match_nothing_leaves_the_battle_to_the_player()
    {
        Open(2);
        _game.Until(() => Said is SimpleDialogPanel);
        _game.Click("And then?");
        _game.Until(() => Lit != null);
        _game.ClickAt(Lit!.Rect.WorldBox.Center);
        _game.Until(() => Said is SimpleDialogPanel { ContinueButtonLabel.Length: > 0 });
        foreach (var (x, y) in ((int, int)[])[(1, 3), (0, 2)]) _game.Battle.Battlefield.GameBoard.TileGrid.SetTile(x, y, new BasicTile(TileColor.RED), false);
        _game.Run(1);
        _game.Click("And then?");
        _game.Until(() => Said == null && _game.Battle.GameInput.Active);
        Assert.Empty(_game.Battle.Highlights.Items);
        Assert.True(_game.Battle.Battlefield.BoardStrategy!.MoveAllowed(new(0, 0), new(0, 1)));
    }

    /// <summary>Everything before it is over. To the later ones he goes by himself.</summary>
    HexBattleParameters Open(int number)
    {
        _game.Until(() => _game.Panels.ActivePanel is BattleTutorialPanel);
        var places = _game.App.Get<GameConfig>().HexMapsConfig.GetHexMapConfig("silverhorn")!.Tiles;
        var name = number < 3 ? $"battle_{number}" : null;
        string PlaceOf(int battle) => places.First(tile => tile.ActionId == $"battle01.{battle}").Name;
        _game.OnServer(player =>
        {
            var (road, maps) = (_game.Server.Get<FirstHour>(), _game.Server.Get<MapProgress>());
            while (player.State.ScheduledOnboarding is [var lesson, ..] && lesson != name)
            {
                var friends = ((string[])["scroll_bronze", "scroll_silver"]).SelectMany(scroll => road.Summoned(player, scroll)).ToArray();
                _game.Server.Get<Prizes>().Give(player, friends.Select(friend => new RewardItem { Name = friend, Amount = 1 }), announce: false);
                if (lesson == "select_hero") road.Choose(player, number switch { 2 => "tengri", 3 => "captain-brine", _ => "cestus" });
                else road.GoOn(player);
            }
            if (name == null)
            {
                player.State.NotificationCollection.Keys.ToList().ForEach(player.State.NotificationCollection.RemoveItem); // all celebrations are over
                // Kindle hits the weakest, and asks for a target as long as nobody is hurt.
                _game.Server.Get<Prizes>().Give(player, [new() { Name = "kindle", Amount = 1 }], announce: false);
                var kindle = player.State.HeroCollection.GetCreaturesByConfigId("kindle").First().Id;
                foreach (var team in player.Change(s => s.Teams).Teams)
                {
                    Array.Clear(team.Boosters); // he has drunk what was there
                    team.Heroes[^1] = kindle;
                }
            }
            for (var battle = 1; battle < number; battle++)
            {
                maps.Win(player, "silverhorn", Difficulty.NORMAL, PlaceOf(battle), stars: 1, seconds: 50);
                if (battle > 1) maps.Visit(player, "silverhorn", Difficulty.NORMAL, battle == 2 ? "silverhorn_6_2" : "greenhorn_empty_1");
            }
        });
        _game.Do(() => _game.App.Get<RegionService>().VisitRegion("silverhorn", Difficulty.NORMAL)); // hears of it
        _game.Until(() => _game.App.Get<ITutorialManager>().ActiveOnboarding?.Name == name);
        var parameters = new HexBattleParameters { HexMapId = "silverhorn", HexTileName = PlaceOf(number), MapDifficulty = Difficulty.NORMAL, FirstGame = true, Stars = -1 };
        if (name == null)
        {
            Choose(parameters);
            return parameters;
        }
        _game.Do(() => _game.App.Get<ApplicationNavigation>().MoveTo(ApplicationFeatures.TUTORIAL_HEX_BATTLE,
            new TutorialHexBattleParameters { HexMapId = "silverhorn", HexTileName = PlaceOf(number), MapDifficulty = Difficulty.NORMAL }).Forget());
        _game.Until(() => _game.Panels.ActivePanel is TeamPanel && Lit != null);
        Fight();
        return parameters;
    }

    void Choose(HexBattleParameters battle)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().MoveTo(ApplicationFeatures.CAMPAIGN_BATTLE, battle).Forget());
        _game.Until(() => _game.Panels.ActivePanel is TeamPanel { CanChange: true });
        Assert.Null(Lit);
        Fight();
    }

    void Fight()
    {
        _game.Run(1);
        _game.Click("Fight");
        _game.Until(() => _game.Panels.ActivePanel is GenericBattlefieldPanel);
    }

    /// <summary>Does what the script asks for, until it asks for nothing more.</summary>
    /// <returns>What was lit up.</returns>
    List<string> FollowScript()
    {
        var (lit, battle, idle) = (new List<string>(), _game.Battle, 0);
        for (var step = 0; step < 600 && !battle.Battlefield.IsFinished && idle < 60; step++)
        {
            _game.Run(.2);
            var key = battle.Highlights.Items.FirstOrDefault(key => key != "booster_info");
            idle = lit.Count == 0 || key != null || Said != null || !battle.GameInput.Active ? 0 : idle + 1;
            if (key != null && key != lit.LastOrDefault()) lit.Add(key);
            if (Said is SimpleDialogPanel { ContinueButtonLabel.Length: > 0 }) _game.Click("And then?");
            else if (key == null || !battle.GameInput.Active) continue;
            else if (TutorialSwap.All.TryGetValue(key, out var swap)) _game.Drag(swap.From, swap.To);
            else _game.ClickAt(Lit!.Rect.WorldBox.Center);
        }
        Assert.True(battle.Battlefield.IsFinished || idle == 60, $"The script still waits at {lit[^1]}.");
        return lit;
    }

    void ReachSummary()
    {
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 1200);
        _game.Run(4);
        _game.ClickAt(new(540, 960));
        for (var friends = 0; friends < 10 && Lit == null; friends++)
        {
            _game.Run(3);
            if (_game.Panels.ActivePanel is not BattleSummaryPanel) _game.Click("Onward"); // somebody new is celebrated
        }
        Assert.IsType<BattleSummaryPanel>(_game.Panels.ActivePanel);
    }
}
