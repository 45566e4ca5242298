using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Players;

/// <summary>
/// Does to a player what another one did to him: <c>player.Do(receiverId, new Gift(...))</c>. Every class that derives from <see cref="Deed{T}"/> is found by
/// itself; its constructor may ask for any service of the server.
/// </summary>
public abstract class Deed
{
    /// <summary>Under this name it waits for the receiver.</summary>
    internal abstract string Name { get; }
    internal abstract void Reach(PlayerRequest receiver, string json);
}

/// <typeparam name="T">What is known of it. It is stored until the receiver has it.</typeparam>
public abstract class Deed<T> : Deed where T : class
{
    internal sealed override string Name => StoredAsAttribute.NameOf(typeof(T));
    internal sealed override void Reach(PlayerRequest receiver, string json) => Reach(receiver, ModelJson.Read<T>(json)!);

    /// <summary>
    /// Never refuses: the receiver could do nothing more. Whatever has changed since, also what he no longer has, is taken as it is. Tell him, and he sees it at
    /// once when he is online.
    /// </summary>
    protected abstract void Reach(PlayerRequest receiver, T what);
}
