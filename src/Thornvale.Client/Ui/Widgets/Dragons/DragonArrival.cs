using Thornvale.Client.Services.Dragons;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Beside a text: it tells how the player gets a dragon that he doesn't have yet.</summary>
public sealed class DragonArrival : Component
{
    [SceneField] LocalizableText _text = null!;
    [Inject] DragonsService _dragons = null!;

    /// <returns>Whether there is anything to tell.</returns>
    public bool Setup(in DragonData dragon)
    {
        var region = dragon.Unlocked ? null : _dragons.FindRegionOf(dragon.DragonConfigId!);
        var day = dragon.Unlocked || region != null ? null : _dragons.FindGiftDayOf(dragon.DragonConfigId!);
        if (day != null) _text.SetIdsWithParams("dragons.comes", $"{day}");
        if (region != null) _text.SetIdsWithParams("dragons.wakes", $"region.{region}.in_sentence");
        var isKnown = region != null || day != null;
        Object.SetActive(isKnown);
        return isKnown;
    }
}
