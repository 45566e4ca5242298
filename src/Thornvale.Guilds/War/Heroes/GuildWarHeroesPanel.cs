using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Guilds.War;

/// <summary>The player's heroes as the war sees them: who is fresh, and who has fought. Nobody is chosen here.</summary>
public sealed class GuildWarHeroesPanel(GuildWarService war, Func<TeamRules, HeroesSelector> createList, BattleInput input, ApplicationNavigation navigation)
    : SelectableModelBase, IWarPanel, IChanges
{
    public event Action? OnChange;

    public GuildWarsFeaturePanel Panel => GuildWarsFeaturePanel.HEROES;
    public bool IsFullScreen => true;
    public HeroesSelector List { get; } = createList(new()
    {
        Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.GUILD_WAR_ATTACK, CapturingFeature.GUILD_WAR_ATTACK_LIMIT], OtherLock = war.GetAttackLock,
    });
    public int Available => war.GetAvailableHeroesCount();
    public int Most => war.GetMaxUniqueHeroesAmount();

    public override void Selected()
    {
        base.Selected();
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
    }

    void Refresh()
    {
        List.SetupHeroInTeam(Enumerable.Repeat(-1, war.GetMaxHeroesInTeam()));
        OnChange?.Invoke();
    }

    public Task ShowHero(Creature hero) => input.ShowHero(hero, CreatureWindowLocation.GUILD_WAR_VIEW_HEROES);
    public void GoBack() => navigation.GoBack();
}
