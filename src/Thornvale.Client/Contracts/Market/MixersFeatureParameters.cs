namespace Thornvale.Client.Contracts.Market;

/// <param name="NeededItem">What the player needs: the mixer shows how it is made.</param>
public sealed record MixersFeatureParameters(MixersFeatureParameters.Type MixerType = default, string NeededItem = "")
{
    public enum Type { DRAGON_FOOD, DUST_SIZE, DUST_RAINBOW }
}
