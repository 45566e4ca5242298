namespace Thornvale.Client.Ui.Teams;

/// <summary>
/// A team as it stands: its heroes, what their leader does for them, and its dragon. A click changes it, a long one tells more. What else comes along stands
/// beside the dragon.
/// </summary>
public sealed class TeamSquad : Component
{
    [SceneField] List<TeamHeroSlot> _heroes = null!;
    [SceneField] Button _leader = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] LocalizableText _changeLeader = null!;
    [SceneField] DragonButton _dragon = null!;
    bool _hasDragon;

    public IReadOnlyList<TeamHeroSlot> Heroes => _heroes;
    /// <summary>Nothing invites to change what can't be changed now.</summary>
    /// <param name="heroes">Somebody could take the first free place.</param>
    public void Invite(bool heroes, bool leader)
    {
        var next = heroes ? _heroes.FindIndex(place => place.Free) : -1;
        foreach (var (slot, place) in _heroes.Index()) place.Invites = slot == next;
        _changeLeader.Object.SetActive(leader);
    }

    /// <summary>The player begins with the place that he has clicked; -1 when he only wants another leader.</summary>
    public Func<int, Task> EditHeroes { get; set; } = _ => Task.CompletedTask;
    public Func<Task> EditDragon { get; set; } = () => Task.CompletedTask;
    public Func<Creature, Task> ShowHero { get; set; } = _ => Task.CompletedTask;
    public Func<Task> ShowDragon { get; set; } = () => Task.CompletedTask;

    public void Setup(IReadOnlyList<Creature?> heroes, int leaderSlot, DragonData dragon)
    {
        foreach (var (slot, place) in _heroes.Index())
        {
            place.Object.SetActive(slot < heroes.Count);
            place.Setup(heroes.ElementAtOrDefault(slot), isLeader: slot == leaderSlot);
        }
        _leaderSkill.Setup(heroes.ElementAtOrDefault(leaderSlot));
        _dragon.Setup(dragon);
        _hasDragon = !dragon.Invalid;
    }

    protected override void Awake()
    {
        foreach (var (place, hero) in _heroes.Index())
            (hero.Clicked, hero.LongPressed) = (() => EditHeroes(place).Forget(), shown => ShowHero(shown).Forget());
        _leader.Subscribe(() => EditHeroes(-1));
        _dragon.Subscribe(() => EditDragon());
        _dragon.Object.Get<LongPressButton>()!.SubscribeLongPress(() => (_hasDragon ? ShowDragon() : EditDragon()).Forget());
    }
}
