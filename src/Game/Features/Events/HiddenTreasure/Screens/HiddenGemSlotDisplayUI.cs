using System.Numerics;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>A stage's door. Gems that are found leave the board for its slots, and belong to it from then on.</summary>
/// <param name="flyLayer">Lies above door and board, and holds a gem while it flies.</param>
public sealed class HiddenGemSlotDisplayUI(Node flyLayer) : Component
{
    const double FlightSeconds = 0.5;

    /// <summary>How much of its slot a gem fills.</summary>
    const float GemShare = 0.82f;

    readonly Dictionary<int, Node> openSlots = [];
    int totalSlots;

    public int FilledCount { get; private set; }

    public string GetProgressText() => $"{FilledCount}/{totalSlots} gems collected";

    /// <summary>Shows a door as large as fits, in place of the one before and all its gems.</summary>
    public void Setup(HiddenDoorDefinition? door, Picture? picture)
    {
        Node.DestroyChildren();
        flyLayer.DestroyChildren();
        openSlots.Clear();
        (totalSlots, FilledCount) = (door?.gems?.Length ?? 0, 0);
        if (door is not { width: > 0, height: > 0 })
            return;
        var node = Node.Part("Door", Bottom(), (door.width, door.height));
        node.Scale = new(Math.Min(Node.Width / door.width, Node.Height / door.height));
        node.Add(new Image { CatchesTouches = false }).SetPicture(picture);
        foreach (var (index, gem) in (door.gems ?? []).Index())
        {
            if (gem.slot is not { } slot)
                continue;
            openSlots[index] = node.Part($"Slot_{index}", Middle(slot.x, slot.y), (slot.width, slot.height));
            openSlots[index].Rotation = slot.rotation;
        }
    }

    /// <summary>Puts a gem that was found earlier straight into its slot.</summary>
    public void PlaceGem(int treasureIndex, Node? gem)
    {
        if (openSlots.Remove(treasureIndex, out var slot))
            Fill(slot, gem);
    }

    /// <summary>Calls back when the gem has arrived; at once when there is no gem, or no open slot for it.</summary>
    public void AnimateGemToSlot(int treasureIndex, Node? gem, Action onComplete)
    {
        if (gem is null || !openSlots.Remove(treasureIndex, out var slot))
        {
            PlaceGem(treasureIndex, gem);
            onComplete();
            return;
        }
        gem.SetParent(flyLayer, keepPlace: true);
        gem.ScaleTo(ScaleIn(slot, gem) * slot.WorldScale.X / flyLayer.WorldScale.X, FlightSeconds).Ease(Ease.OutBack);
        gem.TurnTo(slot.Rotation, FlightSeconds).Ease(Ease.InOutQuad);
        gem.FlyTo(slot, FlightSeconds, bend: 0.12f).Ease(Ease.InOutQuad).Then(() =>
        {
            Fill(slot, gem);
            gem.ScaleTo(gem.Scale * 1.15f, 0.15).Yoyo(2);
            Sound.Play("Star");
            onComplete();
        });
    }

    static float ScaleIn(Node slot, Node gem) => GemShare * Math.Min(slot.Width / gem.Width, slot.Height / gem.Height);

    // In its slot a gem moves with the door when the window takes another shape.
    void Fill(Node slot, Node? gem)
    {
        FilledCount++;
        if (gem is null)
            return;
        var glow = 1.5f * Math.Min(slot.Width, slot.Height);
        slot.Part("Glow", Middle(), (glow, glow)).Add(new Image { Painting = new Halo(0xC0FFF3C4), CatchesTouches = false });
        gem.SetParent(slot);
        (gem.Position, gem.Rotation, gem.Scale) = (Vector2.Zero, 0, new(ScaleIn(slot, gem)));
    }
}
