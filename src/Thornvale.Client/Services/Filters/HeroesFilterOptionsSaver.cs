namespace Thornvale.Client.Services.Filters;

/// <summary>Lets the window of filters open again as the player has left it, as long as he stays on the screen.</summary>
public sealed class HeroesFilterOptionsSaver
{
    public float ContentPos { get; private set; }
    public bool IsBuffExpanded { get; private set; }
    public bool IsDebuffExpanded { get; private set; }

    public void Save(float contentPosition, bool buffsExpanded, bool debuffsExpanded) =>
        (ContentPos, IsBuffExpanded, IsDebuffExpanded) = (contentPosition, buffsExpanded, debuffsExpanded);

    public void Reset() => Save(0, false, false);
}
