namespace Thornvale.Stage;

/// <summary>A component that knows how large its content wants to be: texts, pictures, groups.</summary>
public interface IContentSize
{
    /// <param name="axis">0 for the width, 1 for the height. The height may depend on the width that the object has by then.</param>
    float ContentSize(int axis);
}
