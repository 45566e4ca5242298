using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A hero learns from another one and from an item. The first hero comes first, unless he knows most of it already.</summary>
public sealed class HeroLevelUpLesson(Gamestate gamestate, GameConfig config) : Lesson("hero_level_up", DefaultAction.HEROES, ApplicationFeatures.HEROES)
{
    Creature? Hero => gamestate.HeroCollection.GetItem(HeroId);
    public int HeroId { get; private set; } = -1;

    public override string? Begin()
    {
        base.Begin();
        HeroId = gamestate.HeroToTeach(CanLearn)?.Id ?? -1;
        return HeroId < 0 ? "No hero available to level up!"
            : Teacher == null ? "No hero available to burn!"
            : Item == null ? "No dummy available to burn!"
            : null;
    }

    bool CanLearn(Creature hero) => hero.Level <= 3 * config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension) / 4;

    /// <summary>Who is to teach him: best of his own colour, otherwise the least grown.</summary>
    public Creature? Teacher => Hero is not { } pupil ? null : gamestate.HeroCollection.AllItems
        .Where(hero => hero.Id != HeroId && hero.LockedBy is [] or [CapturingFeature.FUSION_INFO])
        .OrderBy(hero => hero.Color == pupil.Color ? -1 : hero.Ascension).FirstOrDefault();

    /// <summary>What he is to learn from besides, best of his colour.</summary>
    public GameItem? Item => Hero is not { } pupil ? null : gamestate.GameItems.QueryCategory(GameItemCategory.EXPERIENCE)
        .OrderByDescending(item => config.ExperienceConfig.GetConfigByName(item.Name)?.Color == pupil.Color).FirstOrDefault();
}
