using System.Buffers;
using System.Net;
using System.Net.Sockets;

namespace Thornvale.Core.Net;

/// <summary>
/// One TCP connection, from the resolving of the host's name to the close. Worker threads only record what the socket has done;
/// all events are raised by <see cref="Poll"/>, or by the call that ends the connection.
/// </summary>
public sealed class Connection
{
    const int BufferSize = 256 << 10;
    static readonly LingerOption Linger = new(true, 2);

    readonly CancellationTokenSource _connecting = new();
    readonly ArrayBufferWriter<byte> _waiting = new();
    readonly SocketAsyncEventArgs _receive = new(), _send = new();
    Task<Socket>? _connect;
    Socket? _socket;
    volatile bool _receiving, _sending;
    bool _done;

    public Connection()
    {
        _receive.SetBuffer(new byte[BufferSize]);
        _receive.Completed += (_, _) => _receiving = false;
        _send.Completed += (_, _) => _sending = false;
    }

    public event Action? OnConnect;
    public event Action<ReadOnlyMemory<byte>>? OnReceive;

    /// <summary>The connection was lost or never came about, with the name of the error.</summary>
    public event Action<string>? OnDisconnect;

    /// <summary>The server's address, once connected.</summary>
    public IPEndPoint? Server => _socket?.RemoteEndPoint as IPEndPoint;

    /// <param name="ports">Port numbers, separated by commas. Each is tried on the first address, then each on the next.</param>
    public void Connect(string host, string ports) => _connect = Task.Run(() => ConnectToAny(host, ParsePorts(ports), _connecting.Token));

    public void Send(byte[] frame) => _waiting.Write(frame);

    public void Poll(bool suspended)
    {
        if (_done) return;
        try
        {
            if (_socket == null)
            {
                if (_connect is not { IsCompleted: true }) return;
                _socket = _connect.GetAwaiter().GetResult(); // it has ended
                StartReceiving();
                OnConnect?.Invoke();
            }
            if (suspended) return;
            Receive();
            if (!_done) SendWaiting();
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or FormatException)
        {
            Close();
            OnDisconnect?.Invoke(e is SocketException error ? error.SocketErrorCode.ToString() : e is ObjectDisposedException ? "SocketDisposed" : "Unknown");
        }
    }

    /// <summary>Ends the connection without an event. What the system still has to send gets two seconds.</summary>
    public void Close()
    {
        if (_done) return;
        _done = true;
        _connecting.Cancel();
        _connect?.ContinueWith(static connect => connect.GetAwaiter().GetResult().Dispose(), CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
    }

    void Receive()
    {
        while (!_done && !_receiving)
        {
            if (_receive.SocketError != SocketError.Success) throw new SocketException((int)_receive.SocketError);
            if (_receive.BytesTransferred == 0) throw new SocketException((int)SocketError.ConnectionReset); // the server closed the stream
            OnReceive?.Invoke(_receive.MemoryBuffer[.._receive.BytesTransferred]);
            if (!_done) StartReceiving();
        }
    }

    void StartReceiving()
    {
        _receiving = true;
        if (!_socket!.ReceiveAsync(_receive)) _receiving = false;
    }

    void SendWaiting()
    {
        if (_sending) return;
        if (_send.SocketError != SocketError.Success) throw new SocketException((int)_send.SocketError);
        var unsent = _send.MemoryBuffer[_send.BytesTransferred..];
        if (unsent.IsEmpty)
        {
            if (_waiting.WrittenCount == 0) return;
            unsent = _waiting.WrittenSpan.ToArray();
            _waiting.ResetWrittenCount();
        }
        _send.SetBuffer(unsent);
        _sending = true;
        if (!_socket!.SendAsync(_send)) _sending = false;
    }

    static int[] ParsePorts(string ports) =>
        [.. ports.Split(',').Select(port => int.TryParse(port, out var number) ? number : 0).Where(port => port is > 0 and <= ushort.MaxValue)];

    static async Task<Socket> ConnectToAny(string host, int[] ports, CancellationToken token)
    {
        var addresses = await Dns.GetHostAddressesAsync(host, token);
        // A network that speaks only the new protocol may still reach an old address in its new form.
        if (addresses is [{ AddressFamily: AddressFamily.InterNetwork } only]) addresses = [only, only.MapToIPv6()];
        var failure = new SocketException((int)SocketError.HostNotFound);
        foreach (var server in from address in addresses from port in ports select new IPEndPoint(address, port))
        {
            var socket = new Socket(server.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                if (server.AddressFamily == AddressFamily.InterNetworkV6) socket.DualMode = true;
                (socket.NoDelay, socket.LingerState) = (true, Linger);
                await socket.ConnectAsync(server, token);
                return socket;
            }
            catch (SocketException e)
            {
                socket.Dispose();
                failure = e;
            }
            catch
            {
                socket.Dispose();
                throw;
            }
        }
        throw failure;
    }
}
