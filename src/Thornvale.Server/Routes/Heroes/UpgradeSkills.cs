namespace Thornvale.Server.Routes.Heroes;

/// <summary>Books, and heroes of his family, raise a hero's skills. Chance decides which one, as long as both have levels left.</summary>
sealed class UpgradeSkills(HeroRecords records, Farewells farewells, Purse purse, Random random) : Route<SkillUpgradeMessage.Request, SkillUpgradeMessage.Response>
{
    protected override SkillUpgradeMessage.Response Handle(PlayerRequest player, SkillUpgradeMessage.Request request)
    {
        var config = player.Config;
        var hero = player.State.HeroCollection.GetItem(request.HeroId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This hero is not yours.");
        var relatives = Farewells.Check(player, request.Duplicates, hero.Id);
        var family = config.CreaturesConfig.GetFamilyMembers(hero.CreatureConfigId);
        List<string> books = [.. request.Items]; // heroes are listed there, too
        if (Array.Exists(relatives, other => !family.Contains(other.CreatureConfigId) || !books.Remove(other.CreatureConfigId))
            || !books.TrueForAll(book => config.SkillbooksConfig.CanTeach(book, hero)))
            throw new RequestRefused(ServerError.BAD_REQUEST, "This hero can't learn from them.");
        var (active, passive) = (hero.GetOpenActiveLevels(config.SkillsLevelsConfig), hero.GetOpenPassiveLevels(config.SkillsLevelsConfig));
        var cards = request.Items.Count;
        if (cards == 0 || cards > active + passive) throw new RequestRefused(ServerError.LIMIT_REACHED, "His skills have fewer levels left.");

        var price = config.SkillsLevelsPricesConfig.GetPriceForRarity(hero.Rarity);
        purse.Pay(player, price.CurrencyItem, price.Cost * cards);
        foreach (var (book, amount) in books.CountBy(book => book)) purse.Pay(player, book, amount);
        farewells.GiveUp(player, relatives);
        var reply = new SkillUpgradeMessage.Response { SkillId = hero.SkillConfigId, PassiveSkillId = hero.PassiveAbilities.FirstOrDefault("") };
        for (int card = 0; card < cards; card++)
        {
            bool raisesActive = reply.SkillLeveledBy < active && (reply.PassiveSkillLeveledBy == passive || random.Next(2) == 0);
            if (raisesActive) reply.SkillLeveledBy++;
            else reply.PassiveSkillLeveledBy++;
        }
        records.Change(player, hero.Id, changed =>
        {
            changed.SkillLevel += reply.SkillLeveledBy;
            changed.PassiveSkillLevel += reply.PassiveSkillLeveledBy;
        });
        return reply;
    }
}
