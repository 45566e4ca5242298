using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>A hero still has something to learn before he can go into a fusion. It leads to where he learns.</summary>
/// <param name="Reason">Whether he lacks a level or a star.</param>
public sealed record MissingLevelAscensionWindow(WindowStack WindowStack, ApplicationNavigation Navigation, Creature CurrentHero, Ingredient Target, Status Reason)
{
    public void Close() => WindowStack.Close(this).Forget();

    public void Confirm()
    {
        Close();
        Navigation.OpenHeroes(new() { OpenMode = Reason == Status.MISSING_LEVEL ? Mode.LEVEL_UP : Mode.ASCENSION, HeroId = CurrentHero.Id });
    }
}
