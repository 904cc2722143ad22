/*
 * Runs a small HTTP server on the loopback address from the moment it is constructed. One loop
 * accepts requests and hands each to its own task, which reads the body, records the request and
 * sends what Respond returns. Those tasks can overlap, so the record is a concurrent queue and a
 * Respond delegate must bear parallel calls. Dispose ends the loop by closing the listener.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Calyra.Players;

/// <summary>Listens on this machine only, keeps what arrives, byte for byte, and answers as told.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly ConcurrentQueue<Arrival> arrivals = new();

    /// <param name="port">0 for any that is free.</param>
    public LocalServer(int port = 0)
    {
        // HttpListener can't be asked for any free port, so a probe binds first and its endpoint
        // gives the address. The probe must be gone before the listener starts, or the port would
        // still be taken.
        using (var probe = new TcpListener(IPAddress.Loopback, port))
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
    public Func<string, (int Status, string Text)> Answer { set => Respond = arrival => value(arrival.Target); }

    public Func<Arrival, (int Status, string Text)> Respond { get; set; } = _ => (200, "");

    /// <summary>
    /// A copy at each call, so a list already taken doesn't grow with later requests.
    /// </summary>
    public IReadOnlyList<Arrival> Arrivals => [.. arrivals];

    public IEnumerable<Arrival> To(string start) => Arrivals.Where(arrival => arrival.Target.StartsWith(start));

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await listener.GetContextAsync();
                _ = Task.Run(() => Serve(context));
            }
        }
        catch (Exception end) when (end is HttpListenerException or ObjectDisposedException)
        {
            // Nobody needs it any more.
        }
    }

    private async Task Serve(HttpListenerContext context)
    {
        try
        {
            using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
            var arrival = new Arrival(context.Request.RawUrl!, await reader.ReadToEndAsync(), context.Request.ContentType, context.Request.Headers["Authorization"]);
            // Recorded before the answer is made, so a client that has its answer finds its
            // request in Arrivals, even when Respond throws.
            arrivals.Enqueue(arrival);
            var (status, text) = Respond(arrival);
            context.Response.StatusCode = status;
            context.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: true);
        }
        catch (Exception end) when (end is HttpListenerException or ObjectDisposedException or IOException)
        {
            // Whoever asked has gone.
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"{context.Request.RawUrl}: {failure}");
            context.Response.StatusCode = 500;
            context.Response.Close();
        }
    }

    public void Dispose() => listener.Close();
}
