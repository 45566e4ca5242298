using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Contracts.Onboarding;

/// <summary>A lesson. The manager of the lessons decides which one runs; the screens lead the player through it, each with its own handler.</summary>
public interface IOnboarding
{
    /// <summary>By which the server schedules it, as "battle_1".</summary>
    string Name { get; }

    /// <summary>For the statistics, where one lesson has several subjects.</summary>
    string AnalyticName => Name;

    /// <summary>The only way on from a screen that doesn't know the lesson.</summary>
    DefaultAction DefaultAction { get; }

    /// <summary>What it has to say on the map of a region, where it only passes by.</summary>
    DialogPanel? HexMapMessage => null;

    /// <summary>There he does as he likes, and with the visit the lesson ends.</summary>
    string? LastFeature => null;

    /// <summary>The player has been led to its end: another one may take its place.</summary>
    void Finish();
}

public enum DefaultAction { GO_BACK, LOBBY, HEROES, MISSIONS, ALTAR, GUILD, SHOP }

/// <summary>The first look at the vale in a new difficulty.</summary>
public interface IDifficultyOnboarding : IOnboarding
{
    Difficulty Difficulty { get; }
}
