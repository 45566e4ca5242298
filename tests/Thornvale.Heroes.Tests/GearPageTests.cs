using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A new player dresses his first hero, with the real server.</summary>
public sealed class GearPageTests() : HeroPageTests(Mode.EQUIPMENT, (game, player) => game.Server.Get<Prizes>().Give(player,
[
    .. new[] { ("wolf_weapon", 1), ("wolf_helmet", 1), ("oak_weapon", 1), ("coin", 100_000), ("reroll_rune", 2) }
        .Select(gift => new RewardItem { Name = gift.Item1, Amount = gift.Item2 }),
]))
{
    HeroesEquipmentPanel Page => _game.App.Get<HeroesEquipmentPanel>();
    Creature Hero => State.HeroCollection.GetItem(HeroId)!;
    int Coins => State.GameItems.GetAmount("coin");

    [Fact]
    public void The_squire_dresses_a_hero_and_the_player_knows_better()
    {
        _game.Click("Auto-equip");
        var squire = Window<AutoEquipWindow>();
        _game.Until(() => squire.CanOptimize);
        _game.Do(() => squire.OpenDetailWindow(squire.Proposal.Weapon).Forget());
        Assert.NotEmpty(((DetailCard)Window<GenericContentWindow>().Content).Values);
        _game.Do(_game.Game.Input.GoBack);
        Window<AutoEquipWindow>();
        _game.Click("Put it all on");
        _game.Click("I know better"); // too late
        _game.Until(() => _game.Windows.TopModel == null);
        _game.Run(.5);
        Assert.Equal(2, Hero.Equipment.Count());
        Assert.DoesNotContain(State.NotificationCollection.GetNotifications<GearListNotificationDetails>().Values, news => Hero.Equipment.HasEquipped(news.GearId));

        // Another weapon costs what it takes to get the first one off.
        var (worn, other, coins) = (Hero.Equipment.Weapon, State.GearCollection.AllNotUsedGears.First(), Coins);
        _game.Do(() => Page.SelectGearAction(other.Id));
        var predicted = Page.PredictedHero!;
        _game.Click("Equip");
        Confirm();
        _game.Until(() => Hero.Equipment.Weapon == other.Id);
        Assert.Equal((coins - 100, predicted.Attack, predicted.Health), (Coins, Hero.Attack, Hero.Health));
        Assert.Equal(Gear.FREE, State.GearCollection.GetItem(worn)!.UsedBy);

        _game.Do(Page.SelectAllAction);
        int price = Page.TotalSellPrice, unworn = Page.SelectedToSell.Count;
        _game.Do(() => Page.SellSelectedGear().Forget());
        var warning = Window<ConfirmWindow2>();
        _game.Do(() => warning.ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
        _game.Until(() => State.GearCollection.AllNotUsedGears.Any() == false);
        Assert.Equal((coins - 100 + price, 2, false), (Coins, unworn, Page.SellModeActive));
    }

    [Fact]
    public void Precious_pieces_are_counted_before_they_are_sold()
    {
        _game.Do(() =>
        {
            foreach (var (place, gear) in State.GearCollection.AllNotUsedGears.Index()) gear.Rarity = place == 0 ? CreatureRarity.EPIC : CreatureRarity.RARE;
            Page.SelectAllAction();
            Page.SellSelectedGear().Forget();
        });
        _game.Run(1);
        Assert.Contains(_game.Texts(), text => text.Contains("pieces go to the merchant, epic or legendary: 1."));
    }

    [Fact]
    public void The_filter_stays_until_it_would_hide_what_the_player_comes_for()
    {
        var weapon = State.GearCollection.AllNotUsedGears.First(gear => gear.SlotType == GearSlotType.WEAPON);
        _game.Do(() => Page.Bag.Filter.CurrentFilterSet.SelectedSlotTypes.Add(GearSlotType.HEAD));
        Visit(Core.Model.State.Equipment.EMPTY_SLOT);
        Assert.Equal(GearSlotType.HEAD, Assert.Single(Page.Bag.Listed).SlotType);
        Visit(weapon.Id);
        Assert.Contains(weapon, Page.Bag.Listed);

        void Visit(int gear)
        {
            _game.Do(() => _game.App.Get<HeroesScene>().OpenListAsync().Forget());
            _game.Run(1);
            _game.Do(() => _game.App.Get<HeroesScene>().Open(new(Mode.EQUIPMENT, HeroId, gear)).Forget());
            _game.Run(1);
        }
    }

    [Fact]
    public void A_piece_rises_blow_by_blow_and_may_have_second_thoughts()
    {
        var gear = State.GearCollection.AllNotUsedGears.First();
        _game.Do(() => Page.SelectGearAction(gear.Id));
        _game.Click("Upgrade");
        var anvil = Window<GearUpgradeWindow>();
        Assert.Equal((3, 15), (anvil.DesiredUpgradeLevel, anvil.Info.MaxLevel));
        _game.Click("Keep hammering");
        _game.Until(() => anvil is { Stage: GearUpgradeWindow.PanelStage.INTERACTIVE, SelectedGear.Level: 3 });
        Assert.False(anvil.CanReroll);

        _game.Click("For certain");
        _game.Do(() => anvil.SetDesiredLevel(9));
        int coins = Coins, cost = anvil.GetGuaranteeUpgradeCost();
        _game.Click("Upgrade for certain");
        _game.Until(() => anvil is { Stage: GearUpgradeWindow.PanelStage.INTERACTIVE, SelectedGear.Level: 9 });
        Assert.Equal(coins - cost, Coins);

        _game.Click("Reroll");
        Confirm();
        var choice = Window<GearRerollSelectStatsWindow>();
        _game.Do(() => choice.ToggleSubStat(GearRerollSelectStatsWindow.SelectionOption.NEW));
        _game.Click("Keep these");
        _game.Until(() => State.RunningProcesses.Keys.Length == 0);
        Assert.Equal(choice.NewSubStats.Select(stat => stat.Value), State.GearCollection.GetItem(gear.Id)!.AdditionalStats.Select(stat => stat.Value));
        Assert.Equal(1, State.GameItems.GetAmount("reroll_rune"));

        _game.OnServer(player => _game.Server.Get<Anvil>().Roll(player, gear.Id)); // its answer was lost
        HearNews();
        _game.Run(1);
        _game.Click("Upgrade for certain");
        Window<GearRerollSelectStatsWindow>();
    }

    [Fact]
    public void A_lesson_leads_from_a_piece_in_the_bag_to_the_anvil()
    {
        var (gear, highlighter, steps) = (State.GearCollection.AllNotUsedGears.Last(), _game.App.Get<ObjectHighlighter2>(), new List<string>());
        Page.OnGearSelected = () => steps.Add("selected");
        Page.GearDetails.OnUpgradeWindowShow = window => window.OnGearReadyToUpgrade = () => steps.Add("ready");
        _game.Do(() => Page.SetTutorialMode(HeroesEquipmentPanel.HighlightMode.GEAR, gear.Id));
        _game.Run(.1);
        Assert.NotNull(Assert.Single(highlighter.GetHighlightedObjects()).Get<Sections.ItemCell>());
        _game.Do(() => Page.SelectGearAction(gear.Id));
        _game.Do(() => Page.SetTutorialMode(HeroesEquipmentPanel.HighlightMode.UPGRADE));
        Assert.Equal("heroes.advanced.gear.upgrade", Assert.Single(highlighter.GetHighlightedObjects()).Get<ActionButton>()!.LabelIds);
        _game.Click("Upgrade");
        Window<GearUpgradeWindow>();
        Assert.Equal(["selected", "ready"], steps);
    }

    /// <summary>As after a lost connection.</summary>
    [Fact]
    public void Who_owes_a_choice_is_asked_at_his_next_visit()
    {
        var gear = State.GearCollection.AllNotUsedGears.First();
        _game.OnServer(player =>
        {
            player.ChangeItem(s => s.GearCollection, gear.Id).Level = 8;
            _game.Server.Get<Anvil>().Roll(player, gear.Id);
        });
        HearNews();
        _game.Do(() => _game.App.Get<HeroesScene>().OpenListAsync().Forget());
        _game.Run(1);
        _game.Do(() => _game.App.Get<HeroesScene>().Open(new(Mode.EQUIPMENT, HeroId)).Forget());
        Assert.Equal(gear.Id, Window<GearRerollSelectStatsWindow>().Gear.Id);
        _game.Do(() => _game.Windows.Clear().Forget()); // the server closes
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void The_best_gear_is_found_among_many_pieces()
    {
        var config = _game.App.Get<GameConfig>();
        var smith = _game.Server.Get<GearSmith>();
        for (int id = 1000; id < 1500; id++)
            State.GearCollection.SetItem(id, smith.Make(id, config.GearConfig[id % config.GearConfig.Count].GearConfigId, (CreatureRarity)(1 + id % 5), 1 + id % 6));
        Equipment best = default;
        _game.Game.Loop.Run(async () => best = await _game.App.Get<AutoEquipService>().ComputeBestEquipmentForAsync(Hero));
        Assert.True(best.IsFullyEquipped());
        Assert.All(AutoEquipService.GearSlotTypes, slot => Assert.Equal(slot, State.GearCollection.GetItem(best.GearIdInSlot(slot))!.SlotType));
    }

    /// <summary>Some classes have no use for more than so much of a statistic.</summary>
    [Fact]
    public void The_squire_keeps_to_the_limits_of_a_class()
    {
        var config = _game.App.Get<GameConfig>();
        var attack = new StatModifier { Statistics = Statistics.ATTACK, ModificationType = ModificationType.ADD };
        config.AutoEquipConfig[Hero.Class] = [new() { Stat = attack, Weight = 1, Limit = Hero.Attack + 20 }];
        foreach (var (id, points) in new[] { (1001, 90), (1002, 15), (1003, 5) })
            State.GearCollection.SetItem(id, new()
            {
                Id = id, UsedBy = Gear.FREE, Set = "none", SlotType = GearSlotType.HEAD,
                MainStat = new() { Statistics = attack.Statistics, ModificationType = attack.ModificationType, Value = points },
            });
        foreach (var gear in State.GearCollection.AllNotUsedGears.Where(gear => gear.Id < 1000).ToArray()) State.GearCollection.RemoveItem(gear.Id);
        Equipment best = default;
        _game.Game.Loop.Run(async () => best = await _game.App.Get<AutoEquipService>().ComputeBestEquipmentForAsync(Hero));
        Assert.Equal((1002, 1), (best.Head, best.Count()));
    }
}
