namespace Thornvale.Client.Ui.Framework;

/// <summary>Which layout file draws a model: the presenter of its type, where there is exactly one. It needs no registration.</summary>
public sealed class PresenterIndex(Templates templates)
{
    readonly Lazy<Dictionary<Type, string>> _files = new(() => templates.Names
        .Select(name => (Name: name, Model: ModelOf(templates.Component(name)))).Where(file => file.Model != null)
        .GroupBy(file => file.Model!).Where(files => files.Count() == 1).ToDictionary(files => files.Key, files => files.Single().Name));

    /// <summary>Their names.</summary>
    public IEnumerable<string> Files => _files.Value.Values;

    /// <summary>That of the class itself, or of the nearest one that it derives from.</summary>
    public Template? Find(Type? model)
    {
        for (; model != null; model = model.BaseType)
            if (_files.Value.TryGetValue(model, out var name)) return templates.Get(name);
        return null;
    }

    /// <summary>The class of the model that a presenter draws.</summary>
    public static Type? ModelOf(Type? presenter)
    {
        for (var type = presenter; type != null; type = type.BaseType)
            if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PanelBase<>)) return type.GenericTypeArguments[0];
        return null;
    }
}
