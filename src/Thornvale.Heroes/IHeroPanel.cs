using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes;

/// <summary>A panel of the heroes' scene. The scene finds it by its modes.</summary>
public interface IHeroPanel
{
    IReadOnlyList<Mode> Modes { get; }

    /// <summary>The currencies that matter here.</summary>
    Currency[] Currencies => [CurrencyType.COIN, CurrencyType.GOLD];

    /// <summary>A bar of the panel's own below; without one there is the main bar.</summary>
    object? BottomBar => null;

    /// <summary>Called before it is shown, and again when another page or another hero is asked for while it is on the screen.</summary>
    void Initialize(HeroPlace place);

    /// <summary>Something else has taken its place, and what the player has begun here is forgotten. It isn't while the help covers the panel.</summary>
    void Close() { }

    /// <summary>The player has gone to another feature.</summary>
    void Leave() { }
}

/// <summary>Where in the heroes' scene the player is.</summary>
/// <param name="ItemId">The piece of gear or the relic that is chosen, or -1.</param>
public sealed record HeroPlace(Mode Mode, int HeroId = 0, int ItemId = -1, Client.Contracts.Heroes.ChangeHeroPanelSource Source = default);
