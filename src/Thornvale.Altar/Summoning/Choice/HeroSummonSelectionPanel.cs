namespace Thornvale.Altar.Summoning.Choice;

/// <summary>Two legends have answered, and the player takes one.</summary>
public sealed class HeroSummonSelectionPanel(Summon summon, CreatureWindowManager creatureWindows, ToastManager2 toasts) : SelectableModelBase, IChanges
{
    const int Nobody = -1;

    public event Action? OnChange;

    public IReadOnlyList<CreatureConfig> Heroes => summon.Heroes;

    /// <summary>His place among them.</summary>
    public int SelectedHero { get; private set; } = Nobody;
    public ButtonConfig Confirm { get; } = new() { Label = "altar.choice.confirm", Appearance = ButtonConfig.AppearanceType.PURCHASE, Enabled = false };

    public override void Selected() => Select(Nobody);

    /// <summary>Another click lets him go again.</summary>
    public void SelectHero(int hero) => Select(hero == SelectedHero ? Nobody : hero);

    public Task<Result> ConfirmSelection() => summon.Choose(SelectedHero);
    public void ShowToast() => toasts.Show(new Toast { Description = "legend.blessing_not_chosen.toast" });
    public Task OpenDetails(int hero) => creatureWindows.OpenBasicHeroWindow(Heroes[hero], CreatureWindowLocation.BLESSING);

    void Select(int hero)
    {
        SelectedHero = hero;
        Confirm.Enabled = hero >= 0 && hero < Heroes.Count;
        OnChange?.Invoke();
    }
}
