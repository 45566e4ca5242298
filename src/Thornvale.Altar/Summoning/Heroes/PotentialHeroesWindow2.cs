namespace Thornvale.Altar.Summoning.Heroes;

/// <summary>Who can come, and perhaps why more of them do now.</summary>
public sealed class PotentialHeroesWindow2(WindowStack windowStack)
{
    /// <summary>The keys of texts.</summary>
    public required string Title { get; init; }
    public string Description { get; init; } = "";
    public IReadOnlyList<string> DescriptionParameters { get; init; } = [];

    /// <summary>The name of a picture.</summary>
    public string Icon { get; init; } = "";

    /// <summary>They may have to be asked for first.</summary>
    public required Task<IReadOnlyList<CreatureConfig>> Heroes { get; init; }
    public required Action<CreatureConfig> ShowHero { get; init; }
    /// <summary>Tells more of them, or of others who come later.</summary>
    public Func<Task>? ShowNext { get; init; }
    public string NextLabel { get; init; } = "altar.potential_heroes.next";
    public ButtonConfig Button { get; } = ButtonConfigHelper.Ok("window.button.ok");

    public void CloseAction() => windowStack.Pop().Forget();
}
