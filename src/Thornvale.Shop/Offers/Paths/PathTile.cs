namespace Thornvale.Shop.Offers.Paths;

/// <summary>A step of a path: taken with a tick, the next one with its button, the others locked.</summary>
public sealed class PathTile : Component
{
    const float Height = 10, Bounce = .8f;

    [SceneField] OfferItem _item = null!;
    [SceneField] SceneObject _tick = null!, _halo = null!;
    [SceneField] CanvasGroup _group = null!;
    /// <summary>It may bring a tile of its own.</summary>
    [SceneField] ImageFromUrl _picture = null!;
    [SceneField] ActionButton _take = null!;
    [SceneField] Button _tile = null!;
    PathStep? _step;
    PathWindow? _path;

    protected override void Awake()
    {
        _take.Subscribe(() => _path!.Take(_step!));
        _tile.Subscribe(() => _step!.At == PathStep.Place.LOCKED ? _path!.Take(_step) : _path!.ShowDetails(_step.Prize));
    }

    public void Setup(PathStep step, PathWindow path)
    {
        var before = _step;
        (_step, _path) = (step, path);
        if (before?.Prize != step.Prize) _item.Setup(step.Prize, "", null);
        _picture.Show(step.Picture);
        _tick.SetActive(step.At == PathStep.Place.TAKEN);
        _halo.SetActive(step.At == PathStep.Place.NEXT);
        _group.Alpha = step.At == PathStep.Place.TAKEN ? .5f : 1;
        _take.Object.SetActive(step.At != PathStep.Place.TAKEN);
        _take.Off = step.At == PathStep.Place.LOCKED;
        _take.Appearance = step.IsFree ? ButtonConfig.AppearanceType.DEFAULT : ButtonConfig.AppearanceType.PURCHASE;
        (_take.Label, _take.LabelIds) = step.IsFree ? ("", "crm.path_offer_window.claim.free") : (step.Price, "");
        if (before?.At == step.At) return;
        _item.Rect.KillTweens();
        if (step.At == PathStep.Place.NEXT)
            new Sequence().Append(_item.Rect.MoveTo(new(0, Height), Bounce).Ease(Eases.InOutQuad)).Append(_item.Rect.MoveTo(new(0, 0), Bounce).Ease(Eases.InOutQuad))
                .Loops(-1).For(_item.Rect);
        else _item.Rect.AnchoredPosition = default;
        if (before != null && step.At == PathStep.Place.TAKEN) _tick.Rect.ScaleTo(1, .3f).From(new(2)).Ease(Eases.OutBack);
    }
}
