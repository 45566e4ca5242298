namespace Thornvale.Social.Profile;

/// <summary>Who stands for the player where he takes part himself: his portrait in person, or else his strongest hero.</summary>
public sealed class PlayerFigures(Gamestate gamestate, GameConfig config, IAssets assets)
{
    public FigureData? Own => Find(gamestate.SpecialItems.FindByAvatarId(gamestate.Commander.AvatarId)?.AvatarName)
        ?? Find(gamestate.HeroCollection.AllItems.MaxBy(hero => hero.Power)?.CreatureConfigId);

    /// <returns>Nothing for what is no creature.</returns>
    public FigureData? Find(string? creature)
    {
        var look = creature == null ? null : config.CreaturesConfig.GetCreatureConfig(creature)?.AppearanceId ?? creature;
        return look != null && assets.Has(typeof(FigureData), look) ? assets.Get<FigureData>(look) : null;
    }
}
