using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Shared;

namespace Thornvale.Server.Protocol;

/// <summary>
/// Adds to a message what has changed of the player's state since he last heard of it. Only for the holder of his lock, who sends the message before he lets go:
/// otherwise an older state could arrive last, and stay.
/// </summary>
public sealed class StateNews(GameWorld world, Maintenance maintenance, ServerOptions options)
{
    /// <summary>Messages on these routes have no place for the state: the client would not read it.</summary>
    readonly HashSet<string> _withoutState = [.. KivMessages.Create().Where(message => message is not IGamestateMessage).Select(message => message.Name)];

    public void Write(JsonTextWriter json, string route, Player player)
    {
        if (player.Unsent.Count == 0 || _withoutState.Contains(route)) return;
        // Nobody's own. Maintenance goes along until all have heard of it.
        (player.State.ActiveFeatures, player.State.ABTests) = world.Switches;
        if (options.Developer) player.State.ActiveFeatures = [.. player.State.ActiveFeatures, Features.ACCOUNT_DEBUG_LOGOUT];
        player.State.ServerMaintenance = maintenance.Plan;
        if (maintenance.Plan.Enabled) player.Unsent.Add(new(nameof(Gamestate.ServerMaintenance)));
        var parts = player.Unsent.ToLookup(change => change.Part, change => change.Key);
        player.Unsent.Clear();
        json.WritePropertyName("Gamestate");
        json.WriteStartObject();
        foreach (var part in parts) Member(json, Player.JsonNameOf(part.Key), player.Write(part.Key, part));
        Member(json, nameof(Gamestate.DirtableData),
            ModelJson.Write(new DirtableData { Counter = ++player.Updates, FullGamestate = parts.Count == Player.Parts.Count }));
        json.WriteEndObject();
    }

    static void Member(JsonTextWriter json, string name, string value)
    {
        json.WritePropertyName(name);
        json.WriteRawValue(value);
    }
}
