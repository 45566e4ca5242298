namespace Thornvale.Stage;

/// <summary>
/// A field that the layout file fills: with the element whose id has the field's name, or with the attribute of that name.
/// Components, objects and assets must be given unless Optional; plain values keep what the class says.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneFieldAttribute : Attribute
{
    public bool Optional { get; set; }
}
