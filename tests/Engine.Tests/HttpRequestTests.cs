/*
 * Sends requests to a local TCP listener and checks the bytes that arrive, the result and the
 * thread on which the waiting code goes on. Answer plays the server for one connection, while Run
 * starts a coroutine that yields the request and lets the host run until it has continued. A test
 * starts Answer before Run, because Run holds up the thread, and awaits the received text
 * afterwards.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Calyra.Engine.Tests;

public sealed class HttpRequestTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one. It is known only after Start, so Address is put
    /// together anew on each use.
    /// </summary>
    private readonly TcpListener server = new(IPAddress.Loopback, 0);
    private readonly HeadlessHost host = new();

    public HttpRequestTests() => server.Start();

    public void Dispose()
    {
        server.Dispose();
        host.Dispose();
    }

    private string Address => $"http://{server.LocalEndpoint}/path";

    /// <summary>Takes one request, answers it and gives back what came over the wire.</summary>
    private async Task<string> Answer(string answer)
    {
        using var connection = await server.AcceptTcpClientAsync();
        var stream = connection.GetStream();
        using var reader = new StreamReader(stream, Encoding.UTF8, leaveOpen: true);
        var received = new StringBuilder();
        var length = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            received.Append(line).Append("\r\n");
            if (line.StartsWith("Content-Length: ")) length = int.Parse(line["Content-Length: ".Length..]);
        }
        // The header counts bytes and this buffer characters, which is the same for the ASCII
        // bodies sent here.
        var body = new char[length];
        await reader.ReadBlockAsync(body);
        await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
        return received.Append("\r\n").Append(body).ToString();
    }

    private sealed class Sender : Component
    {
        /// <summary>
        /// Zero means not continued yet, as managed thread ids start above it.
        /// </summary>
        public int ContinuedOn;

        public IEnumerator<Wait?> Exchange(HttpRequest request)
        {
            yield return request;
            ContinuedOn = Environment.CurrentManagedThreadId;
        }
    }

    private void Run(HttpRequest request)
    {
        var sender = host.World.Root.Add<Sender>();
        sender.Run(sender.Exchange(request));
        host.WaitFor(() => sender.ContinuedOn != 0);
        Assert.Equal(Environment.CurrentManagedThreadId, sender.ContinuedOn);
    }

    [Fact]
    public async Task SendsFormFieldsAndHeadersAndGoesOnInTheFrameWithTheAnswer()
    {
        // The length counts bytes: the three letters take four, as é needs two in UTF-8.
        var received = Answer("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nhéy");
        var request = HttpRequest.PostForm(Address, ("name", "a b&c"), ("city", "Köln")).With("Authorization", "Basic eDp5");
        Run(request);
        Assert.Equal((HttpResult.Success, 200, "héy", null), (request.Result, request.Status, request.Text, request.Error));
        var sent = await received;
        Assert.StartsWith("POST /path ", sent);
        Assert.Contains("Authorization: Basic eDp5", sent);
        // A blank becomes a plus, the ampersand is escaped so that it doesn't end the field, and ö
        // is sent as its two UTF-8 bytes.
        Assert.EndsWith("\r\n\r\nname=a+b%26c&city=K%C3%B6ln", sent);
    }

    [Fact]
    public async Task KeepsTheContentTypeOfRawBytesAsWritten()
    {
        var received = Answer("HTTP/1.1 500 Broken\r\nContent-Length: 0\r\n\r\n");
        var request = HttpRequest.PostBytes(Address, [65, 66], "application/vnd.kafka.json.v2+json");
        Run(request);
        Assert.Equal((HttpResult.ProtocolError, 500), (request.Result, request.Status));
        Assert.Contains("Content-Type: application/vnd.kafka.json.v2+json\r\n", await received);
    }

    [Fact]
    public void TellsAMissingServerASilentOneAndABrokenAddressAsConnectionErrors()
    {
        // The listener is running, but nobody accepts or answers, so only the time limit ends this
        // request.
        var silent = HttpRequest.Get(Address, TimeSpan.FromSeconds(0.1));
        Run(silent);
        Assert.Equal((HttpResult.ConnectionError, "Request timeout"), (silent.Result, silent.Error));

        server.Stop();
        foreach (var address in new[] { Address, "no address", "ftp://127.0.0.1/" })
        {
            var request = HttpRequest.Get(address);
            Run(request);
            Assert.Equal((HttpResult.ConnectionError, 0), (request.Result, request.Status));
            Assert.NotEmpty(request.Error!);
        }
    }
}
