using System.Numerics;

namespace Thornvale.Core.Shared;

/// <summary>A position or scale as the configuration stores it.</summary>
public record struct SerializableVector2(float x, float y)
{
    public static implicit operator Vector2(SerializableVector2 vector) => new(vector.x, vector.y);

    public static implicit operator SerializableVector2(Vector2 vector) => new(vector.X, vector.Y);
}

public record struct SerializableVector3(float x, float y, float z)
{
    public static implicit operator Vector3(SerializableVector3 vector) => new(vector.x, vector.y, vector.z);

    public static implicit operator SerializableVector3(Vector3 vector) => new(vector.X, vector.Y, vector.Z);
}
