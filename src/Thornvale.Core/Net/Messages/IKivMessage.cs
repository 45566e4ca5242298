namespace Thornvale.Core.Net.Messages;

/// <summary>The one object of a route. It lives as long as the program.</summary>
public interface IKivMessage
{
    /// <summary>The route as it travels: "creature/Upgrade".</summary>
    string Name { get; }
    void Initialize(KivConnection connection);
    void Handle(string payload);

    /// <summary>The request will get no reply: whoever waits for it learns that now.</summary>
    void Cancel(int requestId);
    void CancelAll();
}

/// <summary>A route on which the client asks.</summary>
public interface IRequestMessage : IKivMessage
{
    Type RequestType { get; }
}

/// <summary>A route whose replies can change the live gamestate. All others leave out what they carry of it.</summary>
public interface IGamestateMessage : IKivMessage;
