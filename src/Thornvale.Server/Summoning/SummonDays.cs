using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.Summoning;

/// <summary>Tells players each day what the altar offers: the day's boost, this week's special summon and the next one.</summary>
sealed class SummonDays(GameWorld world, GameClock clock) : Renewal
{
    const string Series = "altar";
    const int DaysOfWeek = 7;

    public override void Renew(PlayerRequest player)
    {
        var offered = player.State.ActiveCrmPromotions.FindAll(promotion => promotion.PromotionSeriesId == Series);
        var due = List(player.Now).ToArray();
        if (due.Select(promotion => promotion.PromotionId).SequenceEqual(offered.Select(promotion => promotion.PromotionId))) return;
        var promotions = player.Change(s => s.ActiveCrmPromotions);
        promotions.RemoveAll(offered.Contains);
        promotions.AddRange(due);
    }

    IEnumerable<CrmPromotion> List(long now)
    {
        var today = clock.Day(now);
        if (world.SummonWeek.Boosts.GetValueOrDefault(today.First.DayOfWeek) is { Content: ScrollsBoostContent boost } day)
        {
            (boost.StartTimestamp, boost.EndTimestamp) = (today.Start, today.End);
            yield return new() { PromotionId = -today.First.DayNumber, PromotionSeriesId = Series, Type = day.Type, Content = boost };
        }
        var summons = world.SummonWeek.SpecialSummons;
        if (summons.Count == 0) yield break;
        var thisWeek = clock.Week(now);
        foreach (var week in (Period[])[thisWeek, clock.Week(thisWeek.End)])
        {
            var monday = week.First.DayNumber;
            var summon = summons[monday / DaysOfWeek % summons.Count];
            yield return new()
            {
                PromotionId = -monday * DaysOfWeek, PromotionSeriesId = Series, Type = "SpecialGacha",
                Content = new SpecialGachaContent
                {
                    Config = new()
                    {
                        Id = $"{summon.Id}_{monday}", Heroes = summon.Heroes, HeroesProbabilities = summon.HeroesProbabilities, OpenCost = summon.OpenCost,
                        StartTimestamp = week.Start, EndTimestamp = week.End,
                    },
                },
            };
        }
    }
}
