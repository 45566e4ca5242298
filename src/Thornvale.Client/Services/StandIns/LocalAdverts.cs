using Thornvale.Client.App;
using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Stands in for an advert network: a window in place of a video, which the player watches to its end or not.</summary>
public sealed class LocalAdverts(ClientOptions options, WindowStack windowStack) : IAdvertPlatform
{
    bool _started;

    public event Action<bool>? AvailabilityChanged;
    public bool VideoAvailable => options.StandIns && _started;

    /// <summary>What nobody watches needs no consent.</summary>
    public Task AskForConsent() => Task.CompletedTask;

    public void Start(string userId, bool consent)
    {
        _started = true;
        AvailabilityChanged?.Invoke(VideoAvailable);
    }

    public async Task<(bool Clicked, bool Rewarded, bool Failed)> Show(string placement, IReadOnlyDictionary<string, string> serverParameters,
        CancellationToken token)
    {
        if (!VideoAvailable) return (false, false, true);
        var video = ConfirmWindow2.Create(windowStack, "stand_ins.advert.title", "stand_ins.advert.message",
            ButtonConfigHelper.EmptyCancel("stand_ins.advert.stop"), ButtonConfigHelper.Ok("stand_ins.advert.watch"));
        var answer = await windowStack.Ask(video).WaitAsync(token);
        return (false, answer == ConfirmWindow2.ActionType.OPTION_2, false);
    }
}
