using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Any item with its picture, rarity, stars and amount. <see cref="ItemLooks"/> tells how each kind looks.</summary>
public sealed class ItemIcon : Component
{
    [SceneField] ItemSlot _slot = null!;
    [SceneField] ImageFromBundle2 _picture = null!, _behind = null!, _face = null!;
    [SceneField] Image _tileGround = null!, _frame = null!;
    [SceneField] SceneObject _portrait = null!, _star = null!, _shard = null!, _dot = null!, _equipped = null!;
    [SceneField] Text _stars = null!, _label = null!;
    /// <summary>One for each tile colour, and one for each rarity.</summary>
    [SceneField] Sprite[] _grounds = [], _frames = [];
    [SceneField] Button _button = null!;
    [Inject] ItemLooks _looks = null!;

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);

    public ItemLook? Look { get; private set; }
    /// <summary>What a tap does; without it, taps go to what lies behind.</summary>
    public Func<Task>? Clicked { get; set { field = value; _button.Enabled = value != null; } }
    public bool Selected { set => _slot.Selected = value; }
    /// <summary>It cannot be had or used now.</summary>
    public bool Off { set => _slot.Off = value; }
    public bool Notification { set => _dot.SetActive(value); }
    /// <summary>A hero wears it.</summary>
    public bool Equipped { set => _equipped.SetActive(value); }

    public void Setup(RewardItem reward) => Setup(_looks.Of(reward));
    public void Setup(GameItem item) => Setup(_looks.Of(item));
    public void Setup(Gear gear) => Setup(_looks.Of(gear));

    public void Setup(ItemLook look)
    {
        Look = look;
        bool portrait = look.Portrait != TileColor.UNDEFINED;
        _picture.Setup(portrait ? null : look.Picture);
        _face.Setup(portrait ? look.Picture : null);
        _behind.Setup(look.Ground);
        _portrait.SetActive(portrait);
        _tileGround.Sprite = _grounds.For(look.Portrait);
        _frame.Sprite = _frames.For(look.Rarity);
        (_slot.Rarity, _slot.Amount) = (look.Rarity, look.Amount);
        _star.SetActive(look.Stars.Length > 0);
        _stars.Value = look.Stars;
        _shard.SetActive(look.IsShard);
        _label.SetText("", look.LabelIds);
    }

    public void Cleanup()
    {
        _picture.Setup((string?)null);
        _face.Setup((string?)null);
        _behind.Setup((string?)null);
    }
}
