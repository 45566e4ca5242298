namespace Thornvale.Client.Services.Onboarding;

static class HeroesToTeach
{
    /// <summary>The hero with whom the player began, if the lesson suits him, or otherwise the most grown one.</summary>
    public static Creature? HeroToTeach(this Gamestate gamestate, Predicate<Creature> suits) => gamestate.HeroCollection.AllItems.Where(hero => suits(hero))
        .MaxBy(hero => hero.CreatureConfigId == gamestate.GameProperties.SelectedFirstHero ? int.MaxValue : hero.Ascension);
}
