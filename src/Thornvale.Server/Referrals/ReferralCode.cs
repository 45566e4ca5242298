namespace Thornvale.Server.Referrals;

/// <summary>A player's code: his number, mixed so that nobody guesses the next one, in eight signs that are hard to mistake.</summary>
static class ReferralCode
{
    const string Signs = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
    const int Length = 8, Bits = 5;
    const ulong Mask = (1UL << Length * Bits) - 1, Mixer = 0x9E3779B97F4A7C15 & Mask;

    /// <summary>Undoes <see cref="Mixer"/>: each step doubles the bits that are right.</summary>
    static readonly ulong Inverse = Enumerable.Range(0, 6).Aggregate(Mixer, (inverse, _) => unchecked(inverse * (2 - Mixer * inverse)) & Mask);

    public static string Of(int player)
    {
        var mixed = unchecked((ulong)player * Mixer) & Mask;
        return string.Concat(Enumerable.Range(0, Length).Select(i => Signs[(int)(mixed >> i * Bits & 31)]));
    }

    /// <returns>0 for what is no code.</returns>
    public static int Read(string code)
    {
        if (code.Length != Length || code.Any(sign => !Signs.Contains(sign))) return 0;
        var mixed = code.Select((sign, i) => (ulong)Signs.IndexOf(sign) << i * Bits).Aggregate(0UL, (all, part) => all | part);
        var player = unchecked(mixed * Inverse) & Mask;
        return player <= int.MaxValue ? (int)player : 0;
    }
}
