namespace Thornvale.Server;

/// <summary>Days of the game in a row.</summary>
/// <param name="First">Its first day, to count by.</param>
/// <param name="Start">When it begins, in unix seconds.</param>
/// <param name="End">When it is over and the next one begins.</param>
public readonly record struct Period(DateOnly First, long Start, long End);
