using System.Net;

namespace Tavix.Engine;

/// <summary>Creates the HTTP client with which a game reaches other machines and a server on its own machine.</summary>
public static class Web
{
    /// <summary>In bytes: several times the largest response that is read into memory. Bundles are written to the disk as they arrive.</summary>
    const int MaxReplyBytes = 32 << 20;
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(30);

    public static HttpClient Open() =>
        new(new SocketsHttpHandler { Proxy = new RemoteOnlyProxy() }) { Timeout = Timeout, MaxResponseContentBufferSize = MaxReplyBytes };

    /// <summary>Uses the desktop's proxy, except for servers on this machine, which a proxy cannot reach.</summary>
    sealed class RemoteOnlyProxy : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => throw new NotSupportedException(); }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
