using System.Collections;
using System.Numerics;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>A stage's door. Gems that are found leave the board for its slots, and belong to it from then on.</summary>
/// <param name="flyLayer">Lies above door and board, and holds a gem while it flies.</param>
public sealed class HiddenGemSlotDisplayUI(Node flyLayer) : Component
{
    const double FlightSeconds = 0.5;
    const double SlotStep = 0.09;
    const double OpenSeconds = 0.7;
    const double LookSeconds = 0.6;

    /// <summary>How much of its slot a gem fills.</summary>
    const float GemShare = 0.82f;

    readonly Dictionary<int, Node> openSlots = [];
    readonly List<Node> filledSlots = [];
    Image? vault;
    int totalSlots;

    public int FilledCount => filledSlots.Count;

    public string GetProgressText() => $"{FilledCount}/{totalSlots} gems collected";

    /// <summary>Shows a door as large as fits, in place of the one before and all its gems.</summary>
    public void Setup(HiddenDoorDefinition? door, Picture? picture)
    {
        Node.DestroyChildren();
        flyLayer.DestroyChildren();
        openSlots.Clear();
        filledSlots.Clear();
        (totalSlots, vault) = (door?.gems?.Length ?? 0, null);
        if (door is not { width: > 0, height: > 0 })
            return;
        var node = Node.Part("Door", Bottom(), (door.width, door.height));
        node.Scale = new(FitDoorToContainer(door, Node.Size));
        node.Add(new Image { CatchesTouches = false }).SetPicture(picture);
        foreach (var (index, gem) in (door.gems ?? []).Index())
        {
            if (gem.slot is not { } slot)
                continue;
            openSlots[index] = node.Part($"Slot_{index}", Middle(slot.x, slot.y), (slot.width, slot.height));
            openSlots[index].Rotation = slot.rotation;
        }

        if (door.vault is { } opening && HiddenPuzzleManager.LoadSprite(door.vaultPicture) is { } inside)
        {
            vault = node.Part("Vault", Middle(opening.x, opening.y), (opening.width, opening.height))
                .Add(new Image { Picture = inside, Fill = FillKind.Vertical, FillAmount = 0, CatchesTouches = false });
        }
    }

    /// <summary>The gems light up one after the other, then the door rises and shows the vault.</summary>
    public IEnumerator Open()
    {
        foreach (var (order, slot) in filledSlots.ToArray().Index())
        {
            Sound.Play("GemGlint", 0.7f, Sound.Climb(order));
            slot.Burst(Palette.White, 260);
            yield return Wait.Seconds(SlotStep);
        }

        if (vault is not { } inside)
            yield break;

        Sound.Play("DoorRumble");
        Node.ShakePosition(new(5, 3), OpenSeconds, vibrato: 30, fades: false);
        inside.Node.Part("Threshold", Bottom(), (inside.Node.Width * 2, 0)).Dust(0xFFFFE9C0);
        yield return inside.FillTo(1, OpenSeconds).Ease(Ease.InOutSine);
        inside.Node.Burst(0xFFFFF3C4, 900);
        inside.Node.Glitter();
        yield return Wait.Seconds(LookSeconds);
    }

    /// <summary>Puts a gem that was found earlier straight into its slot.</summary>
    public void PlaceGem(int treasureIndex, Node? gem)
    {
        if (openSlots.Remove(treasureIndex, out var slot))
            FillSlot(slot, gem);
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
        var scale = ComputeUniformSlotScale(slot, gem) * slot.WorldScale.X / flyLayer.WorldScale.X;
        gem.ScaleTo(scale, FlightSeconds).Ease(Ease.OutBack);
        gem.TurnTo(slot.Rotation, FlightSeconds).Ease(Ease.InOutQuad);
        gem.FlyTo(slot, FlightSeconds, bend: 0.12f).Ease(Ease.InOutQuad).Then(() =>
        {
            FillSlot(slot, gem);
            slot.Burst(0xFFFFF3C4, 320);
            gem.ScaleTo(gem.Scale * 1.15f, 0.15).Yoyo(2);
            Sound.Play("Star");
            onComplete();
        });
    }

    static float FitDoorToContainer(HiddenDoorDefinition door, Vector2 room) =>
        Math.Min(room.X / door.width, room.Y / door.height);

    static float ComputeUniformSlotScale(Node slot, Node gem) =>
        GemShare * Math.Min(slot.Width / gem.Width, slot.Height / gem.Height);

    // In its slot a gem moves with the door when the window takes another shape.
    void FillSlot(Node slot, Node? gem)
    {
        filledSlots.Add(slot);
        if (gem is null)
            return;
        var glow = 1.5f * Math.Min(slot.Width, slot.Height);
        slot.Glow(Middle(), glow, 0xC0FFF3C4);
        gem.SetParent(slot);
        (gem.Position, gem.Rotation, gem.Scale) = (Vector2.Zero, 0, new(ComputeUniformSlotScale(slot, gem)));
    }
}
