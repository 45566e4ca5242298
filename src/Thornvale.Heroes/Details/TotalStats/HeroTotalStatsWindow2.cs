namespace Thornvale.Heroes.Details.TotalStats;

/// <summary>Tells what each of a hero's statistics is made of.</summary>
/// <param name="TransparentMode">It stands over the statistics of the hero's page, who stays in sight.</param>
public sealed record HeroTotalStatsWindow2(WindowStack WindowStack, Creature Hero, bool TransparentMode)
{
    public void Close() => WindowStack.Pop().Forget();
    public void OpenAbbreviations() => WindowStack.Push(new AbbreviationsWindow(WindowStack, AtBottom: TransparentMode)).Forget();
}

/// <summary>Tells what the statistics are good for.</summary>
public sealed record AbbreviationsWindow(WindowStack WindowStack, bool AtBottom)
{
    public void Close() => WindowStack.Pop().Forget();
}
