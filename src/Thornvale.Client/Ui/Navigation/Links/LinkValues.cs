using System.Globalization;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>Reads the parts of a link, which anybody may have written.</summary>
public static class LinkValues
{
    /// <summary>What stands there by its exact name or number; else the first value of the kind.</summary>
    public static T Read<T>(this IReadOnlyList<string> path) where T : struct, Enum => path.Count > 0 && TryRead(path[0], out T value) ? value : default;

    public static bool TryRead<T>(string? text, out T value) where T : struct, Enum
    {
        value = default;
        return text != null && (Enum.IsDefined(typeof(T), text) || int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out _))
            && Enum.TryParse(text, out value) && Enum.IsDefined(value);
    }

    /// <summary>The first one of this name.</summary>
    public static string? Find(this IReadOnlyList<NavigationManager.Parameter> parameters, string name) =>
        parameters.Where(parameter => parameter.Name == name).Select(parameter => parameter.Value).FirstOrDefault();
}

/// <summary>Given in place of a feature's parameters: what the link lacks. The feature opens without any, if it can open at all.</summary>
public sealed record LinkProblem(string Message);
