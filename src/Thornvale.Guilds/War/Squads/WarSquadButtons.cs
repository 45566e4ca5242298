namespace Thornvale.Guilds.War;

/// <summary>The places for what can be done with a squad.</summary>
static class WarSquadButtons
{
    /// <param name="item">The squad that is shown when one of them is clicked.</param>
    public static void Subscribe(this List<GenericActionButton> buttons, Func<WarSquadItem> item)
    {
        foreach (var (index, button) in buttons.Index())
        {
            Task Click() => item().Buttons[index].Click();
            button.Subscribe(Click, () => Click().Forget()); // one that is switched off says why
        }
    }

    public static void Show(this List<GenericActionButton> buttons, WarSquadItem item)
    {
        foreach (var (index, button) in buttons.Index())
        {
            button.Object.SetActive(index < item.Buttons.Length);
            if (index < item.Buttons.Length) button.Setup(item.Buttons[index].Config);
        }
    }
}
