using Thornvale.Core.Net;

namespace Thornvale.DevTools;

/// <summary>What goes to the server and comes back, each line for a while, when the server has switched it on for the player.</summary>
public sealed class DiagnosticsService
{
    const string _DIAGNOSTICS_SERVICE_ACTIVE = "DIAGNOSTICS_SERVICE_ACTIVE";
    /// <summary>Seconds.</summary>
    const double Stay = 20;

    readonly ActiveFeaturesService _activeFeaturesService;
    readonly SettingsStore _settings;
    readonly TimeProvider _time;
    readonly List<DiagnosticItem> _items = [];

    public DiagnosticsService(ActiveFeaturesService activeFeaturesService, SettingsStore settings, TimeProvider time, NetworkLog network)
    {
        (_activeFeaturesService, _settings, _time) = (activeFeaturesService, settings, time);
        network.RequestSent += (route, id) => Add(new($"{route} [{id}]", _time.GetTimestamp()));
        network.MessageReceived += Received;
        network.Notice += (teller, line, colour) => Add(new($"{teller} {Text.Escape(line)}", _time.GetTimestamp(), colour));
    }

    /// <summary>The newest first.</summary>
    public IEnumerable<DiagnosticItem> Items
    {
        get
        {
            _items.RemoveAll(item => item.Ended is { } ended && _time.GetElapsedTime(ended).TotalSeconds > Stay);
            return _items.AsEnumerable().Reverse();
        }
    }

    /// <summary>Before the server has answered, what it said last time holds.</summary>
    public bool IsAvailableAsAFeature
    {
        get
        {
            if (!_activeFeaturesService.IsGamestateReady()) return _settings.GetInt(_DIAGNOSTICS_SERVICE_ACTIVE) == 1;
            var active = _activeFeaturesService.IsFeatureActive(Features.DIAGNOSTICS_SERVICE);
            if (active != (_settings.GetInt(_DIAGNOSTICS_SERVICE_ACTIVE) == 1)) _settings.SetInt(_DIAGNOSTICS_SERVICE_ACTIVE, active ? 1 : 0);
            return active;
        }
    }

    void Add(DiagnosticItem item)
    {
        if (IsAvailableAsAFeature) _items.Add(item);
    }

    void Received(string route, int requestId, int length)
    {
        if (_items.Find(item => item.Ended == null && item.Message == $"{route} [{requestId}]") is { } request) request.End(_time.GetTimestamp(), length);
        else if (requestId <= 0) Add(new($"(Broadcast) {route} - s:{length}", _time.GetTimestamp(), "#00ffff"));
    }
}
