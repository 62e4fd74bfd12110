/*
 * Keeps the moving parts of a room in step with its finished tasks. Show compares the tasks that
 * are done with those whose effects are already out. If the room is another one, or a task that
 * was shown is no longer done, Reset clears the node and lays dust and fireflies anew.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>What moves in a room: dust while it is shabby, fireflies outside, and whatever its finished tasks bring.</summary>
sealed class RoomAmbience : Component
{
    static readonly SKColor fireLight = 0x90FF9A3C, lampLight = 0x70FFE9A0;

    readonly HashSet<TaskData> shown = [];
    RoomData? room;
    Particles? dust;

    public void Show(RoomData current)
    {
        var done = current.tasks.Except(RoomManager.GetOpenTasks(current)).ToList();
        if (current != room || !shown.IsSubsetOf(done))
            Reset(current);
        // HashSet.Add is true just for a task not yet in the set, so this filter picks the new
        // tasks and records them in one go. After a Reset the set is empty, and so the effects of
        // all finished tasks return.
        foreach (var spot in done.Where(shown.Add).SelectMany(task => task.ambience ?? []))
            Add(spot);
        if (done.Count == current.tasks.Count)
            dust?.Stop();
    }

    void Reset(RoomData current)
    {
        room = current;
        shown.Clear();
        Node.DestroyChildren();
        dust = Emit(RoomParticles.Dust, Middle(up: 60), (1000, 1000));
        foreach (var side in (int[])[-1, 1])
            Emit(RoomParticles.Fireflies, Bottom(60, right: side * 1200), (800, 520));
    }

    void Add(RoomSpot spot)
    {
        if (spot.kind == "fire")
            Flicker(spot, fireLight, size: 380, seconds: 0.17);
        else if (spot.kind == "light")
            Flicker(spot, lampLight, size: 420, seconds: 1.3);
        // A kind can match twice: "fire" gets a flickering glow and a stream, while "light" has no
        // stream and keeps to its glow.
        if (RoomParticles.ByKind.TryGetValue(spot.kind ?? "", out var stream))
            Emit(stream.Effect, spot.Place, stream.Area);
    }

    void Flicker(RoomSpot spot, SKColor color, float size, double seconds) =>
        Node.Glow(spot.Place, size, color).FadeTo(0.55f, seconds).Ease(Ease.InOutSine).Yoyo();

    Particles Emit(ParticleEffect effect, Place place, (float, float) area) =>
        Node.Part("Particles", place, area).Add(new Particles(effect));
}
