using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Summoning;

/// <summary>Tells players each day what the altar offers: the day's boost, this week's special summon and the next one.</summary>
sealed class SummonDays(GameWorld world, GameClock clock) : Renewal
{
    const string Series = "altar";
    const int DaysOfWeek = 7;

    public override void Renew(PlayerRequest player)
    {
        var today = clock.DayOf(player.Now);
        var offered = player.State.ActiveCrmPromotions.FindAll(promotion => promotion.PromotionSeriesId == Series);
        var due = List(today).ToArray();
        if (due.Select(promotion => promotion.PromotionId).SequenceEqual(offered.Select(promotion => promotion.PromotionId))) return;
        var promotions = player.Change(s => s.ActiveCrmPromotions);
        promotions.RemoveAll(offered.Contains);
        promotions.AddRange(due);
    }

    IEnumerable<CrmPromotion> List(DateOnly today)
    {
        if (world.SummonWeek.Boosts.GetValueOrDefault(today.DayOfWeek) is { Content: ScrollsBoostContent boost } day)
        {
            (boost.StartTimestamp, boost.EndTimestamp) = (clock.StartOf(today), clock.StartOf(today.AddDays(1)));
            yield return new() { PromotionId = -today.DayNumber, PromotionSeriesId = Series, Type = day.Type, Content = boost };
        }
        var summons = world.SummonWeek.SpecialSummons;
        if (summons.Count == 0) yield break;
        var monday = today.AddDays(-((int)today.DayOfWeek + DaysOfWeek - 1) % DaysOfWeek);
        for (var week = 0; week < 2; week++, monday = monday.AddDays(DaysOfWeek))
        {
            var summon = summons[monday.DayNumber / DaysOfWeek % summons.Count];
            yield return new()
            {
                PromotionId = -monday.DayNumber * DaysOfWeek, PromotionSeriesId = Series, Type = "SpecialGacha",
                Content = new SpecialGachaContent
                {
                    Config = new()
                    {
                        Id = $"{summon.Id}_{monday.DayNumber}", Heroes = summon.Heroes, HeroesProbabilities = summon.HeroesProbabilities, OpenCost = summon.OpenCost,
                        StartTimestamp = clock.StartOf(monday), EndTimestamp = clock.StartOf(monday.AddDays(DaysOfWeek)),
                    },
                },
            };
        }
    }
}
