using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Explains what each star takes.</summary>
/// <param name="starDescriptions">A text key for each star, and the turns in it.</param>
public sealed class StarsChallengeInfoWindow(WindowStack windowStack, params (string Key, string Turns)[] starDescriptions)
{
    /// <summary>A lesson points at the close button.</summary>
    public bool HintCloseButton { get; init; }

    public IReadOnlyList<(string Key, string Turns)> StarDescriptions => starDescriptions;

    /// <summary>The sooner the victory, the more stars.</summary>
    public static StarsChallengeInfoWindow ForBattle(WindowStack windowStack, BattleConfig battle) => ForBattles(windowStack, [battle]);

    /// <summary>Long battles have more turns than short ones.</summary>
    public static StarsChallengeInfoWindow ForBattles(WindowStack windowStack, IReadOnlyCollection<BattleConfig> battles)
    {
        const string star = "hexmap.stars.challenge_info_window.";
        var isOneLength = battles.DistinctBy(battle => battle.StarTime3).Count() == 1;
        return new(windowStack, (star + "first_star_new", ""), (star + "second_star_new", TurnsIn(battle => battle.StarTime2)),
            (star + (isOneLength ? "third_star_new" : "third_star_generic"), TurnsIn(battle => battle.StarTime3)));

        string TurnsIn(Func<BattleConfig, int> time)
        {
            var (least, most) = (BattleTime.TurnsIn(battles.Min(time)), BattleTime.TurnsIn(battles.Max(time)));
            return least == most ? $"{least}" : $"{least}–{most}";
        }
    }

    public void CloseAction() => windowStack.Pop().Forget();
}
