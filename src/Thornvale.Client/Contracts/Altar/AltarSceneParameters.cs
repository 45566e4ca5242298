namespace Thornvale.Client.Contracts.Altar;

public enum AltarPageIndex { SCROLLS, SHARDS, HERO_SHARDS, FUSIONS, SPECIAL_GACHA }

public sealed record AltarSceneParameters
{
    public AltarPageIndex TabId { get; set; }
    public string? RecipeId { get; set; }
}
