namespace Thornvale.Client.Ui.Gallery;

/// <summary>
/// On a static class whose public methods give sample models. The gallery shows each of them as the game would, under the method's name or
/// that of the presenter. Parameters are services, and models that are made with them.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class GallerySamplesAttribute : Attribute;
