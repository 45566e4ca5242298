using Thornvale.Client.Ui.Components;

namespace Thornvale.Guilds.War;

/// <summary>Shows on a squad that is tired, and how much.</summary>
public sealed class HandicapIcon : Component, IClickable
{
    [SceneField] ImageFromBundle2 _icon = null!;

    public void Setup(int useCount)
    {
        Object.SetActive(useCount > 0);
        if (useCount > 0) _icon.Setup($"handicap_icon_{Math.Min(useCount, HandicapInfoWindow.Levels)}");
    }
}
