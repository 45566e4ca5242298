using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>The skill trees of one hero. One thing grows at a time.</summary>
public sealed class HeroesSkillTreeTab(HeroesScene heroesScene, HeroSkillTreeService trees, HeroCollectionService heroes, SkillTreeWindows windows,
    WindowStack windowStack, ToastManager2 toasts, DialogPanelHelper dialogs, SettingsManager settings, SkillTreeAnalyticsHelper skillTreeAnalytics,
    Gamestate gamestate, ApplicationNavigation navigation, AnalyticsManager analytics,
    ActiveFeaturesService activeFeatures) : SelectableModelBase, IAdvancedSubTab
{
    public enum State { LOADING_DATA, READY, SKILL_TREES_SETUP_DONE, SKILL_TREE_CHANGED, UPGRADE_MAIN_STAT, UPGRADE_MAIN_STAT_MAX, SHOW_TUTORIAL, BUY_NODE }

    const string DontAsk = "DONT_SHOW_UPGRADE_SKILL_TREE_MAIN_STAT_WINDOW", ShowHelp = "SHOW_UPGRADE_MAIN_STAT_PANEL_HELP_UPGRADE_MAIN_STAT_PANEL";

    readonly ButtonConfig _resetButton = ButtonConfigHelper.EmptyCancel("skill_tree.reset_button");
    int _currentSelectedSkillTreeIndex;
    /// <summary>What is shown when the player comes back from the celebration of a blood star.</summary>
    Action? _afterCelebration;

    CustomActionBottomBar ActionBottomBar => field ??= new(nameof(HeroesSkillTreeTab), navigation, analytics,
        new(OpenSacrificeHeroesPanel, ButtonConfigHelper.Default("skill_tree.sacrifice_button")), new(ResetPointsAsync, _resetButton));

    public IReadOnlyList<Mode> Modes => activeFeatures.IsFeatureActive(Features.HERO_SKILL_TREE) ? [Mode.SKILL_TREE] : [];
    public Currency[] Currencies => [CurrencyType.SKILL_TREE_MATERIAL];
    public object BottomBar => ActionBottomBar;

    public event Action<State>? StateChanged;
    public State CurrentState { get; private set { field = value; StateChanged?.Invoke(value); } }

    public int HeroId { get; private set; }
    public Creature? Hero => heroes.GetCreature(HeroId);
    public IReadOnlyList<HeroSkillTreeDisplayData> HeroSkillTreeDisplayDatas { get; private set; } = [];
    public HeroSkillTreeDisplayData? CurrentSelectedSkillTree => HeroSkillTreeDisplayDatas.ElementAtOrDefault(_currentSelectedSkillTreeIndex);
    /// <summary>The place of what the hero has learnt last.</summary>
    public int BoughtNodeId { get; private set; }

    public void Initialize(HeroPlace place)
    {
        if (place.HeroId != HeroId) (HeroSkillTreeDisplayDatas, _afterCelebration) = ([], null);
        HeroId = place.HeroId;
        LoadOrTell().Forget();
    }

    async Task LoadOrTell()
    {
        var result = await LoadAsync();
        if (!result.Success) await WindowsHelper.PushErrorWindow(windowStack, result.Error);
    }

    /// <summary>Again, when it has failed.</summary>
    public async Task<Result> LoadAsync()
    {
        CurrentState = State.LOADING_DATA;
        var result = await UpdateSkillTreesDataAsync();
        if (!result.Success)
        {
            CurrentState = State.READY;
            return result;
        }
        _currentSelectedSkillTreeIndex = Math.Clamp(_currentSelectedSkillTreeIndex, 0, Math.Max(0, HeroSkillTreeDisplayDatas.Count - 1));
        CurrentState = State.SKILL_TREES_SETUP_DONE;
        var after = _afterCelebration;
        _afterCelebration = null;
        after?.Invoke();
        return result;
    }

    async Task<Result> UpdateSkillTreesDataAsync()
    {
        var heroId = HeroId;
        var result = await trees.GetAllSkillTreesDataForHeroAsync(heroId, CancelOnDeselect());
        if (result.Success && heroId == HeroId) HeroSkillTreeDisplayDatas = result.Data!;
        _resetButton.Enabled = Hero is { } hero && trees.GetPointsSpentByHero(hero) > 0;
        ActionBottomBar.NotifyChanges();
        return result;
    }

    public void SelectTree(string skillTreeId)
    {
        _currentSelectedSkillTreeIndex = Math.Max(0, HeroSkillTreeDisplayDatas.ToList().FindIndex(tree => tree.SkillTreeId == skillTreeId));
        CurrentState = State.SKILL_TREE_CHANGED;
    }

    public Task<Result> UpgradeMainStatAsync() => Tend(async (hero, tree) =>
    {
        if (tree.IsMainStatMaxedOut) return Result.Ok;
        int cost = tree.NextUpgradeStatCost;
        if (!settings.GetBool(DontAsk, false))
        {
            var (confirmed, dontAskAgain) = await windows.UpgradeMainStat(cost, tree.MainAttribute);
            settings.SetPreference(DontAsk, dontAskAgain);
            if (!confirmed) return Result.Ok;
        }
        return await Grow(hero, tree, cost, () => trees.UpgradeMainStatAsync(hero, tree.SkillTreeId), grown =>
        {
            skillTreeAnalytics.SendUpgradeMainStatEvent(hero, grown, cost);
            return () =>
            {
                Tell("skill_tree.stat_upgraded.toast", LocalizationHelper.GetSkillTreeMainAttributeName(tree.MainAttribute));
                CurrentState = grown.IsMainStatMaxedOut ? State.UPGRADE_MAIN_STAT_MAX : State.UPGRADE_MAIN_STAT;
            };
        });
    });

    /// <summary>Learns what grows at a place, or tells why the hero can't.</summary>
    public Task<Result> ProcessNodeWithIndexAsync(int place) => Tend(async (hero, tree) =>
    {
        var node = tree.AllNodes[place];
        if (node.IsOwnedByHero) await windows.ShowSkill(node.Config);
        else if (!tree.IsMainStatMaxedOut) await HandleMainStatNotMaxedOut(tree);
        else if (!node.IsAvailableToUnlock) TellWhatComesFirst(tree, node.Config);
        else if (await windows.BuySkill(node.Config))
        {
            return await Grow(hero, tree, node.Config.UnlockCost, () => trees.UnlockNodeAsync(hero, tree.SkillTreeId, place), grown =>
            {
                skillTreeAnalytics.SendBuyNodeEvent(hero, grown, node.Config);
                return () => (BoughtNodeId, CurrentState) = (place, State.BUY_NODE);
            });
        }
        return Result.Ok;
    });

    public void ShowSkillNodeDescription(int place)
    {
        if (CurrentSelectedSkillTree?.AllNodes.ElementAtOrDefault(place) is { } node) windows.ShowSkill(node.Config).Forget();
    }

    /// <summary>Spends the player's seeds, if the hero is ready for what that earns him.</summary>
    /// <param name="grown">Gets the tree when it is done; returns what shows it.</param>
    async Task<Result> Grow(Creature hero, HeroSkillTreeDisplayData tree, int cost, Func<Task<Result<bool>>> ask, Func<HeroSkillTreeDisplayData, Action> grown)
    {
        if (gamestate.GameItems.GetAmount(SkillTreeRules.Material) < cost)
        {
            Tell("skill_tree.not_enough_points.toast");
            return Result.Ok;
        }
        switch (trees.CanSpentPoints(hero, cost))
        {
            case CanSpentPointsActionType.NOT_ENOUGH_ASCENSION:
                if (await windows.RequireAscension(hero)) await heroesScene.OpenAdvancedDetailsAsync(HeroId, pushBack: false);
                return Result.Ok;
            case CanSpentPointsActionType.NOT_ENOUGH_AWAKENING:
                if (!await windows.RequireAwakening(hero)) return Result.Ok;
                if (gamestate.OnBoardProgress.IsUnlocked(ContentType.AWAKENING)) await heroesScene.Open(new(Mode.AWAKENING, HeroId));
                else Tell("toast.awakening_not_unlocked.message");
                return Result.Ok;
        }
        CurrentState = State.LOADING_DATA;
        var answer = await ask();
        if (!answer.Success)
        {
            CurrentState = State.READY;
            return answer;
        }
        var now = heroes.GetCreature(hero.Id) ?? hero;
        var show = grown(tree.Of(now));
        await UpdateSkillTreesDataAsync();
        if (!heroesScene.IsAt(Mode.SKILL_TREE, hero.Id)) return Result.Ok; // nothing comes over another page
        if (!answer.Data) show();
        else
        {
            _afterCelebration = show;
            if (!await heroesScene.Celebrate(new(now, HeroCelebration.Occasion.BLOOD_STAR))) _afterCelebration = null;
        }
        return Result.Ok;
    }

    public Task<Result> ResetPointsAsync() => Tend(async (hero, tree) =>
    {
        var (cost, spent) = (trees.ResetSkillTreePrice, trees.GetPointsSpentByHero(hero));
        if (spent == 0)
        {
            Tell("skill_tree.nothing_to_reset.toast");
            return Result.Ok;
        }
        if (!await windows.Reset(cost, spent)) return Result.Ok;
        CurrentState = State.LOADING_DATA;
        var answer = await trees.ResetSkillTreeAsync(hero.Id);
        if (answer.Success)
        {
            skillTreeAnalytics.SendResetEvent(hero, tree, cost.Cost, spent);
            answer = await UpdateSkillTreesDataAsync();
        }
        CurrentState = State.READY;
        return answer;
    });

    public Task OpenSacrificeHeroesPanel() => heroesScene.Open(new(Mode.SACRIFICE_DUPLICATE_HEROES, HeroId));

    /// <summary>Nothing happens before the server has told of the trees.</summary>
    Task<Result> Tend(Func<Creature, HeroSkillTreeDisplayData, Task<Result>> act) =>
        Hero is { } hero && CurrentSelectedSkillTree is { } tree ? act(hero, tree) : Task.FromResult(Result.Ok);

    /// <summary>At length the first time.</summary>
    async Task HandleMainStatNotMaxedOut(HeroSkillTreeDisplayData tree)
    {
        if (!settings.GetBool(ShowHelp, true))
        {
            Tell("skill_tree.complete_main_stat.toast", LocalizationHelper.GetSkillTreeMainAttributeName(tree.MainAttribute));
            return;
        }
        CurrentState = State.SHOW_TUTORIAL;
        await dialogs.BeginDialog(new SimpleDialogPanel
        {
            Header = "skill_tree.complete_main_stat.tutorial_window.header",
            Message = "skill_tree.complete_main_stat.tutorial_window.description",
            ContinueButtonLabel = "global.buttons.continue",
            Position = SimpleDialogPanel.PositionType.MIDDLE,
            Offset = -150,
            DefaultCloseAction = () =>
            {
                settings.SetPreference(ShowHelp, false);
                CurrentState = State.READY;
                dialogs.EndDialog().Forget();
            },
        });
    }

    void TellWhatComesFirst(HeroSkillTreeDisplayData tree, HeroSkillTreeConfig.Node node) =>
        Tell(node.RequiredNodesToUnlock.Count > 1 ? "skill_tree.unlock_previous_skill.either.toast" : "skill_tree.unlock_previous_skill.toast",
            [.. node.RequiredNodesToUnlock.Select(place => LocalizationHelper.PassiveSkillNameKey(tree.AllNodes[place].Config.PassiveAbilityId))]);

    void Tell(string text, params string[] parameters) => toasts.Show(new Toast { Description = text, DescriptionParameters = parameters });
}
