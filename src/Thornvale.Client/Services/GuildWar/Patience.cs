namespace Thornvale.Client.Services.GuildWar;

/// <summary>Lets something be tried again after 1, 2, 4 and at last each 30 seconds.</summary>
sealed class Patience
{
    const int Longest = 30;
    long _next;
    int _pause;

    public bool IsOver(long now)
    {
        if (now < _next) return false;
        _pause = Math.Clamp(_pause * 2, 1, Longest);
        _next = now + _pause;
        return true;
    }

    public void Reset() => (_next, _pause) = (0, 0);
}
