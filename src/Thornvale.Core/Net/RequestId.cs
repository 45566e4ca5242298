namespace Thornvale.Core.Net;

/// <summary>Numbers the requests of one run, from 1.</summary>
public sealed class RequestId
{
    int _last;

    public int Get() => ++_last;

    public void ClearCounter() => _last = 0;
}
