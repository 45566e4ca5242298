using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Battles;
using Thornvale.Server.Trade;

namespace Thornvale.Server.Offers;

/// <summary>Begins each player's offers on their day, and ends them.</summary>
sealed class OfferDays(GameWorld world, ServerOptions options, GameClock clock, PlayMoney money) : Renewal
{
    /// <summary>That cost money, at a time.</summary>
    const int MostPaid = 4;

    public override void Renew(PlayerRequest player)
    {
        var offers = player.Memory<RunningOffers>();
        foreach (var run in offers.Now.ToArray())
        {
            var plan = world.Offers.GetValueOrDefault(run.Name);
            if (plan != null && !CanHave(plan))
            {
                player.EndOffer(run.PromotionId);
                continue;
            }
            var days = plan?.When.Now(clock, player.Now);
            if (GameClock.IsAhead(run.End, player.Now, plan == null ? run.End : days?.End ?? 0)) continue;
            // One that was begun with a clock ahead becomes that of today: if it came again, its presents would, too.
            if (run.End > player.Now && days is { } now && player.State.ActiveCrmPromotions.GetCrmPromotionById(run.PromotionId) is { } promotion)
                Place(player, run.Name, promotion, now);
            else player.EndOffer(run.PromotionId);
        }
        foreach (var (name, plan) in world.Offers)
        {
            if (!CanHave(plan) || offers.Now.Exists(run => run.Name == name)) continue;
            if (player.State.Commander.HighestLevel < plan.When.Level || plan.When.Now(clock, player.Now) is not { } days) continue;
            if (plan.Needs != default && !player.State.OnBoardProgress.IsUnlocked(plan.Needs)) continue;
            if (plan.When.Every == OfferTime.Rhythm.ONCE && !CanPay(player, plan)) continue; // it would be over before there is new money
            if (plan.IsNotice && (offers.PopUpDay == clock.DayOf(player.Now).DayNumber || IsLate(plan.When, days, player.Now))) continue;
            var next = plan.When.Now(clock, days.End); // where the time zone was another one, it may have begun already
            var isNew = !offers.Begun.TryGetValue(name, out var last)
                || plan.When.Every != OfferTime.Rhythm.ONCE && last != days.First.DayNumber && last != next?.First.DayNumber;
            if (isNew && (!plan.IsPaid || CanSell(offers))) Begin(player, name, plan, days);
        }
    }

    /// <summary>Who comes at the end of a month would be told the same again in a few days.</summary>
    static bool IsLate(OfferTime when, Period days, long now) => when.Every == OfferTime.Rhythm.MONTH && now > (days.Start + days.End) / 2;

    bool CanHave(OfferPlan plan) => options.TestStore || !plan.NeedsStore;
    bool CanSell(RunningOffers offers) => offers.Now.Count(run => world.Offers.GetValueOrDefault(run.Name)?.IsPaid == true) < MostPaid;

    /// <summary>At least the cheapest of what it sells, from what is left for this month.</summary>
    bool CanPay(PlayerRequest player, OfferPlan plan) => plan.Prices.Count == 0 || plan.Prices.Values.Min() <= money.Left(player);

    void Begin(PlayerRequest player, string name, OfferPlan plan, Period days)
    {
        var promotion = ModelJson.Read<CrmPromotion>(ModelJson.Write(plan.Promotion))!;
        promotion.PromotionId = player.NewId();
        if (promotion.Content is CrmInboxContent letter) letter.CreatedTimestamp = player.Now;
        RaiseGear(player, promotion);
        player.Change(s => s.ActiveCrmPromotions).Add(promotion);
        Place(player, name, promotion, days);

        var (offers, today) = (player.Remember<RunningOffers>(), clock.DayOf(player.Now).DayNumber);
        if (plan is { HasRow: true, IsPaid: false }) Tell(NotificationType.NEW_CRM_PROMOTION); // a mark promises a present
        if (promotion.Content is CrmContentSpecialFreeOfferMessage) Tell(NotificationType.FREE_CRM_PROMOTION);
        if (!plan.PopsUp || offers.PopUpDay == today || !CanPay(player, plan)) return;
        offers.PopUpDay = today;
        Tell(NotificationType.CRM_PROMOTION);

        void Tell(NotificationType type) => player.Notify(new CrmPromotionNotificationDetails
        {
            Type = type, PromotionId = promotion.PromotionId, Scenes = [ScenesForCrm.LOBBY, ScenesForCrm.REGION_MAP],
        });
    }

    /// <summary>The files name the stars for a newcomer. Whoever finds better gear by now is offered better gear, too.</summary>
    static void RaiseGear(PlayerRequest player, CrmPromotion promotion)
    {
        var (more, packages) = (Spoils.StarsOfGear(player) - 1, new CrmPromotionList { promotion }.GetPackages());
        foreach (var gear in packages.SelectMany(package => package.Items).OfType<GearRewardItem>()) gear.Stars += more;
        if (promotion.Content is not CrmContentChooseSetOfferMessage { PotentialGearSet: var choice }) return;
        choice.StarsMin += more;
        choice.StarsMax += more;
    }

    /// <summary>It runs on these days.</summary>
    static void Place(PlayerRequest player, string name, CrmPromotion promotion, Period days)
    {
        foreach (var package in new CrmPromotionList { promotion }.GetPackages()) (package.Limits ??= new() { Available = 1 }).EndTimestamp = days.End;
        switch (promotion.Content)
        {
            case CrmContentChooseSetOfferMessage offer: offer.FinishTimestamp = days.End; break;
            case CrmContentAccumulatorOffer offer: offer.FinishTimestamp = days.End; break;
            case CrmContentGuildOfferMessage offer: offer.FinishTimestamp = days.End; break;
            case FirstPurchaseOfferContent offer: offer.FinishTimestamp = days.End; break;
            case PathOfferContent offer: offer.FinishTimestamp = days.End; break;
            case BoostContent boost: (boost.StartTimestamp, boost.EndTimestamp) = (days.Start, days.End); break;
        }
        player.Change(s => s.ActiveCrmPromotions);
        var offers = player.Remember<RunningOffers>();
        offers.Now.RemoveAll(run => run.PromotionId == promotion.PromotionId);
        offers.Now.Add(new(name, promotion.PromotionId, days.End));
        offers.Begun[name] = days.First.DayNumber;
    }
}
