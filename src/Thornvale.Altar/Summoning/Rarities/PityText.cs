namespace Thornvale.Altar.Summoning.Rarities;

static class PityText
{
    /// <summary>Tells how long bad luck has lasted, or that it ends; nothing where nobody counts.</summary>
    public static void ShowPity(this LocalizableText text, PitySystemState state, int streak, int guarantee)
    {
        text.Object.SetActive(state != PitySystemState.INACTIVE);
        text.SetIdsWithParams(state == PitySystemState.GUARANTEE ? "scroll_screen.pity_system.guarantee_label" : "altar.pity_system.counter_label",
            [$"{streak}", $"{guarantee}"]);
    }
}
