namespace Thornvale.Core.Model.Config;

public class OnboardingConfig
{
    [JsonProperty("select_hero")] public SelectHeroConfig SelectHero { get; set; } = new();
}

/// <summary>The heroes from which a new player chooses the first one.</summary>
public class SelectHeroConfig
{
    [JsonProperty("red")] public string Red { get; set; } = "";

    [JsonProperty("green")] public string Green { get; set; } = "";

    [JsonProperty("blue")] public string Blue { get; set; } = "";
}
