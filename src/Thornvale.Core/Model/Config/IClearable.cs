namespace Thornvale.Core.Model.Config;

/// <summary>A part of the configuration that holds tables among other members: it empties them before the next configuration is read.</summary>
public interface IClearable
{
    void Clear();
}
