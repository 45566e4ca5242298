namespace Thornvale.Altar.Summoning;

/// <summary>How far a summon has come.</summary>
public enum OpenScrollStage
{
    /// <summary>Nobody is being called.</summary>
    NONE,
    SENDING_REQUEST,

    /// <summary>It is known who comes, and the scroll opens.</summary>
    RESPONSE_READY,

    /// <summary>The scroll was blessed: the player chooses among several heroes.</summary>
    SELECTION_REQUIRED,

    /// <summary>He has chosen, and his hero comes.</summary>
    SELECTED,

    /// <summary>Everybody stands there.</summary>
    RESULTS,
}
