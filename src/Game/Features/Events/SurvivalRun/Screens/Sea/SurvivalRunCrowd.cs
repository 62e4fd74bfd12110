using System.Collections;
using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>The player and as many rivals as an island has room for. The icons are made once and used again.</summary>
sealed class SurvivalRunCrowd : Component
{
    const float IconSize = 92;
    const float PlayerScale = 1.2f;
    const double HopSeconds = 0.6;
    const double HopStagger = 0.08;
    const double FallSeconds = 0.5;
    const double FallStagger = 0.1;
    const double SplashSeconds = 0.4;

    // Around the player. A small crowd takes the first and stands close together; the last, at the shore, fall first.
    static readonly Vector2[] seats =
    [
        new(-92, 22), new(92, 22), new(-44, 86), new(44, 86), new(0, 124), new(-120, 100), new(120, 100),
        new(-160, 48), new(160, 48), new(-150, -6), new(150, -6),
    ];

    readonly List<SurvivalRunUserIconUI> pool = [];
    SurvivalRunUserIconUI player = null!;
    int rivals;
    int namesUsed;

    public void StandAt(Vector2 island, int members)
    {
        pool.ForEach(icon => icon.Node.Hide());
        (rivals, namesUsed) = (0, 0);
        player.SetupPlayer();
        (player.Node.Position, player.Node.Scale) = (PlayerSeat(island), new(PlayerScale));
        Refill(island, members);
    }

    /// <summary>Lets others take the place of those who fell, as long as enough are left in the run.</summary>
    public void Refill(Vector2 island, int members)
    {
        for (; rivals < Math.Min(pool.Count, members - 1); rivals++)
        {
            pool[rivals].SetupRival(RunParts.RivalName(namesUsed++));
            pool[rivals].Node.Position = Seat(island, rivals);
            pool[rivals].Node.PopIn();
        }
    }

    /// <summary>The last ones fall, never the player; and all for whom there are no members left.</summary>
    public IEnumerator Eliminate(int icons, int membersLeft)
    {
        var falling = Math.Min(rivals, Math.Max(icons, rivals + 1 - membersLeft));
        for (var i = 0; i < falling; i++)
        {
            rivals--;
            pool[rivals].AnimateFallOff(toLeft: seats[rivals].X < 0, FallSeconds, i * FallStagger);
            Node.After(i * FallStagger, static () => Sound.Play("Whoosh", 0.4f, Rng.Effects.Range(0.7f, 0.9f)));
        }
        yield return Wait.Seconds(FallSeconds + falling * FallStagger);
    }

    public IEnumerator HopTo(Vector2 island)
    {
        player.AnimateJumpTo(PlayerSeat(island), HopSeconds);
        Sound.Play("Whoosh", 0.7f, 1.2f);
        yield return Wait.Seconds(HopSeconds);
        Sound.Play("Star");
        if (rivals == 0)
            yield break;
        yield return Wait.Seconds(0.25);
        for (var i = 0; i < rivals; i++)
        {
            pool[i].AnimateJumpTo(Seat(island, i), HopSeconds, i * HopStagger);
            Node.After(HopSeconds + i * HopStagger, static () => Sound.Play("Land", 0.5f, Rng.Effects.Range(1f, 1.4f)));
        }
        yield return Wait.Seconds(HopSeconds + (rivals - 1) * HopStagger);
    }

    public void Cheer()
    {
        foreach (var (index, icon) in pool.Take(rivals).Prepend(player).Index())
            icon.Cheer(delay: index * 0.04);
    }

    public IEnumerator DropPlayer()
    {
        Sound.Play(Sound.Others.Incorrect);
        player.AnimateFallOff(toLeft: player.Node.Position.X > 0, HopSeconds);
        yield return Wait.Seconds(HopSeconds + SplashSeconds);
    }

    protected override void OnCreated()
    {
        pool.AddRange(seats.Select(_ => SurvivalRunUserIconUI.Build(Node, Middle(), IconSize)));
        foreach (var (icon, _) in pool.Zip(seats).OrderByDescending(taken => taken.Second.Y))
            icon.Node.BringToFront();
        player = SurvivalRunUserIconUI.Build(Node, Middle(), IconSize);
    }

    static Vector2 PlayerSeat(Vector2 island) => island + new Vector2(0, 22);

    static Vector2 Seat(Vector2 island, int rival) => island + seats[rival] + Rng.Effects.InCircle() * 8;
}
