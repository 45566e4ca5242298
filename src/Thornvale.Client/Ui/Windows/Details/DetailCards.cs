using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Writes the cards of things. A new kind of thing gets a method here, and no window of its own.</summary>
public sealed class DetailCards(GameConfig config, Gamestate gamestate, ItemLooks looks, LocalizationManager texts)
{
    public DetailCard Of(RewardItem reward) => reward switch
    {
        GearRewardItem gear => Of(gear.ToGameItem(config.GameItemsConfig)),
        PotentialGearSetRewardItem chest => OfItem(chest.Name, looks.Of(reward)) with { Contents = chest.CreateSetsRewards() },
        PotentialChestReward chest => OfItem(chest.Name, looks.Of(reward)) with { Contents = chest.PotentialRewards },
        ChestReward chest => OfItem(chest.Name, looks.Of(reward)) with { Contents = chest.Rewards },
        ShardReward shard => OfItem(shard.Name, looks.Of(reward)) with
        {
            Name = LocalizationHelper.ScrollShardNameKey(shard.RelatedGameItem),
            Note = LocalizationHelper.ScrollDescription(shard.RelatedGameItem, config.ScrollsConfig, texts),
        },
        _ => OfItem(reward.Name, looks.Of(reward)),
    };

    public DetailCard Of(GameItem item) => item switch
    {
        GearItem gear when gamestate.GearCollection.GetItem(gear.LinkedGearId) is { } owned => Of(owned),
        GearItem gear => OfGear(gear.Name, looks.Of(item), gear.Rarity),
        _ => OfItem(item.Name, looks.Of(item)),
    };

    public DetailCard Of(Gear gear) => OfGear(gear.ConfigId, looks.Of(gear), gear.Rarity, gear);

    /// <summary>With what each level does, counted from 0 as on its icon.</summary>
    public DetailCard Of(RelicData relic) => new(LocalizationHelper.RelicName(relic.Name))
    {
        Look = looks.OfRelic(relic.Config.RelicId, relic.Level),
        Note = string.Join(" · ", (string[])
        [
            Rarity(relic.Rarity, GameItemCategory.RELIC),
            .. relic.Role == RelicRole.UNDEFINED ? [] : (string[])[texts.GetText(LocalizationHelper.RelicRole(relic.Role))],
            .. Restrictions(relic.Config),
        ]),
        Levels = OfLevels(relic.LeveledPassiveEffectId, relic.Level, LocalizationHelper.PassiveSkillDescriptionKey, first: 0),
    };

    /// <summary>What a skill does, at each of its levels if it has some.</summary>
    /// <param name="gained">How many of its levels are new.</param>
    public DetailCard Of(CreatureSkill skill, int gained = 0) => new(skill.Name)
    {
        Look = new(skill.Icon),
        Note = texts.GetText(skill.When, skill.Bonus),
        Description = skill.Level == 0 ? texts.GetText(skill.Description) : "",
        Levels = skill.Level == 0 ? []
            : OfLevels(skill.Id, skill.Level,
                skill.Use == SkillUse.ACTIVE ? LocalizationHelper.SkillDescriptionKey : LocalizationHelper.PassiveSkillDescriptionKey, gained),
    };

    public DetailCard OfBooster(BoosterConfig booster) => new(LocalizationHelper.BoosterNameKey(booster.BoosterConfigId))
    {
        Look = looks.Of(booster.BoosterConfigId), Note = texts.GetText("booster.max_amount", texts.FormatAsNumber(MostOf(booster))),
        Description = texts.GetText(LocalizationHelper.BoosterDescriptionKey(booster.BoosterConfigId)),
    };

    /// <summary>Each potion says it itself. For all machines it is the same.</summary>
    int MostOf(BoosterConfig booster) =>
        config.GuildWarSiegeBoostersConfig.ContainsKey(booster.BoosterConfigId) ? Team.MACHINES_OF_A_KIND : booster.MaxAmount;

    public DetailCard OfTrap(string trapId, string icon) => new(LocalizationHelper.GetTrapName(trapId))
    {
        Look = new(icon), Description = texts.GetText(LocalizationHelper.GetTrapDescription(trapId)),
    };

    DetailCard OfItem(string name, ItemLook look)
    {
        if (config.GameItemsConfig.GetCategory(name) == GameItemCategory.RELIC && config.GetRelicData(name) is { } relic) return Of(relic);
        if (config.BoostersConfig.GetBoosterConfig(name) is { } booster) return OfBooster(booster) with { Look = look };
        return new(LocalizationHelper.GameItemName(name))
        {
            Look = look,
            Note = LocalizationHelper.ScrollDescription(name, config.ScrollsConfig, texts),
            Description = texts.GetText(LocalizationHelper.GameItemDescription(name)),
        };
    }

    /// <param name="gear">Nothing as long as nobody has it: its values are drawn when somebody wins it.</param>
    DetailCard OfGear(string configId, ItemLook look, CreatureRarity rarity, Gear? gear = null)
    {
        var kind = config.GearConfig.GetGearSetModification(configId);
        return new(kind == null ? LocalizationHelper.GameItemName(configId) : LocalizationHelper.GearSlot(kind.SlotType))
        {
            Look = look,
            Note = Rarity(rarity, GameItemCategory.GEAR) + (kind == null ? "" : $" · {texts.GetText(LocalizationHelper.GearSetName(kind.Set))}"),
            Description = kind == null ? "" : texts.GetText(LocalizationHelper.GearSetTooltipDescription(kind.Set))
                + (gear == null ? "\n" + texts.GetText("tooltip.gear.drawn_later") : ""),
            Values = gear == null ? [] : [Value(gear.MainStat) with { IsMain = true }, .. gear.AdditionalStats.Select(Value)],
        };
    }

    DetailValue Value(StatisticsModification stat) => new(LocalizationHelper.GearSubStat(stat.Statistics), texts.FormatStat(stat));

    DetailLevel[] OfLevels(string skillId, int reached, Func<string, string> description, int gained = 0, int first = 1)
    {
        return [.. (config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId)?.Levels ?? [skillId]).Select((id, index) => Describe(id, first + index))];

        DetailLevel Describe(string id, int level) => new(level, texts.GetText(description(id)), level <= reached, level <= reached && level > reached - gained);
    }

    string Rarity(CreatureRarity rarity, GameItemCategory thing) =>
        texts.GetText(LocalizationHelper.Rarity(rarity, thing)).ColorText(RarityColorSet.GetColor(rarity));

    /// <summary>Who may wear it.</summary>
    IEnumerable<string> Restrictions(RelicConfig relic) =>
        relic.ClassRestrictions.Count + relic.FactionRestrictions.Count + relic.ColorRestrictions.Count == 0 ? [texts.GetText("relic.no_restrictions")] :
    [
        .. relic.ClassRestrictions.Select(kind => texts.GetText(LocalizationHelper.CreatureClass(kind))),
        .. relic.FactionRestrictions.Select(faction => texts.GetText(LocalizationHelper.CreatureFactionName(faction))),
        .. relic.ColorRestrictions.Select(color => texts.GetText($"color.{color.ToString().ToLowerInvariant()}")),
    ];
}
