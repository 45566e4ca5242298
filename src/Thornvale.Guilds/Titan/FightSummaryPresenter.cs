namespace Thornvale.Guilds;

/// <summary>One fight: what it cost the titan, and who did it.</summary>
public sealed class FightSummaryPresenter : Component
{
    [SceneField] LocalizableText _fight = null!;
    [SceneField] Text _damage = null!;
    [SceneField] SceneObject _best = null!, _details = null!;
    [SceneField] List<HeroWithStatsCardPresenter> _heroes = null!;
    [SceneField] HelperDamage _dragon = null!, _boosters = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] CreatureWindowManager _creatures = null!;

    public static float Height(FightOfMember fight) => fight.Fight.PlayerHeroes.Length > 0 ? 660 : 76;

    public void Setup(FightOfMember summary)
    {
        var fight = summary.Fight;
        _fight.SetParameters([$"{summary.Number}"]);
        _damage.Value = _texts.FormatAsNumber(fight.TitanReceiveDamage);
        _best.SetActive(summary.IsBest);
        _details.SetActive(fight.PlayerHeroes.Length > 0);
        float dealt = fight.PlayerHeroes.Sum(hero => hero.DealtDamage), received = fight.PlayerHeroes.Sum(hero => hero.ReceiveDamage),
            healed = fight.PlayerHeroes.Sum(hero => hero.Healed);
        foreach (var (index, card) in _heroes.Index())
        {
            var hero = fight.PlayerHeroes.ElementAtOrDefault(index);
            card.Object.SetActive(hero != null);
            if (hero != null)
                card.Setup(hero, dealt, received, healed,
                    () => _creatures.OpenGuildMemberHeroWindow(hero.Creature, CreatureWindowLocation.TITAN_SUMMARY).Forget(), isDead: false);
        }
        var all = dealt + fight.DragonDamageDealt + fight.BoostersDamageDealt;
        _dragon.Setup(fight.DragonDamageDealt, all);
        _boosters.Setup(fight.BoostersDamageDealt, all);
    }
}
