/*
 * Sends one web request in the background and lets a timed step wait for its answer. The factory
 * methods and With only gather what to send; Send, or Begin at the yield, starts Exchange on a
 * pool thread. Exchange turns failures as well as replies into an Answer, which the public
 * properties read through Reply, so until then they show InProgress and empty values.
 */
using System.Net.Http.Headers;
using System.Text;

namespace Calyra.Engine;

public enum HttpResult { InProgress, Success, ConnectionError, ProtocolError }

/// <summary>
/// A request to a web server. A timed step yields it and goes on with the answer; it is sent at the first yield
/// or by <see cref="Send"/>.
/// </summary>
public sealed class HttpRequest : Wait
{
    public static readonly TimeSpan TimeLimit = TimeSpan.FromSeconds(30);
    /// <summary>
    /// 33,554,432 bytes. A longer body makes SendAsync throw, so the request ends as a
    /// ConnectionError with status 0.
    /// </summary>
    private const int LongestAnswer = 32 << 20;

    /// <summary>
    /// Shared, so that requests can reuse connections. Its own timeout is off because each Exchange
    /// brings a limit, which may be longer than the client's default.
    /// </summary>
    private static readonly Lazy<HttpClient> client = new(() => new HttpClient
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LongestAnswer,
    });

    private readonly HttpMethod method;
    private readonly string address;
    private readonly HttpContent? content;
    private readonly List<(string Name, string Value)> headers = [];
    private TimeSpan timeOut = TimeLimit;
    private Task<Answer>? sending;

    private HttpRequest(HttpMethod method, string address, HttpContent? content = null) =>
        (this.method, this.address, this.content) = (method, address, content);

    public static HttpRequest Get(string address, TimeSpan? timeLimit = null) => new(HttpMethod.Get, address) { timeOut = timeLimit ?? TimeLimit };

    public static HttpRequest PostForm(string address, params IEnumerable<(string Name, string Value)> fields) =>
        new(HttpMethod.Post, address, new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value))));

    public static HttpRequest PostBytes(string address, byte[] body, string contentType) =>
        new HttpRequest(HttpMethod.Post, address, new ByteArrayContent(body)).With("Content-Type", contentType);

    /// <summary>Sets a header exactly as written; a content type replaces the one of the body.</summary>
    public HttpRequest With(string header, string value)
    {
        headers.Add((header, value));
        return this;
    }

    public HttpResult Result => Reply?.Result ?? HttpResult.InProgress;

    /// <summary>The status of the server's answer, 0 without one.</summary>
    public int Status => Reply?.Status ?? 0;

    public byte[] Body => Reply?.Body ?? [];
    public string Text => Encoding.UTF8.GetString(Body);

    /// <summary>What went wrong, null while nothing did.</summary>
    public string? Error => Reply?.Error;

    /// <summary>
    /// Result is read only from a finished task, so asking never blocks a frame.
    /// </summary>
    private Answer? Reply => sending is { IsCompletedSuccessfully: true } ? sending.Result : null;

    public HttpRequest Send()
    {
        // A later call, such as Begin after an early Send, keeps the running exchange: one object
        // sends once.
        sending ??= Task.Run(Exchange);
        return this;
    }

    protected internal override void Begin(World world) => Send();
    protected internal override bool IsOver(World world) => Reply is not null;

    private async Task<Answer> Exchange()
    {
        try
        {
            // One limit covers connecting, sending and reading the body together.
            using var limit = new CancellationTokenSource(timeOut);
            using var message = new HttpRequestMessage(method, address) { Content = content };
            foreach (var (name, value) in headers)
            {
                // .NET keeps the headers of a body apart from those of the message.
                HttpHeaders target = IsOfBody(name) && content is not null ? content.Headers : message.Headers;
                // Removed first, so that the last value wins: a content type set by With replaces
                // the one FormUrlEncodedContent brought along.
                target.Remove(name);
                target.TryAddWithoutValidation(name, value);
            }
            using var response = await client.Value.SendAsync(message, limit.Token).ConfigureAwait(false);
            var status = (int)response.StatusCode;
            var body = await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false);
            // Only 200 to 299 is a Success. A 404 keeps its status and body and gets an error such
            // as "HTTP/1.1 404 Not Found".
            return response.IsSuccessStatusCode
                ? new Answer(HttpResult.Success, status, body, null)
                : new Answer(HttpResult.ProtocolError, status, body, $"HTTP/{response.Version} {status} {response.ReasonPhrase}");
        }
        catch (OperationCanceledException)
        {
            return new Answer(HttpResult.ConnectionError, 0, [], "Request timeout");
        }
        catch (Exception exception)
        {
            return new Answer(HttpResult.ConnectionError, 0, [], exception.Message);
        }
    }

    private static bool IsOfBody(string header) => header.StartsWith("Content-", StringComparison.OrdinalIgnoreCase);

    private sealed record Answer(HttpResult Result, int Status, byte[] Body, string? Error);
}
