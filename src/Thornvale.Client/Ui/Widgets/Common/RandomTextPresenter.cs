using Thornvale.Client.Services.Localization;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Shows one of several texts at random; none comes again before all were shown.</summary>
public sealed class RandomTextPresenter : Component
{
    /// <summary>Keys.</summary>
    [SceneField] List<string> _idsList = [];
    [SceneField] LocalizableText _text = null!;
    [SceneField] bool _refreshOnEnable = true;
    readonly List<string> _alreadyDisplayed = [];

    public void Refresh()
    {
        if (!_idsList.Except(_alreadyDisplayed).Any()) _alreadyDisplayed.Clear();
        var key = _idsList.Except(_alreadyDisplayed).ToList().GetRandomElement() ?? "";
        _alreadyDisplayed.Add(key);
        _text.IDS = key;
    }

    protected override void OnEnable()
    {
        if (_refreshOnEnable) Refresh();
    }
}
