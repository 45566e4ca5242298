using static Thornvale.Client.Ui.Widgets.TutorialHandPointerHelper;

namespace Thornvale.Battles.Tutorial;

/// <summary>A swap that a lesson is about: the tiles that take part, and how the hand shows it.</summary>
public sealed record TutorialSwap(BoardCell From, BoardCell To, IReadOnlyCollection<BoardCell> Tiles, float HandRotation = BOTTOM_RIGHT_TO_CENTER)
{
    /// <summary>By the keys of their highlights.</summary>
    public static readonly IReadOnlyDictionary<string, TutorialSwap> All = new Dictionary<string, TutorialSwap>
    {
        ["match_gem_1"] = new(new(3, 1), new(3, 2), [new(3, 1), new(2, 2), new(3, 2), new(4, 2)]),
        ["match_gem_2"] = new(new(1, 3), new(0, 3), [new(0, 2), new(0, 3), new(0, 4), new(1, 3)]),
        ["match_gem_3"] = new(new(6, 0), new(6, 1), [new(6, 0), new(6, 1), new(6, 2), new(6, 3)], BOTTOM_TO_CENTER),
        ["create_power_gem_1"] = new(new(1, 2), new(0, 2), [new(0, 0), new(0, 1), new(0, 2), new(0, 3), new(1, 2)]),
        ["create_power_gem_2"] = new(new(3, 1), new(3, 0), [new(1, 0), new(2, 0), new(3, 0), new(4, 0), new(5, 0), new(3, 1)]),
        ["create_power_gem_3"] = new(new(3, 1), new(2, 2), [new(2, 1), new(3, 1), new(1, 2), new(2, 2), new(3, 2), new(4, 2), new(2, 3)]),
        ["use_power_gem_1"] = new(new(2, 0), new(2, 1), [new(2, 0), new(2, 1), new(2, 2), new(2, 3)]),
        ["use_power_gem_2"] = new(new(3, 0), new(3, 1), [new(3, 0), new(3, 1), new(3, 2), new(3, 3)]),
        ["use_power_gem_3"] = new(new(0, 0), new(0, 1), [new(0, 0), new(0, 1), new(0, 2), new(0, 3)]),
        ["battle_2_match_a_1"] = new(new(1, 3), new(0, 2), [new(1, 3), new(0, 4), new(0, 3), new(0, 2), new(0, 1)]),
        ["battle_2_match_a_2"] = new(new(4, 1), new(3, 2), [new(4, 1), new(4, 2), new(3, 1), new(3, 2), new(3, 3), new(3, 4), new(2, 2)]),
        ["battle_2_match_a_3"] = new(new(5, 3), new(6, 2), [new(5, 3), new(6, 1), new(6, 2), new(6, 3), new(6, 4)]),
        ["battle_2_match_c_1"] = new(new(2, 3), new(2, 2), [new(3, 2), new(2, 3), new(2, 2), new(1, 2), new(0, 2)]),
        ["battle_2_match_c_2"] = new(new(2, 1), new(2, 0), [new(3, 0), new(2, 1), new(2, 0), new(1, 0), new(0, 0)]),
        ["battle_2_match_c_3"] = new(new(4, 1), new(5, 1), [new(4, 1), new(5, 0), new(5, 1), new(5, 2), new(5, 3)]),
    };
}
