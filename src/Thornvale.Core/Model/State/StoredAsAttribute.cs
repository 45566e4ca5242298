using System.Collections.Concurrent;
using System.Reflection;

namespace Thornvale.Core.Model.State;

/// <summary>
/// The server stores objects of this class under this name. It stays when the class gets another one, or nobody would find what players have. A member that
/// gets another name keeps its old one, too, in a <see cref="JsonPropertyAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StoredAsAttribute(string name) : Attribute
{
    static readonly ConcurrentDictionary<string, Type> Owners = [];

    public string Name => name;

    /// <summary>Fails for a class without a name, or with that of another one: they would overwrite each other.</summary>
    public static string NameOf(Type type)
    {
        var name = type.GetCustomAttribute<StoredAsAttribute>()?.Name
            ?? throw new ArgumentException($"Before {type} can be stored, it needs a name: [StoredAs(\"{type.Name}\")].");
        var owner = Owners.GetOrAdd(name, type);
        return owner == type ? name : throw new ArgumentException($"{type} and {owner} can't both be stored as \"{name}\".");
    }
}
