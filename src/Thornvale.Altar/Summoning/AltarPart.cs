namespace Thornvale.Altar.Summoning;

/// <summary>
/// The panels of one part of the altar. The scene finds every class that derives from this one, builds the layout file of its name, and lets it register them;
/// a part needs no entry in any list. Windows register themselves.
/// </summary>
public abstract class AltarPart : Component
{
    /// <summary>What ends when the scene goes.</summary>
    public abstract IEnumerable<IDisposable> Register(ScrollsAltarScene scene);
}
