using Thornvale.Client.Services.Downloads;

namespace Thornvale.Maps.Offers;

/// <summary>The place of all offers. They take turns, but not while the player points at one.</summary>
public sealed class IconSlot : Component, IUpdate, IPointerEnter, IPointerExit
{
    const float SwapTime = 7, FadeTime = .3f;

    [SceneField] SideIcon _icon = null!;
    [SceneField] CanvasGroup _group = null!;
    [Inject] SpriteDownloadService _pictures = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    IReadOnlyList<IconDef> _icons = [];
    IconDef? _shown;
    float _timer;
    bool _isPointedAt;

    public void OnPointerEnter(PointerEvent e) => _isPointedAt = true;
    public void OnPointerExit(PointerEvent e) => _isPointedAt = false;

    protected override void Awake() => _icon.Subscribe(() => _shown?.OnClick() ?? Task.CompletedTask);

    /// <summary>The one that is shown stays, if it is still there.</summary>
    public void SetIcons(IReadOnlyList<IconDef> icons)
    {
        _icons = icons;
        Object.SetActive(icons.Count > 0);
        if (icons.Count == 0) _shown = null;
        else if (icons.FirstOrDefault(icon => icon.Id == _shown?.Id) is { } same) _icon.Notification = (_shown = same).Notification;
        else Swap(icons[0]).Forget();
    }

    public void Update(float dt)
    {
        if (_shown == null) return;
        var left = _shown.FinishTimestamp - _clock.CurrentServerTime;
        (_icon.LabelIds, _icon.Note) = (_shown.Label, left > 0 ? _texts.FormatAsTimer(left, 2) : "");
        if (_isPointedAt || _icons.Count < 2 || (_timer += Game.Loop.UnscaledDelta) < SwapTime) return;
        Swap(_icons[(_icons.ToList().FindIndex(icon => icon.Id == _shown.Id) + 1) % _icons.Count]).Forget();
    }

    async Task Swap(IconDef next)
    {
        var before = _shown;
        _timer = 0;
        if (before != null) await _group.FadeTo(0, FadeTime).Wait(Lifetime);
        _shown = next; // until then a click means what the player sees
        _icon.Icon = await _pictures.GetSprite(next.IconUri, this, Lifetime);
        if (before != null && before.IconUri != next.IconUri) _pictures.ReleaseSprite(before.IconUri, this);
        _icon.Notification = next.Notification;
        await _group.FadeTo(1, FadeTime).From(0).Wait(Lifetime);
    }
}
