using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Explains what each star takes.</summary>
/// <param name="starDescriptions">A text key for each star, and the number in it.</param>
public sealed class StarsChallengeInfoWindow(WindowStack windowStack, params (string Key, int Number)[] starDescriptions)
{
    /// <summary>A lesson points at the close button.</summary>
    public bool HintCloseButton { get; init; }

    public IReadOnlyList<(string Key, int Number)> StarDescriptions => starDescriptions;

    /// <summary>The sooner the victory, the more stars.</summary>
    public static StarsChallengeInfoWindow ForBattle(WindowStack windowStack, BattleConfig battle) => new(windowStack,
        ("stars.battle.victory", 0), ("stars.battle.time", battle.StarTime2), ("stars.battle.time", battle.StarTime3));

    /// <summary>Each battle has its own times.</summary>
    public static StarsChallengeInfoWindow ForRegion(WindowStack windowStack) =>
        new(windowStack, ("stars.region.victory", 0), ("stars.region.fast", 0), ("stars.region.fastest", 0));

    public void CloseAction() => windowStack.Pop().Forget();
}
