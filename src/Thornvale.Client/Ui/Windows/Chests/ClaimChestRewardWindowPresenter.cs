using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>The chest falls into the light, opens, and its prizes come out one by one. A tap anywhere hurries them.</summary>
public sealed class ClaimChestRewardWindowPresenter : PanelCanvas<ClaimChestRewardWindow>, IWindowOptions
{
    const float Shake = .4f, Flash = .12f, Rebound = .3f, Gap = .1f;
    /// <summary>More prizes than these stand in smaller cells.</summary>
    const int FewPrizes = 8;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] Text _note = null!;
    [SceneField] Figure _chest = null!;
    [SceneField] CanvasGroup _light = null!, _flash = null!;
    [SceneField] ParticleEmitter _sparks = null!, _twinkle = null!;
    [SceneField] SceneObject _loading = null!;
    [SceneField] RecycledGrid _prizes = null!;
    [SceneField] Template _prize = null!;
    [SceneField] ActionButton _button = null!;
    [SceneField] Button _fastForward = null!;
    [Inject] IAssets _assets = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] WindowStack _windowStack = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;
    [Inject] EquipmentObtainAnalyticHelper _equipmentObtained = null!;
    CancellationTokenSource _hurry = new();
    TaskCompletionSource? _pressed;

    public bool UseCurtain => true;
    public bool HideParentWindow => false;
    /// <summary>Its one button ends it.</summary>
    public bool CanDefaultClose => false;
    public bool TransparentCurtain => false;

    protected override void Awake()
    {
        _prizes.SetViews<PrizeItem, RewardItem>(_prize, ShowPrize);
        _button.Subscribe(() => _pressed?.TrySetResult());
        _fastForward.Clicked += () => _hurry.Cancel();
    }

    protected override void BindModel()
    {
        _title.TitleIds = Model.Title;
        _note.SetText(Model.Note);
        _chest.Data = _assets.Get<FigureData>($"chest_{Model.Chest}_closed");
        _chest.Rect.Scale = new(1);
        (_light.Alpha, _flash.Alpha) = (0, 0);
        _button.Object.SetActive(false);
        _loading.SetActive(false);
        _prizes.Object.SetActive(false);
        _hurry = new();
        OpenChest(CancelOnUnbind()).Forget();
    }

    protected override void UnbindModel() => _prizes.Clear();

    async Task OpenChest(CancellationToken cancel)
    {
        var model = Model;
        _sounds.PlayChestSound(ChestSound.Star);
        _ = _light.FadeTo(1, .4f);
        _ = _chest.Rect.ScaleTo(_chest.Rect.Scale, .3f).From(new(.6f)).Ease(Eases.OutBack);
        await Wait(.6f);
        if (model.HasClaimButton) await Press("chest.open");
        if (cancel.IsCancellationRequested) return;

        _loading.SetActive(true);
        var prizes = await model.GetPrizes();
        if (cancel.IsCancellationRequested) return;
        _loading.SetActive(false);
        if (!prizes.Success)
        {
            await model.CloseAction();
            await WindowsHelper.PushErrorWindow(_windowStack, prizes.Error);
            return;
        }
        _equipmentObtained.Send(prizes.Data!, model.Source, model.ChestName);

        _sounds.PlayChestSound(model.Sound);
        _ = _chest.Rect.Shake(new System.Numerics.Vector2(10, 4), Shake);
        await Wait(Shake);
        _ = _flash.FadeTo(0, .5f).From(1).Delay(Flash);
        _chest.Data = _assets.Get<FigureData>($"chest_{model.Chest}");
        _ = _chest.Rect.ScaleTo(1, Rebound).From(new(1.15f)).Ease(Eases.OutBack);
        _sparks.Play();
        _twinkle.Play();
        await Wait(Rebound);
        if (cancel.IsCancellationRequested) return;

        var (most, cell) = prizes.Data!.Count > FewPrizes ? (5, 170) : (4, 218);
        int rows = Math.Max(1, (prizes.Data.Count + most - 1) / most);
        (_prizes.Columns, _prizes.Cell) = (Math.Max(1, (prizes.Data.Count + rows - 1) / rows), new(cell)); // no prize stands alone in the last row
        _prizes.ShowDelay = _hurry.IsCancellationRequested ? 0 : Gap;
        _prizes.Object.SetActive(true);
        _prizes.SetContent([.. prizes.Data], prize => prize);
        await Wait(Gap * prizes.Data.Count + .3f);
        await Press("chest.take");
        if (!cancel.IsCancellationRequested) await model.CloseAction();
    }

    void ShowPrize(PrizeItem view, RewardItem prize)
    {
        view.SetPrize(prize, shown => TellAbout(shown).Forget());
        view.Selected = view.Look?.Rarity == CreatureRarity.LEGENDARY;
    }

    async Task TellAbout(RewardItem prize)
    {
        if (await _itemTooltipHelper.TellAbout(prize, Model.Location, Model.Source))
            _prizes.ForEachView((item, view) => ShowPrize(view.Object.Get<PrizeItem>()!, (RewardItem)item));
    }

    /// <summary>Shows the button with these words until the player presses it, or the window goes.</summary>
    async Task Press(string label)
    {
        _button.LabelIds = label;
        _button.Object.SetActive(true);
        _pressed = new();
        await using var gone = CancelOnUnbind().Register(() => _pressed.TrySetResult());
        await _pressed.Task;
        _button.Object.SetActive(false);
    }

    async Task Wait(float seconds)
    {
        try { await Game.Loop.Delay(seconds, _hurry.Token); }
        catch (OperationCanceledException) { } // somebody is in a hurry
    }
}
