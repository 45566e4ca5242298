using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Growth.Feeding;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Client.Ui.Windows.ConfirmWindow2;

namespace Thornvale.Heroes.Growth.Skills;

/// <summary>Books, and heroes of his family, raise a hero's skills. Nobody knows which one before.</summary>
public sealed class HeroesSkillsLevelUpTab(FeedingServices services, SkillUpgradeMessage skillUpgrade, OnboardingService onboarding,
    CreatureSkills skills, DetailCards cards, ItemLooks looks, LocalizationManager texts)
    : FeedingTab(services, new() { Label = "heroes.skills.confirm", Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = false, DoubleLine = true })
{
    public override Mode Mode => Mode.SKILLS_LEVEL_UP;
    public override Currency[] Currencies => Hero?.Color == Core.Model.Battle.TileColor.NEUTRAL
        ? [CurrencyType.COIN, CurrencyType.ASTRALTOME_EPIC, CurrencyType.ASTRALTOME_LEGENDARY]
        : [CurrencyType.COIN, CurrencyType.SKILLBOOK_RARE, CurrencyType.SKILLBOOK_EPIC, CurrencyType.SKILLBOOK_LEGENDARY];

    SkillsLevelsConfig Levels => Services.Config.SkillsLevelsConfig;

    /// <summary>A card for each level that is left.</summary>
    protected override int MostPicks => Hero is { } hero ? hero.GetOpenActiveLevels(Levels) + hero.GetOpenPassiveLevels(Levels) : 0;
    public override bool IsComplete => MostPicks == 0;
    public override (string, string[]) Need =>
        ("heroes.skills.need", [LocalizationHelper.Rarity(Hero?.Rarity ?? CreatureRarity.COMMON, GameItemCategory.SKILLBOOK)]);
    protected override bool UsesGrowth => false;
    protected override string? WhyEnough => Picked.Count >= MostPicks ? "toast.skill_level_up.max_items" : null;

    protected override string SortSetting => SettingsManager.SKILL_LEVEL_UP_FILTER;
    protected override GamePreparationEvents.SortSource SortSource => GamePreparationEvents.SortSource.SKILL_LEVEL_UP;
    protected override bool Suits(Creature other, Creature hero) => other.FamilyId == hero.FamilyId;
    protected override IEnumerable<GameItem> Items => Services.Config.SkillbooksConfig.Skillbooks
        .Where(book => Hero is { } hero && Services.Config.SkillbooksConfig.CanTeach(book.Id, hero))
        .Select(book => new GameItem { Name = book.Id, Amount = Services.Gamestate.GameItems.GetAmount(book.Id) });
    protected override FilterWindow CreateFilterWindow(HeroesFilterSet filter) =>
        Services.FilterWindows.CreateHeroesFilterWindowDefault(filter, GamePreparationEvents.FiltersSource.SKILL_UP, FilterOptions);

    Price Price => Services.Config.SkillsLevelsPricesConfig.GetPriceForRarity(Hero?.Rarity ?? CreatureRarity.UNDEFINED) is var one
        ? new(one.Cost * Picked.Count, one.CurrencyItem) : default;

    protected override void RefreshButton() =>
        (ConfirmButton.Price, ConfirmButton.Currency, ConfirmButton.Enabled) = (Price.Cost, Picked.Count > 0 ? Price.CurrencyItem : "", Picked.Count > 0);

    /// <summary>A book for rarer heroes is dear.</summary>
    protected override async Task<bool> Allows(Offering offering)
    {
        if (offering is not ItemOffering { Name: var book }) return true;
        var rarity = Services.Config.SkillbooksConfig.GetRarity(book);
        if (rarity == Hero?.Rarity) return true;
        string warning = rarity switch
        {
            CreatureRarity.LEGENDARY => "heroes.legendary_book_warning_window.description",
            CreatureRarity.EPIC => "heroes.epic_book_warning_window.description",
            _ => "heroes.rare_book_warning_window.description",
        };
        return await Services.WindowStack.Ask(new GenericContentWindow(Services.WindowStack)
        {
            Title = "heroes.skills.costly_book.title",
            Content = new DetailCard(LocalizationHelper.GameItemName(book)) { Look = looks.Of(book), Description = texts.GetText(warning) },
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Ok("heroes.skills.costly_book.use"),
        }) == ActionType.OPTION_2;
    }

    public Task ShowSkill(CreatureSkill skill)
    {
        Services.Analytics.Send(Services.Analytics.GameEvents.OpenTooltipEvent(skill.Tooltip));
        return Services.WindowStack.Push(Window(skill.Kind, cards.Of(skill), "global.buttons.close"));
    }

    protected override async Task<Result> GiveUp()
    {
        if (Picked.Count == 0 || Hero is not { } hero) return Result.Ok;
        if (!await Services.Resources.Covers(Price, "hero_skill_level_up")) return Result.Ok;
        await ExplainChance();
        var heroes = PickedHeroes.ToList();
        List<string> items = [.. Services.Heroes.GetCreatures(heroes).Select(relative => relative.CreatureConfigId), .. PickedItems];
        ReportHeroes();
        var before = hero.Clone();
        var answer = await skillUpgrade.DecideAsync(new() { HeroId = hero.Id, Items = items, Duplicates = heroes });
        if (!answer.Success) return answer;
        Report(before, items, answer.Response!);
        if (!Services.HeroesScene.IsAt(Mode, hero.Id)) return Result.Ok; // nothing comes over another page
        Clear();
        Refresh();
        await ShowRaised(answer.Response!);
        return Result.Ok;
    }

    async Task ExplainChance()
    {
        if (onboarding.IsCompleted(ContentType.SKILL_LEVEL_UP_RANDOMNESS_WINDOW)) return;
        await Services.WindowStack.Ask(Create(Services.WindowStack, "heroes.leveled_skill_window.random_skill_window_header",
            "heroes.leveled_skill_window.random_skill_window_description", ButtonConfigHelper.Default("window.button.ok"), disableDefaultClose: true));
        onboarding.ContentTutorialShown(ContentType.SKILL_LEVEL_UP_RANDOMNESS_WINDOW, OnBoardProgress.COMPLETE).Forget();
    }

    /// <summary>One skill after the other.</summary>
    async Task ShowRaised(SkillUpgradeMessage.Response raised)
    {
        var gains = skills.Of(Hero!, showLevels: true).Select(skill => (Skill: skill, Gained: skill.Use switch
        {
            SkillUse.ACTIVE => raised.SkillLeveledBy,
            SkillUse.PASSIVE => raised.PassiveSkillLeveledBy,
            _ => 0,
        })).Where(gain => gain.Gained > 0).ToList();
        foreach (var (skill, gained) in gains)
            await Services.WindowStack.Ask(Window("heroes.skills.raised.title",
                cards.Of(skill, gained) with { Note = texts.GetText("heroes.skills.raised.levels", $"{skill.Level - gained}", $"{skill.Level}") },
                skill == gains[^1].Skill ? "global.buttons.close" : "global.buttons.next"));
    }

    GenericContentWindow Window(string title, DetailCard card, string button) =>
        new(Services.WindowStack) { Title = title, Content = card, Option1 = ButtonConfigHelper.Ok(button) };

    void Report(Creature before, List<string> items, SkillUpgradeMessage.Response raised)
    {
        var events = Services.Analytics.GamePreparationEvents;
        Services.Analytics.Send(events.UpgradeSkill(before.AppearanceId, before.Id, items.CountBy(item => item).ToDictionary(),
            new Dictionary<string, int> { [raised.SkillId] = raised.SkillLeveledBy, [raised.PassiveSkillId] = raised.PassiveSkillLeveledBy }));
        if (raised.SkillLeveledBy > 0 && before.GetOpenActiveLevels(Levels) == raised.SkillLeveledBy)
            Services.Analytics.Send(events.SkillMaxed(before.AppearanceId, before.Id, raised.SkillId));
        if (raised.PassiveSkillLeveledBy > 0 && before.GetOpenPassiveLevels(Levels) == raised.PassiveSkillLeveledBy)
            Services.Analytics.Send(events.SkillMaxed(before.AppearanceId, before.Id, raised.PassiveSkillId));
    }
}
