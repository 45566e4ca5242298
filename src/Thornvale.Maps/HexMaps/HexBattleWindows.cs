using Thornvale.Client.Ui.Teams;

namespace Thornvale.Maps.HexMaps;

/// <summary>Tells of what the maps show of a battle: its enemies, its stars, and what may drop.</summary>
public sealed class HexBattleWindows(GameConfig config, Gamestate gamestate, ItemLooks looks, DetailCards cards, LocalizationManager texts, WindowStack windowStack,
    ItemTooltipHelper itemTooltips, BattleInput input, AnalyticsManager analytics)
{
    /// <summary>Who waits at the end; in a dungeon its guard alone counts.</summary>
    public static IEnumerable<CreatureDescription> EnemiesOf(BattleConfig battle)
    {
        IEnumerable<CreatureDescription> last = battle.Waves.LastOrDefault()?.Enemies ?? [];
        return battle.BattleType == BattleType.DUNGEON ? last.Where(enemy => enemy.Size == CreatureSize.BOSS) : last;
    }

    public bool IsNewRecord(HexMapTileConfig tile) =>
        gamestate.NotificationCollection.CheckNotification<NewTimeRecordNotificationDetails>(record => record.HexTileId == tile.Name);

    public Task<Result> OpenEnemy(CreatureDescription enemy, BattleConfig battle) => input.ShowEnemy(enemy, battle, CreatureWindowLocation.HEX_INFO);
    public Task OpenStarsInfo(BattleConfig battle) => windowStack.Push(StarsChallengeInfoWindow.ForBattle(windowStack, battle));

    /// <summary>
    /// Gear first, coins last. All pieces of a set are one drop where a boss has them; a dungeon gives pieces of whole sets, which are one drop together.
    /// </summary>
    public IEnumerable<RewardItem> DropsOf(BattleConfig battle)
    {
        var gear = battle.PotentialRewards.Where(IsGear).ToArray();
        var others = battle.PotentialRewards.Except(gear).Select(name => new RewardItem { Name = name }).ToArray();
        string[] sets = [.. gear.Select(name => config.GearConfig.GetGearSetModification(name)!.Set).Distinct()];
        var pieces = battle.BattleType == BattleType.DUNGEON && gear.Length > 1 ? [PiecesOf(sets)]
            : gear.Length > sets.Length ? sets.Select(set => PiecesOf(set))
            : gear.Select(name => new RewardItem { Name = name });
        return pieces.Concat(others.Skip(1)).Concat(others.Take(1));

        RewardItem PiecesOf(params string[] some) =>
            new PotentialGearSetRewardItem { StarsMin = battle.GearStars.Min, StarsMax = battle.GearStars.Max, Sets = [.. some] };
    }

    bool IsGear(string item) => config.GameItemsConfig.GetCategory(item) == GameItemCategory.GEAR;

    public Task OpenDrop(RewardItem drop, BattleConfig battle)
    {
        analytics.Send(analytics.GamePreparationEvents.PossibleDropClicked(battle.BattleKey.Difficulty, battle.BattleType));
        return drop is PotentialGearSetRewardItem sets ? Open(OfSets(sets, battle.BattleKey))
            : IsGear(drop.Name) ? Open(OfGear(drop.Name, battle.GearStars))
            : itemTooltips.OpenItemWindowAsync(drop, CreatureWindowLocation.HEX_MAP);
    }

    Task Open(DetailCard card) =>
        windowStack.Ask(new GenericContentWindow(windowStack) { Title = "tooltip.gear.label", Content = card });

    DetailCard OfSets(PotentialGearSetRewardItem drop, BattleKey battle) => new("hexmap.drops.sets")
    {
        Look = looks.Of(drop), Note = $"{texts.GetText("hexmap.drops.battle", battle.Id.Split('.')[^1])} · {Stars(drop.StarsMin, drop.StarsMax)}",
        Contents = drop.CreateSetsRewards(),
        Description = string.Join(" · ", drop.Sets.Select(set => texts.GetText(LocalizationHelper.GearSetName(set)))),
    };

    /// <summary>With its main value at the first and at the last level, for each number of stars that it may have here.</summary>
    DetailCard OfGear(string gearId, GearBoundaryStars stars) => cards.Of(new GearRewardItem { Name = gearId, Rarity = CreatureRarity.COMMON }) with
    {
        Note = $"{texts.GetText(LocalizationHelper.GearSetName(config.GearConfig.GetGearSetModification(gearId)!.Set))} · {Stars(stars.Min, stars.Max)}",
        Values =
        [
            .. from stat in config.GearConfig.GetMainStatModifier(gearId)
               from value in config.GearStatsConfig.GetStatConfig(stat)?.Stats ?? []
               where value.Ascension >= stars.Min && value.Ascension <= stars.Max
               let range = $"{Format(stat, value.BaseMain)} – {Format(stat, value.MaxMain)}"
               select new DetailValue(LocalizationHelper.GearSubStat(stat.Statistics), $"{Stars(value.Ascension, value.Ascension)}   {range}"),
        ],
    };

    string Format(StatModifier stat, int value) => texts.FormatStat(stat.Statistics, stat.ModificationType, value);
    string Stars(int min, int max) => StringExtensions.STAR_IMAGE + (min == max ? $"{min}" : texts.FormatAsRange(min, max));
}
