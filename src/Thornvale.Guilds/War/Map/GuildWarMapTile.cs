using SkiaSharp;

namespace Thornvale.Guilds.War;

/// <summary>A tile of the war's map. Those that are fields take clicks and long presses, and change their colour with their owner.</summary>
public sealed class GuildWarMapTile : Component
{
    const float PressDepth = 30, PressTime = .15f, CaptureDepth = 12;
    static readonly SKColor Far = Palette.Hex(0xa0a0b4);

    [SceneField] RectTransform _offset = null!;
    [SceneField] LongPressButton _button = null!;
    [SceneField] Image _baseImage = null!;
    [Inject] IAssets _assets = null!;
    GuildWarMapTileConfig _config = null!;
    bool? _owned;
    int? _order;

    public FieldIdType Field => new(_config.FieldId ?? "", _config.Type == GuildWarMapTileConfig.FieldType.INTERACTABLE_OPPOSITE);

    public void Setup(GuildWarMapTileConfig config, Func<FieldIdType, Task<Result>> onClick, Func<FieldIdType, Task<Result>> onLongPress)
    {
        _config = config;
        Object.Name = config.Name;
        _baseImage.Rect.Scale = new(config.FlipX ? -1 : 1, 1);
        Show(config.Sprite ?? config.SpriteRed);
        _button.Enabled = config.Type != GuildWarMapTileConfig.FieldType.EMPTY;
        if (!_button.Enabled) return;
        _button.Subscribe(async () =>
        {
            await Press();
            return Lifetime.IsCancellationRequested ? Result.Ok : await onClick(Field); // the player may have left the map meanwhile
        });
        _button.SubscribeLongPress(() => onLongPress(Field));
    }

    /// <summary>A captured field sinks, changes its colour and rises again.</summary>
    /// <param name="chosen">The leader has it attacked first.</param>
    public void SetOwner(bool owned, bool chosen)
    {
        var sprite = owned ? _config.SpriteBlue : chosen ? $"{_config.SpriteRed}_chosen" : _config.SpriteRed;
        if (_owned is { } before && before != owned)
            new Sequence().Append(_offset.MoveYTo(-CaptureDepth, .15f)).Insert(.15f, () => Show(sprite)).Append(_offset.MoveYTo(0, .3f).Ease(Eases.OutBack))
                .OnEnd(() => Show(sprite));
        else Show(sprite);
        _owned = owned;
        Raise(chosen);
    }

    /// <summary>Nobody gets there yet.</summary>
    public bool IsFar { set => _baseImage.Color = value ? Far : Palette.White; }

    /// <summary>Its glow lies over the neighbours, below all that stands over the fields.</summary>
    void Raise(bool chosen)
    {
        if (chosen == _order.HasValue) return;
        var order = Object.SiblingIndex;
        Object.SiblingIndex = chosen ? Object.Parent!.Children.Count - 2 : _order!.Value;
        _order = chosen ? order : null;
    }

    void Show(string? sprite) => _baseImage.SetSprite(sprite == null ? null : _assets.Get<Sprite>(sprite));

    Task Press()
    {
        _offset.KillTweens();
        _offset.AnchoredPosition = default;
        return _offset.MoveYTo(-PressDepth, PressTime).Loops(2, LoopKind.Yoyo).Wait(Lifetime);
    }
}
