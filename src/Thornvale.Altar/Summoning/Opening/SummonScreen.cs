using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Altar.Summoning.Rarities;
using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Altar.Summoning.Opening;

/// <summary>What hangs over the altar, who may come and how often, and the stage on which they appear. The offer gives way while somebody is called.</summary>
public sealed class SummonScreen : Component
{
    [SceneField] SummonStage _stage = null!;
    [SceneField] CanvasGroup _offer = null!, _pity = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] Plaque _plaque = null!;
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] Button _chances = null!;
    [SceneField] PotentialHeroesPresenter2 _heroes = null!;
    [SceneField] LocalizableText _pityText = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] IOnboardingState _onboarding = null!;
    OpenScrollStage? _shown;

    public SummonStage Stage => _stage;
    public TitleRibbon Title => _title;
    public Plaque Plaque => _plaque;
    public RarityStrip Rarities => _rarities;
    public Button Chances => _chances;
    public PotentialHeroesPresenter2 Heroes => _heroes;
    public WebContentPresenter Help => _help;

    public void ShowPity(PitySystemState state, int streak, int guarantee) => _pityText.ShowPity(state, streak, guarantee);

    /// <param name="play">Lets those come who have been called, or those stand there who have come.</param>
    public void Follow(OpenScrollStage stage, string scrollId, Func<Task> play)
    {
        if (stage == _shown) return;
        var isBack = _shown == null;
        _shown = stage;
        _help.Object.SetActive(!_onboarding.IsActive);
        switch (stage)
        {
            case OpenScrollStage.NONE:
                _stage.Rest(scrollId);
                ShowOffer(true);
                break;
            case OpenScrollStage.SENDING_REQUEST:
                _stage.Await(scrollId);
                ShowOffer(false);
                break;
            case OpenScrollStage.RESULTS:
                if (isBack) play().Forget(); // from the help, for instance
                _pity.FadeTo(1, 1);
                break;
            default:
                (_offer.Alpha, _offer.Interactable, _offer.BlocksRaycasts) = (0, false, false);
                play().Forget();
                break;
        }
    }

    public void Clear()
    {
        _shown = null;
        _stage.Clear();
        _heroes.Show([]); // or they would go on taking turns, and load their pictures
    }

    void ShowOffer(bool visible)
    {
        _offer.Interactable = _offer.BlocksRaycasts = visible; // cards lie below it
        _offer.FadeTo(visible ? 1 : 0, .3f);
        _pity.FadeTo(visible ? 1 : 0, .3f);
    }
}
