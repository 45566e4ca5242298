using Thornvale.Heroes.Index.Gifts;
using static Thornvale.Heroes.Index.LexiconService;

namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>The head of a family. It glows when all have been found and nothing has been paid for that yet.</summary>
public sealed class HeroesIndexFamilyGroupPresenter : Component
{
    [SceneField] SceneObject _halo = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _counter = null!;
    [SceneField] LexiconGiftPresenter _gift = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(HeroesIndexFamilyGroup family)
    {
        _halo.SetActive(family.Gift?.State == RewardState.READY);
        _name.IDS = LocalizationHelper.GetHeroFamilyName(family.FamilyId);
        _counter.Value = _texts.FormatAsScope(family.Counter.Current, family.Counter.Max);
        _counter.Color = PaperInk.Of(family.Counter);
        _gift.Setup(family.Gift);
    }
}
