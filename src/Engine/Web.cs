using System.Net;

namespace Tavix.Engine;

/// <summary>How a game reaches other machines, and the server that runs on its own.</summary>
public static class Web
{
    /// <summary>In bytes: several times the largest reply that is read as a whole. Bundles are written to the disk as they arrive.</summary>
    const int LargestReply = 32 << 20;
    static readonly TimeSpan LongestAnswer = TimeSpan.FromSeconds(30);

    public static HttpClient Open() =>
        new(new SocketsHttpHandler { Proxy = new RemoteOnlyProxy() }) { Timeout = LongestAnswer, MaxResponseContentBufferSize = LargestReply };

    /// <summary>The desktop's proxy knows nothing of what runs on this machine.</summary>
    sealed class RemoteOnlyProxy : IWebProxy
    {
        public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => throw new NotSupportedException(); }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
