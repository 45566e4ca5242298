using Thornvale.Server.Lessons;

namespace Thornvale.Server.Summoning;

/// <summary>Calls heroes out of scrolls, by the chances that the player has read. Whoever asks has taken the price.</summary>
public sealed class Summons(Prizes prizes, FirstHour lessons, Random random)
{
    /// <summary>Among so many legends a blessed player may choose.</summary>
    const int BlessedChoices = 2;

    /// <summary>Opens scrolls one after the other. A blessed one opens a choice in place of giving somebody.</summary>
    /// <param name="response">Of the route that was asked.</param>
    public T Open<T>(PlayerRequest player, string scrollId, int amount, T response) where T : BuyAndOpenScrollMessage.Response
    {
        CheckRoom(player, amount);
        player.Did("open_scroll", amount, scrollId);
        if (lessons.Summoned(player, scrollId).ToArray() is [var friend, ..] friends)
        {
            response.Prizes = Give(player, friends);
            if (response is OpenScrollsMessage.Response first) first.Rarity = player.Config.CreaturesConfig.GetCreatureConfig(friend)!.Rarity;
            return response;
        }
        var scroll = player.Config.ScrollsConfig.Get(scrollId);
        var boosts = ScrollBoosts.At(player.Now, player.Config, player.State);
        var (chances, pity) = (scroll.GetChances(boosts.Rarity), player.Config.ScrollsConfig.GetPity(scrollId));
        var (best, heroes) = (ScrollChances.GetRarest(scroll.HeroesProbabilities), player.Config.GetPool(scrollId).ToArray());
        var lowest = chances.Where(chance => chance.Value > 0).Min(chance => chance.Key);
        var better = chances.Where(chance => chance.Value > 0 && chance.Key > lowest).ToDictionary();
        var drawn = new List<CreatureConfig>();
        for (var i = 0; i < amount; i++)
        {
            var isTenthAlike = better.Count > 0 && drawn.Count == ScrollChances.AtOnce - 1 && drawn.TrueForAll(hero => hero.Rarity == lowest);
            var rarity = DrawRarity(player, isTenthAlike ? better : chances, best, pity, player.Config.ScrollsConfig.GetPityId(scrollId));
            var pool = heroes.Where(hero => hero.Rarity == rarity).ToArray();
            var hero = Wishes.Try(player, pool) ?? DrawHero(pool, boosts.Heroes.Groups);
            if (rarity == CreatureRarity.LEGENDARY && scroll.IsLegendBlessed(boosts.For(scroll), player.State.GameItems.GetAmount(ScrollChances.Blessing)))
            {
                if (!scroll.IsBlessedForFree(boosts.For(scroll))) player.Change(s => s.GameItems).Add(ScrollChances.Blessing, -1);
                OfferChoice(player, scrollId, hero, pool);
                response.Blessed = true;
            }
            else
            {
                Wishes.Fulfil(player, hero.CreatureConfigId);
                drawn.Add(hero);
            }
        }
        response.Prizes = Give(player, drawn.Select(hero => hero.CreatureConfigId));
        if (response is OpenScrollsMessage.Response answer) answer.Rarity = response.Blessed ? CreatureRarity.LEGENDARY : drawn.Max(hero => hero.Rarity);
        return response;
    }

    /// <summary>One of the heroes of a season.</summary>
    public SummonSpecialGachaMessage.Response OpenSpecial(PlayerRequest player, SpecialGachaConfig summon)
    {
        CheckRoom(player, 1);
        var heroes = summon.Heroes.Select(player.Config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>().ToArray();
        var chances = summon.GetChances(player.Config.CreaturesConfig);
        var rarity = DrawRarity(player, chances, ScrollChances.GetRarest(chances), player.Config.SpecialGachaConfigs.PityConfig, SpecialSummons.Streak);
        var hero = DrawHero([.. heroes.Where(hero => hero.Rarity == rarity)], groups: []);
        return new() { Prizes = Give(player, [hero.CreatureConfigId]), Rarity = rarity };
    }

    /// <summary>The altar itself shows who has come, so nobody else does.</summary>
    /// <param name="isFused">He was made of others, and not called.</param>
    public List<RewardItem> Give(PlayerRequest player, IEnumerable<string> heroIds, bool isFused = false)
    {
        var prizesOfHeroes = heroIds.Select(id => new RewardItem { Name = id, Amount = 1 }).ToArray();
        foreach (var hero in prizesOfHeroes) player.Did(isFused ? "fuse_hero" : "summon_hero", to: hero.Name);
        return prizes.Give(player, prizesOfHeroes, announce: false);
    }

    /// <summary>Each hero needs a place among the others, or in the inbox.</summary>
    public static void CheckRoom(PlayerRequest player, int heroes)
    {
        var (home, inbox) = (player.State.HeroCollection, player.State.InboxRewardsCollection);
        var places = Math.Max(0, player.State.GetHeroCapacity(0) - home.GetCreatures(0).Count()) + Math.Max(0, inbox.Capacity - inbox.Keys.Length);
        if (places < heroes) throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no place left for new heroes, neither at home nor in the inbox.");
    }

    /// <summary>By chance, unless a streak of bad luck ends here.</summary>
    /// <param name="best">What the player is certain of then, whatever a boost makes of the chances.</param>
    CreatureRarity DrawRarity(PlayerRequest player, IReadOnlyDictionary<CreatureRarity, float> chances, CreatureRarity best, Pity? pity, string pityId)
    {
        var streak = player.State.PitySystem.UnluckyScrollsStreak.GetValueOrDefault(pityId);
        var rarity = pity.GetState(streak) == PitySystemState.GUARANTEE ? best : Draw(chances);
        if (pity != null) player.Change(s => s.PitySystem).UnluckyScrollsStreak[pityId] = rarity == best ? 0 : streak + 1;
        return rarity;
    }

    CreatureRarity Draw(IReadOnlyDictionary<CreatureRarity, float> chances)
    {
        var possible = chances.Where(chance => chance.Value > 0).ToArray();
        var left = random.NextDouble() * possible.Sum(chance => chance.Value);
        foreach (var (rarity, chance) in possible)
            if ((left -= chance) < 0) return rarity;
        return possible[^1].Key;
    }

    /// <summary>Heroes of a boosted group come as often as the group promises, all others alike.</summary>
    CreatureConfig DrawHero(CreatureConfig[] pool, DropRateBoostGroup[] groups)
    {
        var luck = random.NextDouble();
        foreach (var group in groups)
        {
            var heroes = pool.Where(hero => group.Heroes.Contains(hero.CreatureConfigId)).ToArray();
            if (heroes.Length == 0) continue;
            if ((luck -= group.Chance) < 0 || heroes.Length == pool.Length) return heroes[random.Next(heroes.Length)];
            pool = [.. pool.Except(heroes)];
        }
        return pool[random.Next(pool.Length)];
    }

    void OfferChoice(PlayerRequest player, string scrollId, CreatureConfig hero, CreatureConfig[] pool)
    {
        var others = pool.Where(other => other != hero).ToArray();
        random.Shuffle(others);
        player.AddItem(s => s.RunningProcesses, id => new()
        {
            Id = id, ProcessType = ProcessType.HERO_SUMMON_SELECTION, Status = ProcessStatus.CREATED,
            Data = new HeroSummonSelectionLongRunningProcessData
            {
                HeroesToSelect = [hero.CreatureConfigId, .. others.Take(BlessedChoices - 1).Select(other => other.CreatureConfigId)],
                ScrollId = scrollId, Rarity = hero.Rarity,
            },
        });
    }
}
