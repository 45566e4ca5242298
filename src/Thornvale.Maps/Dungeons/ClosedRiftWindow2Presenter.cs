namespace Thornvale.Maps.Dungeons;

public sealed class ClosedRiftWindow2Presenter : WindowPresenter<ClosedRiftWindow2>
{
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] PrizeList _dusts = null!;
    [SceneField] LocalizableText _timeToOpen = null!;
    [SceneField] ActionButton _open = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = LocalizationHelper.RegionName(Model.HexMapId);
        _picture.Setup($"realm_{Model.HexMapId}");
        _dusts.SetPrizeList(Model.Dusts.Select(DungeonIcon.PinchOf));
        _open.SetIconWithValue(Model.OpenPrice);
        DisposeOnUnbind(_open.Subscribe(Model.Open));
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
    }

    protected override void UnbindModel() => _dusts.Clear();

    void ShowTime(long now)
    {
        if (Model.StartTimestamp - now < 1) Model.Close();
        else _timeToOpen.SetParameters([_texts.FormatAsTimer(Model.StartTimestamp - now, 3)]);
    }
}
