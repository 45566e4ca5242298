namespace Thornvale.Core.Net.Messages;

/// <summary>All messages. They are found by themselves.</summary>
public static class KivMessages
{
    public static IEnumerable<IKivMessage> Create() => typeof(IKivMessage).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IKivMessage)))
        .Select(type => (IKivMessage)Activator.CreateInstance(type)!);
}
