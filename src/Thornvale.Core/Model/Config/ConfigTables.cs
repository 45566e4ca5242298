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
}
