namespace Thornvale.Core.Model.State;

/// <summary>A field of the war as a player sees it: both halves of the map have the same ones.</summary>
/// <param name="OppositeSide">It lies on the opponent's half.</param>
public readonly record struct FieldIdType(string InteractiveId, bool OppositeSide);
