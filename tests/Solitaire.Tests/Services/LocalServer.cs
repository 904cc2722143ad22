/*
 * Runs an HTTP server on the loopback address inside the test process, so that a test can see what
 * its program sends. The constructor finds a port, starts the listener and leaves Serve running in
 * the background until Dispose closes the listener. Serve takes one request at a time, puts it in
 * a queue that the test's thread can read meanwhile, and then asks Answer for the reply.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Calyra.Solitaire.Tests;

/// <summary>Keeps what arrives, byte for byte, and answers as told.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly ConcurrentQueue<Arrival> arrivals = new();

    public LocalServer()
    {
        // Port 0 lets the system pick a free one. The address has to be read while the probe
        // listens, and the probe closed before the listener can take the same port.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://{probe.LocalEndpoint}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Serve);
    }

    public sealed record Arrival(string Target, string Body, string? ContentType, string? Authorization);

    public string Address { get; }

    /// <summary>By the target, such as "/api/v1/pull?p=1".</summary>
    public Func<string, (int Status, string Text)> Answer { get; set; } = _ => (200, "");

    public IReadOnlyList<Arrival> Arrivals => [.. arrivals];

    public IEnumerable<Arrival> To(string start) => Arrivals.Where(arrival => arrival.Target.StartsWith(start));

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await listener.GetContextAsync();
                using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
                var target = context.Request.RawUrl!;
                var body = await reader.ReadToEndAsync();
                // Kept before the answer goes out, so a client that has its response finds its
                // request in Arrivals.
                arrivals.Enqueue(new Arrival(target, body, context.Request.ContentType, context.Request.Headers["Authorization"]));
                var (status, text) = Answer(target);
                context.Response.StatusCode = status;
                context.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
            }
        }
        catch (Exception end) when (end is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    public void Dispose() => listener.Close();
}
