using System.Collections;

namespace Thornvale.Core.Model.Config;

/// <summary>
/// A part of the configuration with tables among its members. The parts live on, so the tables are emptied before the next
/// configuration is read into them; single values stay until they are read anew.
/// </summary>
public abstract class ConfigTables
{
    public virtual void Clear()
    {
        foreach (var member in GetType().GetProperties())
        {
            switch (member.GetValue(this))
            {
                case ConfigTables part:
                    part.Clear();
                    break;
                case IList { IsFixedSize: false } list:
                    list.Clear();
                    break;
                case IDictionary map:
                    map.Clear();
                    break;
            }
        }
    }

    /// <summary>Takes the content of another one of its kind, which nobody uses any more.</summary>
    public void TakeOver(ConfigTables other)
    {
        Clear();
        Copy(other, this);
    }

    static void Copy(object from, object to)
    {
        foreach (var member in to.GetType().GetProperties())
        {
            var content = member.GetValue(from);
            switch (member.GetValue(to))
            {
                case IList { IsFixedSize: false } list:
                    foreach (var item in (IList)content!) list.Add(item);
                    break;
                case IDictionary map:
                    foreach (DictionaryEntry entry in (IDictionary)content!) map.Add(entry.Key, entry.Value);
                    break;
                case var _ when member.CanWrite:
                    member.SetValue(to, content);
                    break;
                case { } part when part.GetType().Assembly == typeof(ConfigTables).Assembly:
                    Copy(content!, part);
                    break;
            }
        }
    }
}
