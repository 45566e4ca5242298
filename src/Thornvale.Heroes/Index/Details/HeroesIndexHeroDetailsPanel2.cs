using Thornvale.Client.Services.Players;
using Thornvale.Heroes.Growth.Awakening;
using Thornvale.Heroes.Index.Gifts;

namespace Thornvale.Heroes.Index.Details;

/// <summary>Shows what a hero can become, whether the player has met him or not, and what the meeting brings.</summary>
public sealed class HeroesIndexHeroDetailsPanel2(LexiconService lexicon, LexiconGifts gifts, ActiveFeaturesService activeFeatures,
    AwakeningService awakening, DetailCards cards, WindowStack windowStack,
    AnalyticsManager analytics, YadService yad, GameConfig config, ProcessingPanelHelper processing) : IChanges
{
    public enum ShowStatsType { ASCENSION, AWAKENING, BLOOD_STARS }

    public event Action? OnChange;

    public HeroState SelectedHero { get; private set; } = null!;
    /// <summary>Those between whom the player can leaf.</summary>
    public IReadOnlyList<HeroState> Heroes { get; private set; } = [];
    /// <summary>At his highest, as soon as the server has told; until then as he begins.</summary>
    public Creature Creature => lexicon.GetPrediction(SelectedHero.Id) ?? Beginner;
    public bool IsPredicted => lexicon.GetPrediction(SelectedHero.Id) != null;
    public LexiconGift? Gift => gifts.Of(SelectedHero);
    public ShowStatsType CurrentShowStatsType { get; private set; }

    /// <summary>The player has turned to another hero.</summary>
    public Action<HeroState>? Chosen { get; set; }
    public Func<Task>? ShowPreview { get; set; }

    bool HasSkillTrees => activeFeatures.IsFeatureActive(Features.HERO_SKILL_TREE);
    Creature Beginner =>
        new SimpleHero { CreatureConfigId = SelectedHero.Id, Level = 1, Ascension = SelectedHero.Config.BaseAscension }.ToCreature(config.CreaturesConfig);

    public HeroesIndexHeroDetailsPanel2 Show(HeroState hero, IEnumerable<HeroState> heroes)
    {
        var isAnother = hero.Id != SelectedHero?.Id;
        (SelectedHero, Heroes) = (hero, [.. heroes]);
        if (isAnother)
        {
            CurrentShowStatsType = HasSkillTrees ? ShowStatsType.BLOOD_STARS : ShowStatsType.AWAKENING;
            analytics.Send(analytics.IndexEvents.PreviewHero(hero.Id, IndexEvents.PreviewAction.Full));
        }
        if (hero.IsNew) lexicon.ClearNewHeroNotification(hero.Id);
        if (!IsPredicted && (isAnother || !lexicon.HasAskedFor(hero.Id))) Predict(hero.Id).Forget();
        OnChange?.Invoke();
        return this;
    }

    /// <summary>Whoever is shown by then, the answer is kept for this hero. Without one he stays as he begins.</summary>
    async Task Predict(string heroId)
    {
        if ((await lexicon.GetMaxOutHeroDataAsync(heroId)).Success && heroId == SelectedHero.Id) OnChange?.Invoke();
    }

    /// <param name="step">1 for the next hero, -1 for the one before. Behind the last one the first follows.</param>
    public void Swipe(int step)
    {
        var place = Heroes.Index().First(hero => hero.Item.Id == SelectedHero.Id).Index;
        Chosen?.Invoke(Heroes[(place + step + Heroes.Count) % Heroes.Count]);
    }

    public void SelectHero(HeroState hero)
    {
        if (hero.Id == SelectedHero.Id) return;
        Chosen?.Invoke(hero);
        yad.ReportAction("open_hero_index").Forget();
        analytics.Send(analytics.IndexEvents.SelectHero(hero.Id, IndexEvents.UiSource.TopBar));
    }

    public void SwitchCurrentStatsType()
    {
        CurrentShowStatsType = CurrentShowStatsType switch
        {
            ShowStatsType.ASCENSION => ShowStatsType.AWAKENING,
            ShowStatsType.AWAKENING when HasSkillTrees => ShowStatsType.BLOOD_STARS,
            _ => ShowStatsType.ASCENSION,
        };
        OnChange?.Invoke();
    }

    public Task OpenPreview()
    {
        analytics.Send(analytics.IndexEvents.PreviewHero(SelectedHero.Id, IndexEvents.PreviewAction.Full));
        return ShowPreview?.Invoke() ?? Task.CompletedTask;
    }

    /// <summary>With all levels that it can have.</summary>
    public Task ShowSkill(CreatureSkill skill)
    {
        analytics.Send(analytics.GameEvents.OpenTooltipEvent(skill.Tooltip));
        if (config.SkillsLevelsConfig.GetLevelsSkillConfig(skill.Id) is { MaxLevel: > 1 } levels) skill = skill with { Level = levels.MaxLevel };
        return windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = skill.Kind, Content = cards.Of(skill), Option1 = ButtonConfigHelper.EmptyCancel("global.buttons.close"),
        });
    }

    public async Task OpenAwakeningInfo()
    {
        var hero = Creature;
        if (await processing.During(() => awakening.GetAwakeningStatModifications(hero.CreatureConfigId)) is not { Count: > 0 } steps) return;
        analytics.Send(analytics.HelpEvents.HelpWindowEvent(HelpEvents.HelpAction.View, "Awake_info"));
        await windowStack.Ask(new HeroesAwakeningInfoWindow(windowStack, hero, steps));
        analytics.Send(analytics.HelpEvents.HelpWindowEvent(HelpEvents.HelpAction.Close, "Awake_info"));
    }
}
