/*
 * Asks NTP servers, daytime servers or a web page for the current UTC and turns each kind of reply
 * into a DateTime. The two list methods try servers one after another through QueryNtp and
 * QueryDaytime, which log a failed exchange and return DateTime.MinValue so that the next server
 * gets its turn; the web query throws instead. NetworkClock runs these blocking calls in tasks and
 * moves on to its next source after either outcome.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Net.Sockets;

namespace Kestrane.Game.Foundation.Clock;

/// <summary>Queries time servers for UTC. The calls block; a server is "host" or "host:port".</summary>
public static class QVTime
{
    const int NtpPort = 123;
    const int DaytimePort = 13;
    const int NtpPacketBytes = 48;
    /// <summary>
    /// Holds for each server on its own, so three silent NTP servers in a row block the caller for
    /// about nine seconds.
    /// </summary>
    const int TimeoutMilliseconds = 3000;

    /// <summary>The time of the first server that answers; <see cref="DateTime.MinValue"/> when none does.</summary>
    public static DateTime GetTimeFromNtpServer(IReadOnlyList<string> servers)
    {
        if (servers.Count == 0)
            throw new ArgumentException("GetTimeFromNtpServer requires at least one NTP server name");
        // Select is lazy, so a server is contacted only once those before it have failed. If all
        // fail, FirstOrDefault gives default(DateTime), which equals MinValue.
        return servers.Select(QueryNtp).FirstOrDefault(time => time != DateTime.MinValue);
    }

    /// <summary>The same for three daytime servers picked at random from the list.</summary>
    public static DateTime GetTimeFromNistServer(IReadOnlyList<string> servers)
    {
        if (servers.Count == 0)
            throw new ArgumentException("GetTimeFromNistServer requires at least one Nist server name");
        return GetUniqueRandomNumber(servers.Count, 3).Select(i => QueryDaytime(servers[i]))
            .FirstOrDefault(t => t != DateTime.MinValue);
    }

    /// <summary>The Date header of a web page; throws when there is none.</summary>
    public static DateTime GetTimeFromHttp(string url)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromMilliseconds(TimeoutMilliseconds) };
        using var request = new HttpRequestMessage(HttpMethod.Get, url) { Headers = { { "User-Agent", "Kestrane-clock/1.0" } } };
        // Returns as soon as the headers are in, without waiting for the body. An error status
        // throws, even if it carries a date.
        using var answer = client.Send(request, HttpCompletionOption.ResponseHeadersRead).EnsureSuccessStatusCode();
        return answer.Headers.Date?.UtcDateTime ?? throw new FormatException($"{url} sends no date.");
    }

    public static DateTime GetTimeFromUtcMillis(long millis) => DateTime.UnixEpoch.AddMilliseconds(millis);

    /// <summary>
    /// Needs at least 48 bytes, as the last field read is the four bytes from offset 44.
    /// </summary>
    public static DateTime GetDateTimeFromNtpResponse(ReadOnlySpan<byte> ntpData)
    {
        long seconds = BinaryPrimitives.ReadUInt32BigEndian(ntpData[40..]);
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(ntpData[44..]);
        // The fraction counts 2^-32 parts of a second: 0x80000000 * 1000 >> 32 gives 500 ms. Both
        // fields are held as long because the products outgrow 32 bits.
        return new DateTime(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
    }

    /// <summary>
    /// Takes fields by position between single spaces: "60000 24-01-02 03:04:05 00 0 0 50.0" has
    /// health "0" in sixth place and gives 2024-01-02 03:04:05 UTC. What it throws for a malformed
    /// reply, QueryDaytime turns into a failed query.
    /// </summary>
    public static DateTime GetDateTimeFromNistResponse(string? nistResponse)
    {
        if (string.IsNullOrEmpty(nistResponse))
            throw new ArgumentException("serverResponse is null or empty");
        if (nistResponse.Split(' ') is not [_, var date, var time, _, _, var health, ..])
            throw new ArgumentException("serverResponse does not have enough spaces");
        if (health != "0")
            throw new ArgumentException("serverResponse is not healthy");
        int[] parts = [.. $"{date}:{time}".Split('-', ':').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
        return new(2000 + parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], DateTimeKind.Utc);
    }

    /// <summary>Distinct numbers from 0 up to a bound, in random order.</summary>
    public static int[] GetUniqueRandomNumber(int maxNumExclusive, int size)
    {
        // Without this check Take would wait forever for more distinct numbers than the range
        // holds.
        ArgumentOutOfRangeException.ThrowIfLessThan(maxNumExclusive, size);
        return [.. Enumerable.InfiniteSequence(0, 0).Select(_ => QVRandom.Next(maxNumExclusive)).Distinct().Take(size)];
    }

    /// <summary>
    /// Only the low 32 bits count: 0x11223344 becomes 0x44332211.
    /// </summary>
    public static uint SwapEndianness(ulong x) => BinaryPrimitives.ReverseEndianness((uint)x);

    static DateTime QueryNtp(string server)
    {
        var packet = new byte[NtpPacketBytes];
        packet[0] = 27; // version 3, client
        using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = TimeoutMilliseconds };
        try
        {
            // For UDP this sends nothing; it fixes the peer, so that Receive accepts datagrams
            // from that address only.
            socket.Connect(HostOf(server), PortOf(server, NtpPort));
            socket.Send(packet);
            // The reply overwrites the request in the same buffer, so a shorter one would leave
            // request bytes in it and is not parsed.
            if (socket.Receive(packet) == NtpPacketBytes)
                return GetDateTimeFromNtpResponse(packet);
            Log.Warning($"Pulling time from NTP server {server} failed!");
        }
        catch (SocketException e)
        {
            Log.Warning(e.SocketErrorCode switch
            {
                SocketError.HostNotFound or SocketError.TryAgain => $"Failed to get host entry for {server}: {e.Message}",
                SocketError.TimedOut =>
                    $"Unable to pull time from NTP server: {server}. Timed out waiting to receive packet data.",
                _ => $"Pulling time from NTP server {server} failed: {e.Message}",
            });
        }
        return DateTime.MinValue;
    }

    static DateTime QueryDaytime(string server)
    {
        using var client = new TcpClient { ReceiveTimeout = TimeoutMilliseconds };
        try
        {
            // Wait returns false after one second without a connection, but throws an
            // AggregateException when the connection is refused, hence that type in the filter
            // below.
            if (client.ConnectAsync(HostOf(server), PortOf(server, DaytimePort)).Wait(1000))
            {
                using var reader = new StreamReader(client.GetStream());
                var answer = new char[256];
                // ReadBlock goes on until 256 characters are read or the server closes the
                // connection; its count keeps unused zero characters out of the string.
                return GetDateTimeFromNistResponse(new string(answer, 0, reader.ReadBlock(answer)));
            }
            Log.Warning($"Server not successful: {server}");
        }
        catch (Exception e) when (e is ArgumentException or FormatException or IOException or AggregateException)
        {
            Log.Info($"Pulling time from {server} failed: {e.GetBaseException().Message}");
        }
        return DateTime.MinValue;
    }

    static string HostOf(string server) => server.Split(':')[0];

    /// <summary>
    /// "host:8123" gives 8123; a name without a colon gets the usual port.
    /// </summary>
    static int PortOf(string server, int usual) => server.Split(':') is [_, var port] ? int.Parse(port) : usual;
}
