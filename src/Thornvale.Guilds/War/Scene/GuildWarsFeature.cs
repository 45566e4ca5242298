using Thornvale.Client.Services.GuildWar;
using static Thornvale.Guilds.War.GuildWarsFeaturePanel;

namespace Thornvale.Guilds.War;

/// <summary>Leads through the screens of the war, and back in the order in which they were opened. The map is where all ways begin.</summary>
public sealed class GuildWarsFeature(Lazy<IEnumerable<IWarPanel>> panels, Lazy<GuildWarBottomBar> bottomBar, BackButtonManager backButton,
    RootSceneHelper rootSceneHelper, GuildWarService war, GuildWarFieldsService fields, IServerClock clock)
{
    public GuildWarsFeaturePanel Current { get; private set; }

    public event Action? Changed;

    public bool Exists(GuildWarsFeaturePanel panel) => panels.Value.Any(model => model.Panel == panel);

    public Task Open(GuildWarsFeaturePanel panel, object? parameters = null, object? editor = null)
    {
        if (panel == Current && parameters == null) return Task.CompletedTask;
        var target = new GuildWarsSceneParameters(panel, parameters, editor);
        return target.Equals(backButton.GetActiveParameters()) ? Show(target) : backButton.GoOn(target, Show);
    }

    /// <summary>Away from a screen on which squads are placed, once the field can be fought for or belongs to others. Null as long as it can stay.</summary>
    public Task? LeaveField(GuildWarsFeaturePanel panel, FieldIdType field)
    {
        var there = Validate(new(panel, field));
        return Current != panel || there.StartPanel == panel ? null : Show(there);
    }

    /// <summary>Squads on a field are placed until it can be fought for.</summary>
    public Task OpenField(FieldIdType field) => Open(FIELD_TEAMS_EDIT, field);

    /// <summary>The way from elsewhere, or back. Nothing leads to the map.</summary>
    public Task Show(object? parameters) => Show(parameters as GuildWarsSceneParameters ?? new());

    /// <summary>Without a step to come back to.</summary>
    public async Task Show(GuildWarsSceneParameters target)
    {
        target = Validate(target);
        Current = target.StartPanel;
        backButton.SetActiveFeature(ApplicationFeatures.GUILD_WAR, target);
        if (Current == WAR) backButton.ResetCurrentFeature();
        var panel = panels.Value.First(model => model.Panel == Current);
        panel.Setup(target.Parameters);
        Changed?.Invoke();
        await (target.Editor != null || panel.IsFullScreen ? rootSceneHelper.SetupFullScreen(target.Editor ?? panel, isPlusVisible: true)
            : rootSceneHelper.SetupDefault(panel, bottomBar.Value, showTopBar: false, isPlusVisible: true));
    }

    /// <summary>The war may have gone on since the player was there.</summary>
    GuildWarsSceneParameters Validate(GuildWarsSceneParameters target)
    {
        if (!Exists(target.StartPanel)) return new();
        if (target.StartPanel == ADD_TEAM && war.CurrentPhase is WarPhase.WAR or WarPhase.FINISHED) return new(CASTLE);
        if (target.StartPanel is not (FIELD_TEAMS_EDIT or SELECT_FIELD_TEAMS or SELECT_FIGHT) || target.Parameters is not FieldIdType field) return target;
        var placing = target.StartPanel == SELECT_FIGHT ? target with { StartPanel = FIELD_TEAMS_EDIT } : target;
        if (war.CurrentPhase != WarPhase.WAR) return field.OppositeSide ? new() : placing;
        if (fields.GetFieldState(field) is not { } state) return new();
        if (clock.CurrentServerTime < state.GracePeriodTimestamp) return fields.IsFieldOwned(field) ? placing : new();
        return fields.IsFieldOwned(field) || war.PathExists(field) ? target with { StartPanel = SELECT_FIGHT } : new();
    }
}
