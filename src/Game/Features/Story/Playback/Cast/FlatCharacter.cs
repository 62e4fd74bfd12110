using System.Numerics;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>A character with one picture for each state, such as the cat. It is not kept in the room.</summary>
public sealed class FlatCharacter(Node node, string id, CharacterSpriteSet sprites, CharacterPosition position)
    : CharacterSpriteInstance(node, id, CharacterSpriteSet.SpriteSize, position)
{
    const string Sit = "sit";

    public override void SetState(string state)
    {
        CurrentState = state;
        Image.Picture = state switch
        {
            Idle => sprites.Idle,
            Walk => sprites.Walk,
            Talk => sprites.Talk,
            Sit => sprites.Sit,
            _ => Image.Picture,
        } ?? sprites.Idle;
        StartBob(state == Sit ? Idle : state);
    }

    protected override void StartWalking(Vector2 way)
    {
        IsMirrored = way.X < 0;
        SetState(Walk);
    }

    protected override void StopWalking() => SetState(Idle);
}
