namespace Thornvale.Arena.Pvp;

/// <summary>The pages of the arena, in their order.</summary>
public enum PvpTab { BATTLE, DEFENSE, LEAGUES, HISTORY, RANKING, CRYSTALIUM }

/// <summary>The model of a page. Register it as a service, and the arena has a tab for it.</summary>
public interface IPvpTab
{
    PvpTab Tab { get; }

    /// <summary>The currencies that matter there.</summary>
    Currency[] Currencies => PvpFeature.UsualCurrencies;

    /// <summary>Something waits there for the player.</summary>
    bool HasNews => false;
}
