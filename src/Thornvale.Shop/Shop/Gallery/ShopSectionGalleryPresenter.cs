namespace Thornvale.Shop.Shop.Gallery;

/// <summary>Slides on by one offer every few seconds, but not under the pointer, where a click would hit the next one.</summary>
public sealed class ShopSectionGalleryPresenter : PanelBase<ShopSectionGallery>, IUpdate, IPointerEnter, IPointerExit
{
    const float _COOLDOWN_TIME = 3, _TRANSITION_TIME = .4f, Gap = 16;

    readonly List<IPresenter> _items = [];
    string _shown = "";
    int _startIndex;
    float _stateTimer;
    bool _isPointedAt;

    PresenterMap Presenters => field ??= Object.GetInParents<PresenterMap>()!;
    bool Moves => _items.Count > 2;

    protected override void BindModel()
    {
        foreach (var item in Model.Items)
        {
            var presenter = Presenters.CreatePresenter(item);
            presenter.Bind(item);
            presenter.RectTransform.Object.SetParent(Object);
            presenter.Visible = true;
            presenter.Activate();
            _items.Add(presenter);
        }
        if (_shown != Model.Key) (_shown, _startIndex, _stateTimer) = (Model.Key, Random.Shared.Next(_items.Count), 0);
        if (!Moves) _startIndex = 0;
        _startIndex = Math.Min(_startIndex, _items.Count - 1);
        UpdatePosition();
    }

    protected override void UnbindModel()
    {
        foreach (var presenter in _items)
        {
            presenter.Deactivate();
            presenter.Unbind();
            Presenters.DestroyPresenter(presenter);
        }
        _items.Clear();
    }

    public void OnPointerEnter(PointerEvent e) => _isPointedAt = true;
    public void OnPointerExit(PointerEvent e) => _isPointedAt = false;

    public void Update(float dt)
    {
        if (!HasModel) return;
        if (Moves) _stateTimer = _isPointedAt && _stateTimer <= _COOLDOWN_TIME ? 0 : _stateTimer + dt;
        if (_stateTimer >= _COOLDOWN_TIME + _TRANSITION_TIME) (_startIndex, _stateTimer) = ((_startIndex + 1) % _items.Count, 0);
        UpdatePosition();
    }

    void UpdatePosition()
    {
        float width = (Rect.Size.X - Gap) / 2, passed = Eases.InOutQuad(Math.Max(0, _stateTimer - _COOLDOWN_TIME) / _TRANSITION_TIME);
        float x = _items.Count == 1 ? (width + Gap) / 2 : -passed * (width + Gap);
        for (var i = 0; i < _items.Count; i++, x += width + Gap)
        {
            var card = _items[(i + _startIndex) % _items.Count];
            card.Visible = i < 3;
            var rect = card.RectTransform;
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = default;
            rect.AnchoredPosition = new(x, 0);
            rect.SizeDelta = new(width, Rect.Size.Y);
        }
    }
}
