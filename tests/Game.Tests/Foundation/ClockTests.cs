/*
 * Covers the sources of time and what is derived from them: the networked clock, the answers of
 * time servers, the kind of device and the cold start. The clock tests run the whole game against
 * local services that can be delayed or taken offline, while the server tests answer from a socket
 * on the same machine.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Foundation;

public class ClockTests
{
    /// <summary>
    /// The networked time stands still at first, as the service answers after a delay of 1. Two
    /// seconds later it has moved by 2 seconds and not by six minutes.
    /// </summary>
    [Fact]
    public void Putting_the_device_forward_does_not_move_the_networked_clock()
    {
        using var stage = Networked("\"Functions\": { \"Delay\": 1 }").UntilStage(LoadingStage.EndOfStartup).Seconds(2);
        var before = NetworkInfo.GetUtcTime();
        stage.Clock.SetDate(stage.Clock.GetUtcNow().AddMinutes(6));
        Assert.Equal(before, NetworkInfo.GetUtcTime());
        stage.Seconds(0.5);
        Assert.Equal(before, NetworkInfo.GetUtcTime());
        stage.Seconds(1.5);
        Assert.Equal(2, (NetworkInfo.GetUtcTime() - before).TotalSeconds, 0.1);
    }

    [Fact]
    public void A_clock_without_the_network_goes_on_soon_after_it_is_back_and_saves_meanwhile_use_device_time()
    {
        using var stage = Networked("\"Offline\": true").UntilStage(LoadingStage.EndOfStartup);
        // Without any answer from the network the time is the Unix epoch, so callers can tell that
        // it is unknown.
        Assert.Equal((DateTime.UnixEpoch, false, 1_101_000),
            (NetworkInfo.GetUtcTime(), NetworkInfo.InternetReachable(), NetworkInfo.GetErrorCode()));
        QVPrefs.SetInt("Anything", 1);
        // Pausing writes the save, whose stamp must be the device's time and not the epoch.
        stage.Game.Pause(true);
        var stamp = SaveFileManager.Get<Dictionary<string, long>>(SaveFileManager.KeyLastSave)![QVPrefs.SaveKey];
        Assert.Equal(Time.UtcNow.Ticks, stamp);

        LocalServices.Current.Offline = false;
        stage.Seconds(6);
        Assert.Equal((Time.UtcNow.Date, true), (NetworkInfo.GetUtcTime().Date, NetworkInfo.InternetReachable()));

        LocalServices.Current.Offline = true;
        // The 30 hours always cross a date. Offline, the networked clock misses them, and it
        // catches up within six seconds of the network's return.
        stage.Clock.Advance(TimeSpan.FromHours(30)); // while the device sleeps
        stage.Seconds(6);
        Assert.NotEqual(Time.UtcNow.Date, NetworkInfo.GetUtcTime().Date);
        LocalServices.Current.Offline = false;
        stage.Seconds(6);
        Assert.Equal(Time.UtcNow.Date, NetworkInfo.GetUtcTime().Date);
    }

    [Fact]
    public void An_NTP_server_tells_the_time()
    {
        using var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        _ = server.ReceiveAsync().ContinueWith(asked =>
        {
            // NTP counts seconds from 1900 in the upper 32 bits, and 2,208,988,800 of them reach
            // 1970. The lower half is a fraction, so 2^31 is half a second, the 500 ms expected
            // below.
            BinaryPrimitives.WriteUInt64BigEndian(asked.Result.Buffer.AsSpan(40), (2_208_988_800UL << 32) + (1UL << 31));
            server.Send(asked.Result.Buffer, asked.Result.RemoteEndPoint);
        });
        Assert.Equal(DateTime.UnixEpoch.AddMilliseconds(500), QVTime.GetTimeFromNtpServer([$"{server.Client.LocalEndPoint}"]));
    }

    [Theory]
    [InlineData("\n60324 24-01-15 12:34:56 00 0 0 12.3 UTC(NIST) *", null)]
    [InlineData("\n60324 24-01-15 12:34:56 00 0 2 12.3 UTC(NIST) *", "serverResponse is not healthy")]
    [InlineData("60324 24-01-15", "serverResponse does not have enough spaces")]
    public void A_daytime_answer_counts_only_when_whole_and_healthy(string answer, string? error)
    {
        // A wrong date would throw as well, and its message would then differ from the expected
        // null.
        var failure =
            Record.Exception(() => Assert.Equal(new(2024, 1, 15, 12, 34, 56), QVTime.GetDateTimeFromNistResponse(answer)));
        Assert.Equal(error, failure?.Message);
    }

    /// <summary>
    /// Size in inches and shape both count: 1600 by 2560 at 320 dpi is 5 by 8 inches. The last case
    /// is larger, 7.5 by 16.5, but too narrow.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 420, false)]
    [InlineData(1600, 2560, 320, true)]
    [InlineData(1200, 2640, 160, false)]
    public void A_tablet_is_large_and_broad(int width, int height, float dpi, bool isTablet) =>
        Assert.Equal(isTablet, DeviceInfo.IsTablet(width, height, dpi));

    [Fact]
    public void Only_the_first_start_after_a_boot_is_cold()
    {
        using var stage = Stage.Start();
        Assert.True(DeviceInfo.IsColdStart());
        stage.Seconds(10).Restart();
        Assert.False(DeviceInfo.IsColdStart());
        // Ten seconds between starts keep the second one warm; a date moved by an hour makes the
        // next one cold.
        stage.Clock.SetDate(stage.Clock.GetUtcNow().AddHours(1));
        stage.Restart();
        Assert.True(DeviceInfo.IsColdStart());
    }

    [Fact]
    public void A_daytime_server_that_refuses_is_skipped()
    {
        using var stage = Stage.Start();
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Accepting blocks, so it needs its own thread. It serves one connection, which the second
        // call uses after its first address has refused.
        new Thread(() =>
        {
            using var client = server.AcceptSocket();
            client.Send("\n60324 24-01-15 12:34:56 00 0 0 12.3 UTC(NIST) *"u8);
        }).Start();
        const string closed = "127.0.0.1:1";
        Assert.Equal(DateTime.MinValue, QVTime.GetTimeFromNistServer([closed, closed, closed]));
        Assert.Equal(new(2024, 1, 15, 12, 34, 56), QVTime.GetTimeFromNistServer([closed, $"{server.LocalEndpoint}", closed]));
    }

    /// <summary>
    /// The switch for networked time is handed over with the opening, so that it is set before the
    /// tests wait for the startup to end.
    /// </summary>
    static Stage Networked(string services) =>
        StartStage.Open(services: services, prepare: () =>
            QVPrefs.SetBool(NetworkInfo.NetworkedTimeKey, true, forcePlayerPrefs: true));
}
