using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>A hero still has something to learn before he can go into a fusion. It leads to where he learns.</summary>
/// <param name="TopLevel">The level that his stars allow, and that he needs for another star.</param>
public sealed record MissingLevelAscensionWindow(WindowStack WindowStack, ApplicationNavigation Navigation, Creature CurrentHero, Ingredient Target, int TopLevel)
{
    public bool LacksStars => CurrentHero.Ascension < Target.Ascension;
    public Mode NextStep => CurrentHero.Level < TopLevel ? Mode.LEVEL_UP : Mode.ASCENSION;

    public void Close() => WindowStack.Close(this).Forget();

    public void Confirm()
    {
        Close();
        Navigation.OpenHeroes(new() { OpenMode = NextStep, HeroId = CurrentHero.Id });
    }
}
