using static Thornvale.Client.Ui.Windows.ConfirmWindow2;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>What skill trees ask the player before anything grows.</summary>
public sealed class SkillTreeWindows(WindowStack windowStack, LocalizationManager texts)
{
    public Task ShowSkill(HeroSkillTreeConfig.Node node) => Ask(OfSkill(node), ButtonConfigHelper.Ok("window.button.ok"));

    public async Task<bool> BuySkill(HeroSkillTreeConfig.Node node) =>
        await Ask(OfSkill(node), Close, ButtonConfigHelper.Buy(new(node.UnlockCost, SkillTreeRules.Material), "skill_tree.unlock_button")) == ActionType.OPTION_2;

    /// <returns>Whether to go on, and whether to ask never again.</returns>
    public async Task<(bool Confirmed, bool DontAskAgain)> UpgradeMainStat(int cost, CreatureAttribute attribute)
    {
        var card = new DetailCard(LocalizationHelper.GetSkillTreeMainAttributeName(attribute))
        {
            Look = new($"stat_{attribute}".ToLowerInvariant()), Description = texts.GetText("skill_tree.upgrade_window.message"),
        };
        var window = Window(card, "skill_tree.upgrade_window.title", Close,
            ButtonConfigHelper.Buy(new(cost, SkillTreeRules.Material), "skill_tree.upgrade_button"), "skill_tree.upgrade_window.dont_ask");
        var answer = await windowStack.Ask(window);
        return (answer == ActionType.OPTION_2, window.Checked);
    }

    public async Task<bool> Reset(Price cost, int pointsToRecover)
    {
        var question = Create(windowStack, "skill_tree.resetting_points_window.title", "skill_tree.resetting_points_window.message", Close,
            ButtonConfigHelper.Buy(cost, "skill_tree.resetting_points_window.reset_button"));
        question.MessageParameters = [$"{pointsToRecover}"];
        return await windowStack.Ask(question) == ActionType.OPTION_2;
    }

    /// <summary>The next blood star needs a hero of more stars.</summary>
    public Task<bool> RequireAscension(Creature hero) =>
        Require(hero, after => after.Ascension++, "ascension", ButtonConfigHelper.Ok("skill_tree.require_ascension.button"));

    /// <summary>The next blood star needs a hero who is more awake.</summary>
    public Task<bool> RequireAwakening(Creature hero) => Require(hero, after => after.Awakening++, "awakening", ButtonConfigHelper.Ok("heroes.awake.button"));

    async Task<bool> Require(Creature hero, Action<Creature> change, string what, ButtonConfig go)
    {
        var after = hero.Clone();
        change(after);
        var window = Window(new HeroStep(hero, after), $"skill_tree.require_{what}.title", Close, go);
        window.Message = $"skill_tree.require_{what}.message";
        return await windowStack.Ask(window) == ActionType.OPTION_2;
    }

    static ButtonConfig Close => ButtonConfigHelper.EmptyCancel("global.buttons.close");

    static DetailCard OfSkill(HeroSkillTreeConfig.Node node) => new(LocalizationHelper.PassiveSkillNameKey(node.PassiveAbilityId)) { Look = new(node.IconId) };

    Task<ActionType> Ask(DetailCard card, ButtonConfig option1, ButtonConfig? option2 = null) => windowStack.Ask(Window(
        card with { Description = HighlightedNumbers.In(texts.GetText(card.Name.Replace(".name", ".description", StringComparison.Ordinal))) },
        "heroes.skill.passive.header", option1, option2));

    GenericContentWindow Window(object content, string title, ButtonConfig option1, ButtonConfig? option2, string check = "") =>
        new(windowStack) { Title = title, Content = content, Option1 = option1, Option2 = option2, CheckLabel = check };
}
